/*
 * Puts together the round casting buttons from controls, images and components: one for a given
 * spell, one for the active artefact. Build and BuildArtefact first make a Ball, which holds the
 * coloured body with its shade, ice and flakes, then a number circle and the component that casts,
 * and hand them to Ball.Button for the finished control. SpellsPanel adds that control to the
 * scene, takes the casting component from it and calls Setup with the player or the artefact.
 * BubbleAbove and ColorOf also serve hints and icons outside these buttons.
 */
using System.Numerics;

namespace Tumbloo;

/// <summary>Builds the buttons that cast: glossy balls with a sign and a number.</summary>
static class SpellButtons
{
    /// <summary>
    /// Width and height in interface units. The flakes' starting circle follows it, but the 56 wide
    /// number circle and the icon have fixed sizes and don't.
    /// </summary>
    public const float Size = 132;

    public static Control Build(SpellID spell)
    {
        var ball = new Ball(ColorOf(spell));
        var cost = new Label { Look = Looks.OnBar with { Size = 34 } };
        var sign = new Image { Picture = Icons.Lock, Size = new(36) };
        // Comes first among the children of the price, so that the cost plate, the number and the
        // lock lie over the gold.
        var shine = new Control { Anchors = Anchors.Fill, Size = new(10), Plate = Plate.Flat(Palette.Gold), Solid = false };
        var price = new Control
        {
            Size = new(56),
            Place = Places.LowerRight,
            Offset = new(10, -8),
            Touchable = false,
            Children = { shine, new Control { Anchors = Anchors.Fill, Plate = Looks.Cost }, cost, sign },
        };

        var events = new PointerEvents();
        var button = new SpellButton
        {
            AbilityIcon = ball.Icon, ManaText = cost, LockSign = sign, Events = events,
            YellowBorderOncost = shine, frozenEffect = ball.Frozen, DisabledEffect = ball.Disabled,
        };
        // The condition reads button.state whenever it is asked, so a state that SpellsPanel sets
        // later counts without any rewiring.
        return ball.Button($"{spell}", events, button, price, () => button.state == SpellButton.State.Ready, button.WhatIsMissing, new SpellHint(spell));
    }

    /// <summary>For the player's active artefact.</summary>
    public static Control BuildArtefact()
    {
        var ball = new Ball(Palette.Violet);
        (ball.Icon.Picture, ball.Icon.Size) = (Icons.Magic, new(104));
        var uses = new Label { Look = Looks.OnBar with { Size = 34 } };
        var number = new Control
        {
            Size = new(56), Place = Places.LowerRight, Offset = new(10, -8), Plate = Looks.Cost,
            Touchable = false,
            Children = { uses },
        };
        // Hidden at first, and added after Button has returned, beside the ball's body and not in
        // it. SpellsPanel takes the water hint away while this one is active.
        var tooltip = BubbleAbove();
        tooltip.Active = false;
        var events = new PointerEvents();
        var button = new ArtefactButton
        {
            Icon = ball.Icon, UsesText = uses, UsesLeftContainer = number, Events = events, DisabledEffect = ball.Disabled,
            frozenEffect = ball.Frozen, TutorialTooltip = tooltip,
        };
        var built = ball.Button("Artefact", events, button, number, () => button.CanBeCast, () => "");
        built.Children.Add(tooltip);
        return built;
    }

    /// <summary>For whatever is to be said about a button.</summary>
    public static Control BubbleAbove()
    {
        // Its bottom is pinned to the top of whatever the caller adds it to, a button or the whole
        // container, and lifted by 34.
        var bubble = WidgetTemplates.Tooltip(TooltipTargetDirection.Bottom);
        (bubble.Floats, bubble.Anchors, bubble.Pivot, bubble.Offset, bubble.Touchable) = (true, Places.Top, Places.Bottom, new(0, 34), false);
        return bubble;
    }

    /// <summary>
    /// SpellIcon asks here too, so a spell has the same colour on its icon as on its button. A
    /// spell without a case gets the last colour, not an exception.
    /// </summary>
    public static Color ColorOf(SpellID spell) => spell switch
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

    /// <summary>
    /// Measured in interface units, not in those of the arena: the starting circle has a radius of
    /// 132 / 3 = 44, inside the ball's 66.
    /// </summary>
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

    /// <summary>What all of these buttons have: the ball with its sign, the shadow and the ice over it, and how it gives way.</summary>
    sealed class Ball
    {
        readonly Particles m_appear = Flakes(speed: (60, 190), gravity: -120);
        /// <summary>
        /// Falls much harder than the flakes of m_appear: in the longest life of 0.8 seconds
        /// gravity alone moves a flake 0.5 * 700 * 0.64 = 224 units, there only about 38.
        /// </summary>
        readonly Particles m_disappear = Flakes(speed: (140, 330), gravity: -700);
        readonly Control m_body;

        public Ball(Color color)
        {
            var ball = new Control { Anchors = Anchors.Fill, Plate = Looks.Ball(color).Plate, Solid = false, Children = { Icon } };
            var dark = new Image
            {
                Picture = Picture.At("Art/Effects/Dot.svg"), Anchors = Anchors.Fill,
                Tint = Palette.Night.WithAlpha(0.5f), FillWay = FillWay.Clockwise, Touchable = false,
            };
            var ice = new Image { Picture = Picture.At("Art/Interface/Frost.svg"), Anchors = Anchors.Fill, Touchable = false, Active = false };
            m_body = new() { Anchors = Anchors.Fill, Children = { ball, dark, ice } };
            Frozen = new() { FrozenSprite = ice, AppearParticles = m_appear, DisappearParticles = m_disappear };
            Disabled = new() { VisualCanvasGroup = ball, OverlayImage = dark, DisabledAlpha = 0.85f };
        }

        public Image Icon { get; } = new() { Size = new(78), Touchable = false };
        public SpellButtonFrozenEffect Frozen { get; }
        public DisabledEffectSimpleSprite Disabled { get; }

        /// <summary>
        /// Call it once for a Ball: the control it returns takes the body and both particle systems
        /// as its own children.
        /// </summary>
        public Control Button(string name, PointerEvents events, Component button, Control number, Func<bool> canCast, Func<string> reason, Component? hint = null)
        {
            var touches = new PointerEvents();
            // Callers give only their own condition; the ice is added here, so a ready button
            // still can't cast while frozen. The motion gets the body alone, without number and
            // flakes.
            var motion = new SpellButtonMotion { CanCast = () => canCast() && !Frozen.IsFrozen, Reason = reason, Body = m_body, Touches = touches };
            // The components belong on this outer control: SpellHint casts its Object to Control,
            // and SpellGuide does the same with the button's to find where the finger starts.
            var built = new Control
            {
                Name = name, Size = new(Size),
                Components = { events, Frozen, Disabled, button, touches, motion },
                Children = { m_body, number, m_appear, m_disappear },
            };
            if (hint != null) built.Components.Add(hint);
            return built;
        }
    }
}
