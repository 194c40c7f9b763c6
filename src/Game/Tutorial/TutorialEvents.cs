namespace Tumbloo.GameEvents;

/// <summary>The last stage of the tutorial is reached.</summary>
public sealed class TutorialEnd : GameEvent;
