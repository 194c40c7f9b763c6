using Tumbloo.Settings.Keys;

namespace Tumbloo;

/// <summary>How parts of the match's display slide and shake, over seconds.</summary>
public sealed class TransitionSettings
{
    public Curve transitionInOutCurve = new();
    public Curve transitionShakeCurve = new();

    public static void Load(string path)
    {
        var settings = SettingsFile.Read<TransitionSettings>(path);
        LocalSettings.Add(TransitionsCurves.inOut, settings.transitionInOutCurve);
        LocalSettings.Add(TransitionsCurves.shake, settings.transitionShakeCurve);
    }
}
