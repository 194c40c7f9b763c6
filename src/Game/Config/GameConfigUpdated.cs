namespace Tumbloo.GameEvents;

/// <summary>The game's configuration was replaced while the game runs.</summary>
public sealed class GameConfigUpdated : GameEvent;
