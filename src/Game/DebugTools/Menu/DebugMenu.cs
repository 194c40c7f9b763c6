namespace Tumbloo;

/// <summary>Decides whether the game makes its debug menu at the start. No player ever gets it: <c>bench -- workshop</c> does.</summary>
public static class DebugMenu
{
    public static bool IsEnabled() => false;
}

/// <summary>Put on things that only developers need: they are switched off as soon as they exist.</summary>
public sealed class DebugElement : Component
{
    protected override void Created() => Object.Active = false;
}
