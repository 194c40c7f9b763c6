namespace Engine;

/// <summary>Two ends between which each particle gets a value of its own; written as one number or as a pair.</summary>
public readonly record struct Spread(float First, float Last)
{
    public static implicit operator Spread(float value) => new(value, value);
    public static implicit operator Spread((float first, float last) ends) => new(ends.first, ends.last);

    public float Pick(RandomSource random) => First == Last ? First : random.Range(First, Last);
}
