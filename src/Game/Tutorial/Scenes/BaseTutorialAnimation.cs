using System.Numerics;

namespace Tumbloo.Tutorial;

/// <summary>Lets creatures act the same small scene again and again.</summary>
public abstract class BaseTutorialAnimation : Component
{
    public static readonly GlubColorPreset Pink = GlubColorPreset.Origin with { bodyColor = Color.Parse("#f868b0") };
    public static readonly GlubColorPreset Blue = GlubColorPreset.Origin with { bodyColor = Color.Parse("#4a9cf0"), irisColor = Color.Parse("#e0902c") };

    public virtual void DestroyAnimation() => Object.Destroy();

    /// <summary>A creature of nobody that stands on the stage.</summary>
    /// <param name="x">From the middle of the stage.</param>
    protected Glub Spawn(GlubColorPreset colors, float x, float size = 1, string name = "")
    {
        var body = Game.Resources.Template(GlubTemplates.PathOf(GlubRaceID.Origin))!();
        if (name.Length > 0) body.Name = name;
        SetLayerRecursively(body, Game.Physics.Layers.Number(TutorialStage.LayerName));
        body.LocalPosition = new(x, size / 2);
        Game.Scenes.Add(body, Object);
        var glub = body.Get<Glub>();
        glub.GetVisual.colorPreset = colors;
        glub.sizeFactor = size;
        return glub;
    }

    /// <summary>A child jumps out of its parent, as large as that is.</summary>
    protected Glub SpawnChild(Glub parent, Vector2 velocity)
    {
        var child = Spawn(parent.GetVisual.colorPreset!, parent.Object.LocalPosition.X, parent.sizeFactor);
        // Behind its parent, which everybody shall see.
        child.Object.Depth = 1;
        child.SetVelocity(velocity);
        child.Object.Get<GlubFace>().Mood = GlubMoodKind.Glad;
        GlubSounds.Play("Pop", parent.Object.Position);
        return child;
    }

    protected static void Feel(Glub glub, GlubMoodKind mood, Vector2 gaze)
    {
        var face = glub.Object.Get<GlubFace>();
        face.Mood = mood;
        face.LookAt(gaze, 10);
    }

    protected static void DestroyAll(List<Glub> glubs)
    {
        foreach (var glub in glubs) glub.Object.Destroy();
        glubs.Clear();
    }

    static void SetLayerRecursively(SceneObject go, int layerNumber)
    {
        foreach (var item in go.All<SceneObject>()) item.Layer = layerNumber;
    }
}
