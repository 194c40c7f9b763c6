namespace Tumbloo.Tutorial;

/// <summary>Names all that stages are made of, so that their settings can ask for it.</summary>
public static class TutorialTemplates
{
    const string ScriptFolder = "Tutorial/";

    /// <summary>Every sealed script is found by the name of its class.</summary>
    public static void AddTo(Resources resources)
    {
        resources.AddTemplate(TutorialHand.Path, TutorialHand.Build);
        resources.AddTemplate(FingerTutorial.Path, () => new FingerTutorial());
        var types = typeof(BaseTutorialProcessor).Assembly.GetTypes();
        foreach (var type in types.Where(type => type.IsSealed && type.IsAssignableTo(typeof(BaseTutorialProcessor))))
        {
            resources.AddTemplate(ScriptFolder + type.Name, () => new SceneObject(type.Name) { Components = { (Component)Activator.CreateInstance(type)! } });
        }
    }
}
