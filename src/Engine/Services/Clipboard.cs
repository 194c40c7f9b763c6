namespace Engine;

/// <summary>Holds what was copied last; the desktop puts the system's own in its place.</summary>
public class Clipboard
{
    public virtual string Text { get; set; } = "";
}
