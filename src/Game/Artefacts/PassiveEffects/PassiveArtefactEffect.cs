namespace Tumbloo;

/// <summary>What an artefact changes about its owner's match, once, before it begins.</summary>
public abstract class PassiveArtefactEffect(PassiveArtefactEffect.PassiveArtefactOrderPriority priority = PassiveArtefactEffect.PassiveArtefactOrderPriority.ApplyFirst)
{
    public enum PassiveArtefactOrderPriority
    {
        ApplyFirst = 0,
        ApplySecond = 1,
    }

    public PassiveArtefactOrderPriority GetPriority() => priority;

    public abstract void ModifyPlayerStats(MatchInfo.PlayerInfo player);

    /// <summary>Half of one goes to the even neighbour.</summary>
    protected static int Nearest(float value) => (int)MathF.Round(value);
}
