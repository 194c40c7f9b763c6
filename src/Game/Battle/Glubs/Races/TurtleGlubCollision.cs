namespace Tumbloo;

/// <summary>A turtle touches like everybody else; whoever wants to eat it has to mind its shell.</summary>
public sealed class TurtleGlubCollision : GlubCollision;
