namespace Tumbloo;

/// <summary>Turns a beam of light around an upright axis: seen from the side, it grows shorter and longer.</summary>
sealed class Sweep : Component
{
    const float Seconds = 5;

    protected override void Frame(float seconds)
    {
        var length = MathF.Cos((float)(Game.Clock.Time / Seconds * Math.Tau % Math.Tau));
        Object.LocalScale = new(length, 1);
        // It blinds who looks into it.
        Object.Shade = Color.White.WithAlpha(0.45f + 0.5f * (1 - Math.Abs(length)));
    }
}
