namespace Tumbloo;

/// <summary>A speech bubble whose arrow points at what it explains.</summary>
public sealed class Tooltip : Component
{
    public TooltipTargetDirection TargetDirection { get; init; }

    /// <summary>One arrow for each direction, in their order.</summary>
    public required IReadOnlyList<Control> ArrowContainers { get; init; }

    public required Label Caption { get; init; }

    public void SetDirection(TooltipTargetDirection direction)
    {
        PointAtNothing();
        ArrowContainers[(int)direction].Active = true;
    }

    public void PointAtNothing()
    {
        foreach (var arrow in ArrowContainers) arrow.Active = false;
    }

    public void SetCaption(string identifier) => LocalizedText.Show(Caption, identifier);

    protected override void Created() => SetDirection(TargetDirection);
}

/// <summary>The side on which the thing lies that a tooltip explains.</summary>
public enum TooltipTargetDirection { Left, Right, Top, Bottom }
