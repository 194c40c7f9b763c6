namespace Engine;

/// <summary>The physics layers by name and number, at most 32, and which of them meet.</summary>
public sealed class Layers
{
}
