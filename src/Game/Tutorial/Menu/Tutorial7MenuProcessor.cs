namespace Tumbloo.Tutorial;

/// <summary>The player knows missions and pass by now.</summary>
public sealed class Tutorial7MenuProcessor : MissionLesson
{
    protected override int MissionIndex => 1;

    protected override IEnumerator<Wait> StartTutorial()
    {
        yield return Wait.For(MissionStep());
        yield return Wait.For(GlubPassStep());
    }
}
