namespace KEventManager;

/// <summary>Something that happened; what exactly stands in the public fields of its class.</summary>
public abstract class GameEvent;
