namespace Tumbloo.GameEvents;

/// <summary>One season of the pass gave way to the next.</summary>
public sealed class GlubPassSeasonEnded : GameEvent
{
    public string oldSeasonId = "";
    public string newSeasonId = "";
}

/// <summary>The paid track was opened or closed.</summary>
public sealed class GlubPassPremiumChanged : GameEvent
{
    public bool hasPremium;
}

/// <summary>The rewards of a checkpoint were taken.</summary>
public sealed class GlubPassRewardsCollected : GameEvent;

/// <summary>The pass is shown.</summary>
public sealed class GlubPassSceneShown : GameEvent;

/// <summary>The pass was left.</summary>
public sealed class GlubPassSceneClosed : GameEvent;

/// <summary>The player asked for something that only the paid track gives.</summary>
public sealed class NeedGlubPassOffer : GameEvent;
