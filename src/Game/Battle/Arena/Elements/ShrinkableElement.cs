namespace Tumbloo;

/// <summary>An element that shrinks while creatures eat it.</summary>
public abstract class ShrinkableElement : InteractiveElement;
