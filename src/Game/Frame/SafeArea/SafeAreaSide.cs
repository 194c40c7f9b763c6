namespace KModules.SafeArea;

/// <summary>How one side of a control keeps clear of what the device covers.</summary>
public readonly record struct SafeAreaSide(bool HasSafeArea, float MinMargin = 0, float AddMargin = 0)
{
    internal float Inset(float covered) => HasSafeArea ? Math.Max(MinMargin, covered) + AddMargin : 0;
}
