namespace Tumbloo.Settings.Keys;

/// <summary>The kind of value that belongs to a key.</summary>
public enum Type
{
    Entry = 0,
    String = 1,
    Float = 2,
    Int = 3,
    Bool = 4,
    Color = 5,
    AnimationCurve = 6,
    Sprite = 7,
    SceneObject = 8,
    Material = 9,
    GlubIdDistribution = 10,
}
