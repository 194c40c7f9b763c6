using System.Numerics;
using Engine;

namespace Tumbloo;

/// <summary>Builds the buttons that cast: glossy balls with a sign and a price.</summary>
static class SpellButtons
{
    public const float Size = 132;

    public static Control Build(SpellID spell)
    {
        var icon = new Image { Size = new(78), Touchable = false };
        var ball = new Control { Anchors = Anchors.Fill, Plate = Looks.Ball(ColorOf(spell)).Plate, Solid = false, Children = { icon } };
        var dark = new Image { Picture = Picture.At("Art/Effects/Dot.svg"), Anchors = Anchors.Fill, Tint = Palette.Night.WithAlpha(0.5f), FillWay = FillWay.Clockwise, Touchable = false };
        var ice = new Image { Picture = Picture.At("Art/Interface/Frost.svg"), Anchors = Anchors.Fill, Touchable = false, Active = false };
        var appear = Flakes(speed: (60, 190), gravity: -120);
        var disappear = Flakes(speed: (140, 330), gravity: -700);

        var cost = new Label { Look = Looks.OnBar with { Size = 34 } };
        var sign = new Image { Picture = Icons.Lock, Size = new(36) };
        var shine = new Control { Anchors = Anchors.Fill, Size = new(10), Plate = Plate.Flat(Palette.Gold), Solid = false };
        var price = new Control
        {
            Size = new(56),
            Place = Places.LowerRight,
            Offset = new(10, -8),
            Touchable = false,
            Children = { shine, new Control { Anchors = Anchors.Fill, Plate = Looks.Cost }, cost, sign },
        };

        var (events, touches) = (new PointerEvents(), new PointerEvents());
        var body = new Control { Anchors = Anchors.Fill, Children = { ball, dark, ice } };
        var frozen = new SpellButtonFrozenEffect { FrozenSprite = ice, AppearParticles = appear, DisappearParticles = disappear };
        var disabled = new DisabledEffectSimpleSprite { VisualCanvasGroup = ball, OverlayImage = dark, DisabledAlpha = 0.85f };
        var button = new SpellButton { AbilityIcon = icon, ManaText = cost, LockSign = sign, Events = events, YellowBorderOncost = shine, frozenEffect = frozen, DisabledEffect = disabled };
        return new()
        {
            Name = $"{spell}",
            Size = new(Size),
            Components =
            {
                events,
                frozen,
                disabled,
                new SpellHint(spell),
                button,
                touches,
                new SpellButtonMotion { Button = button, Body = body, Touches = touches },
            },
            Children = { body, price, appear, disappear },
        };
    }

    static Color ColorOf(SpellID spell) => spell switch
    {
        SpellID.Offspring => Palette.Gold,
        SpellID.Subdivide => Palette.Orange,
        SpellID.Grow => Color.Parse("#3fb44b"),
        SpellID.Shrink => Palette.Teal,
        SpellID.Jump => Palette.Pink,
        SpellID.Impulse => Color.Parse("#e8b417"),
        SpellID.Explosion => Palette.Red,
        SpellID.Tower => Palette.Violet,
        SpellID.Attract => Color.Parse("#c04fd8"),
        SpellID.Mirror => Palette.Blue,
        SpellID.Slide => Color.Parse("#35b6e0"),
        _ => Color.Parse("#7b8fa3"),
    };

    static Particles Flakes(Spread speed, float gravity) => new("Flakes")
    {
        Active = false,
        Picture = "Art/Effects/Spark.svg",
        StaysInWorld = false,
        Duration = 0.1f,
        Bursts = [new(0, (10, 14))],
        Shape = EmissionShape.Circle(Size / 3),
        StartSpeed = speed,
        StartSize = (12, 30),
        StartRotation = (0, 360),
        Spin = (-200, 200),
        Lifetime = (0.4f, 0.8f),
        StartColor = Color.Parse("#e6f9ff"),
        OtherStartColor = Color.Parse("#8fd7f7"),
        Gravity = new Vector2(0, gravity),
        SizeOverLife = new(new(0, 1), new(1, 0)),
    };
}
