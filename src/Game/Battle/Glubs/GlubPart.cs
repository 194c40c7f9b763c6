namespace Tumbloo;

/// <summary>One picture of a creature, as listed in its race's parts.json. The body is one unit wide and high, around the origin.</summary>
public sealed class GlubPart
{
    public string name = "";
    public string file = "";
    public float x;
    public float y;
    public float width;
    public float height;
    public GlubTint tint;
}

/// <summary>Which colour of its owner a part takes.</summary>
public enum GlubTint { none, body, pale, eye, iris }
