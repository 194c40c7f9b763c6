/*
 * Throws out a ring of stars and reward pictures that slow down, sink and fade within 1.3 seconds.
 * Start rolls all the pieces once and notes the time; Paint then works out each position from the
 * elapsed time alone, so nothing is updated between frames. Calling Start again replaces the
 * pieces and begins anew.
 */
using System.Numerics;

namespace Tumbloo;

/// <summary>What was won flies out of a chest among stars, each piece with a bright tail.</summary>
sealed class TreasureBurst : Control
{
    const int Count = 34;
    const float Seconds = 1.3f;
    const float Reach = 900;

    readonly List<Piece> m_pieces = [];
    /// <summary>
    /// Before the first Start the elapsed part is infinite, so Paint returns at once.
    /// </summary>
    double m_began = double.NegativeInfinity;

    public TreasureBurst() => Touchable = false;

    public void Start(IReadOnlyList<Reward> rewards)
    {
        m_began = Runtime.Current.Clock.UnscaledTime;
        m_pieces.Clear();
        // Rewards without a sign drop out. If none is left, all pieces are stars.
        var signs = rewards.Select(SignOf).OfType<Picture>().ToList();
        var dice = Runtime.Current.Managers.Get<EffectDice>().Random;
        for (var i = 0; i < Count; i++)
        {
            // Every third piece is a thing, the rest are stars. Evenly spread, so that no side stays empty.
            var isThing = i % 3 == 0 && signs.Count > 0;
            // Each step goes on by about 0.38 of a turn: 0, 0.38, 0.76, then 0.15. The dice move
            // it by at most 0.02 of a turn, some 7 degrees.
            var angle = (i * 0.381966f % 1 + dice.Range(-0.02f, 0.02f)) * MathF.Tau;
            m_pieces.Add(new()
            {
                Picture = isThing ? signs[i / 3 % signs.Count] : Picture.At("Art/Effects/Star.svg"),
                Angle = angle,
                Distance = Reach * dice.Range(0.55f, 1.15f),
                Size = isThing ? dice.Range(80f, 180f) : dice.Range(34f, 80f),
                Spin = dice.Range(-200f, 200f),
                Tint = isThing ? Color.White : Color.Blend(Palette.Gold, Color.Parse("#fff0a8"), dice.Unit()),
            });
        }
    }

    protected override void Paint(Painter painter)
    {
        var part = (float)((Runtime.Current.Clock.UnscaledTime - m_began) / Seconds);
        if (part >= 1 || Picture.At("Art/Effects/Streak.svg") is not { } tail) return;
        // Fast at first, then slow: halfway through the time a piece has flown 94% of its
        // distance.
        var flown = 1 - MathF.Pow(1 - part, 4);
        // Full strength for two thirds of the time, then an even fade to nothing.
        var shown = Color.White.WithAlpha(Math.Clamp((1 - part) * 3, 0, 1));
        foreach (var piece in m_pieces)
        {
            var (sin, cos) = MathF.SinCos(piece.Angle);
            var direction = new Vector2(cos, sin);
            // They fall a little while they slow down.
            var place = direction * piece.Distance * flown - new Vector2(0, 160 * part * part);
            // The tail grows during the first eighth of the flight and then shrinks to 0 as the
            // piece slows down.
            var length = piece.Distance * 0.5f * (1 - part) * Math.Min(1, part * 8);
            // Turns the picture's height along the line of flight and moves its centre back by
            // half the length, so that the tail ends at the piece.
            var tailMatrix = new Matrix3x2(sin, -cos, -cos, -sin, place.X - cos * length / 2, place.Y - sin * length / 2) * painter.Matrix;
            painter.Draw(tail, tailMatrix, new(piece.Size * 1.3f, length), shown * Color.White.WithAlpha(0.4f));
            if (piece.Picture == null) continue;
            // Spin is in degrees for the whole flight, so a piece with 200 has turned by that much
            // at the end.
            var turn = piece.Spin * part * MathF.PI / 180;
            painter.Draw(piece.Picture, Matrix3x2.CreateRotation(turn) * Matrix3x2.CreateTranslation(place) * painter.Matrix,
                new(piece.Size * piece.Picture.Aspect, piece.Size), piece.Tint * shown);
        }
    }

    /// <summary>
    /// The first match wins, so a reward gives at most one sign. One with only races or artefacts
    /// gives none.
    /// </summary>
    static Picture? SignOf(Reward reward) => reward switch
    {
        { shards.Count: > 0 } => Icons.GlubShard,
        { artefactShards.Count: > 0 } => Icons.ArtefactShard,
        { energy: > 0 } => Icons.Energy,
        { currencies.Count: > 0 } => MetagameInfo.Instance.CurrencyManager.GetCurrencySprite(reward.currencies.First().Key),
        _ => null,
    };

    readonly record struct Piece
    {
        public Picture? Picture { get; init; }
        public float Angle { get; init; }
        public float Distance { get; init; }
        /// <summary>
        /// The height; a thing's or star's width follows from its picture's aspect.
        /// </summary>
        public float Size { get; init; }
        public float Spin { get; init; }
        public Color Tint { get; init; }
    }
}
