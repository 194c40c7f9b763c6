namespace Tumbloo;

/// <summary>What an artefact changes about its owner's match, once, before it begins.</summary>
/// <param name="numbers">What texts tell of it.</param>
public abstract class PassiveArtefactEffect(PassiveArtefactEffect.PassiveArtefactOrderPriority priority, params object[] numbers)
{
    public enum PassiveArtefactOrderPriority
    {
        ApplyFirst = 0,
        ApplySecond = 1,
    }

    public PassiveArtefactOrderPriority GetPriority() => priority;

    public abstract void ModifyPlayerStats(MatchInfo.PlayerInfo player);

    /// <summary>Puts the numbers into a text about the artefact.</summary>
    public string GetStatString(string pattern) => string.Format(pattern, numbers);

    /// <summary>The same for a text about a race's way up.</summary>
    public string GetEvolveString(string pattern) => GetStatString(pattern);

    protected static int Percent(float share) => (int)MathF.Round(share * 100);
}
