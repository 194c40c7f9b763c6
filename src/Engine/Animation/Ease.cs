namespace Engine;

/// <summary>Ways from 0 to 1; some shoot a little over the end, which makes a motion lively.</summary>
public static class Ease
{
    public static float Linear(float t) => t;
    public static float In(float t) => t * t * t;
    public static float Out(float t) => 1 - In(1 - t);
    public static float InOut(float t) => t * t * (3 - 2 * t);

    public static float OutBack(float t)
    {
        const float overshoot = 1.7f;
        var left = t - 1;
        return 1 + left * left * ((overshoot + 1) * left + overshoot);
    }

    public static float InBack(float t) => 1 - OutBack(1 - t);

    public static float OutElastic(float t) =>
        t is <= 0 or >= 1 ? Math.Clamp(t, 0, 1) : 1 + MathF.Pow(2, -9 * t) * MathF.Sin((t * 9 - 0.75f) * (2 * MathF.PI / 3));
}
