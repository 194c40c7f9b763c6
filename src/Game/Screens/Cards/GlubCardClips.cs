/*
 * Builds scale motions for card controls: a tap's quick dip to 97 percent, and the clips a shards
 * bar's ClipPlayer finds by the name constants.
 */
namespace Tumbloo;

/// <summary>The motions of race cards.</summary>
static class GlubCardClips
{
    public const string ShardsBounce = "ShardsProgressBarBounce";
    public const string ShardsIdle = "ShardsProgressBarIdle";

    /// <summary>A short nod: what a tap does comes after it.</summary>
    public static Clip Tap() =>
        new Clip().Change<Control>(new Curve(new(0, 1), new(0.05f, 0.97f), new(0.12f, 1)), (card, scale) => card.LocalScale = new(scale));

    /// <summary>
    /// Idle restores scale 1, so a bar stopped in mid-bounce regains its size; the bounce settles
    /// at 0.42 and rests until its loop ends at 1.5.
    /// </summary>
    public static Dictionary<string, Clip> Shards() => new()
    {
        [ShardsIdle] = new Clip().At<Control>(0, bar => bar.LocalScale = new(1)),
        [ShardsBounce] = new Clip { Wrap = ClipWrap.Loop }
            .Change<Control>(new Curve(new(0, 1), new(0.14f, 1.07f), new(0.3f, 0.98f), new(0.42f, 1), new(1.5f, 1)),
                (bar, scale) => bar.LocalScale = new(scale)),
    };
}
