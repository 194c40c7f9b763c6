namespace Tumbloo.GameEvents;

/// <summary>The player leaves the main menu for the selection of races.</summary>
public sealed class GoToGlubSelection : GameEvent;

/// <summary>The player leaves the main menu for a match.</summary>
public sealed class GoToPlay : GameEvent;

/// <summary>The player leaves the shop for the main menu.</summary>
public sealed class GoToLevelSelection : GameEvent;

/// <summary>A popup asks the main menu to start a match.</summary>
public sealed class ShouldStartGameplay : GameEvent;

/// <summary>A popup asks the main menu to open the selection of races.</summary>
public sealed class ShouldOpenGlubSelect : GameEvent;
