namespace Tumbloo.Tutorial;

/// <summary>How many seconds a step of a script lasts.</summary>
public sealed class StepDelayData
{
    public string name = "";
    public float delay;
}
