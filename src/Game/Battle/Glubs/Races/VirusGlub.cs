namespace Tumbloo;

/// <summary>Doesn't eat others but makes them its owner's.</summary>
public sealed class VirusGlub : Glub
{
    const float AssumeControlTimerMin = 0.25f;
    const float AssumeControlTimerMax = 0.5f;

    public override void ConsumeOtherGlub(Glub other)
    {
        other.ConvertTo(Game.Random.Range(AssumeControlTimerMin, AssumeControlTimerMax), this);
        CalculateShrinkOnConsume(other);
    }
}
