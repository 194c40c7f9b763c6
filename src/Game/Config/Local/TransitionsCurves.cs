namespace Tumbloo.Settings.Keys;

/// <summary>The curves along which parts of the match's display move.</summary>
public static class TransitionsCurves
{
    public static readonly KeyInfo inOut = new(Type.AnimationCurve, "transitionsCurves.inOutCurve");
    public static readonly KeyInfo shake = new(Type.AnimationCurve, "transitionsCurves.shake");
}
