namespace Tumbloo.GameEvents;

/// <summary>A chest was opened.</summary>
public sealed class ChestOpened : GameEvent;

/// <summary>The opening of chests is shown.</summary>
public sealed class GachaSceneShown : GameEvent;

/// <summary>The opening of chests is over.</summary>
public sealed class GachaSceneClosed : GameEvent;
