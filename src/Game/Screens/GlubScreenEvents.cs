namespace Tumbloo.GameEvents;

/// <summary>A new race may now be shown as unlocked.</summary>
public sealed class GlubUnlockedVisual : GameEvent
{
    public GlubRaceID glubRaceId;
}

/// <summary>The selection came to rest on a new race.</summary>
public sealed class GlubUnlockedFocused : GameEvent
{
    public GlubRaceID focusGlubRaceId;
}

/// <summary>The player chose a race to play with.</summary>
public sealed class GlubSelected : GameEvent
{
    public GlubRaceID glubRaceId;
}

/// <summary>A screen shows a race's new level.</summary>
public sealed class GlubLevelIncreased : GameEvent
{
    public GlubRaceID glubRace;
    public int newLevel;
}

/// <summary>The card of a race was clicked.</summary>
public sealed class GlubCardClicked : GameEvent;

/// <summary>The page about a race opened.</summary>
public sealed class GlubInfoShown : GameEvent
{
    public GlubRaceID glubRaceId;
}

/// <summary>The page about a race closed.</summary>
public sealed class GlubInfoClosed : GameEvent;

/// <summary>The popup about a race's next level closed.</summary>
public sealed class GlubUpgradePopupClosed : GameEvent;

/// <summary>The popup about a new race closed.</summary>
public sealed class GlubUnlockPopupClosed : GameEvent;

/// <summary>The selection of races closed.</summary>
public sealed class GlubSelectionClosed : GameEvent;
