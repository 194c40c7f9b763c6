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
}
