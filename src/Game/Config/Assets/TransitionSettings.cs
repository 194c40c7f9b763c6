using Engine;
using Tumbloo.Settings.Keys;

namespace Tumbloo;

/// <summary>How parts of the match's display slide and shake, over seconds.</summary>
public sealed class TransitionSettings
{
    public List<Point> inOutCurve = [];
    public List<Point> shake = [];

    public static void Load(string path)
    {
        var settings = Runtime.Current.Resources.Get(path + ".json", file => Json.Plain.Read<TransitionSettings>(File.ReadAllText(file))!) ?? new();
        LocalSettings.Add(TransitionsCurves.inOut, CurveOf(settings.inOutCurve));
        LocalSettings.Add(TransitionsCurves.shake, CurveOf(settings.shake));
    }

    static Curve CurveOf(List<Point> points) => new([.. points.Select(point => new CurveKey(point.time, point.value, point.slopeIn, point.slopeOut))]);

    public sealed class Point
    {
        public float time;
        public float value;
        public float slopeIn;
        public float slopeOut;
    }
}
