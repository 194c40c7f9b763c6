/*
 * Builds the controls of a mission's plate and keeps the colours for each state it can be in.
 * Build makes the controls first, hands them to a new DailyMissionPlate, then adds the animation
 * and the button handlers, which need that plate, and returns the outer control that carries both
 * components. Controls for different states lie over the same area, and SetupUnlocked and
 * SetupLocked choose among them by their Active flags. The looks are static and shared by all
 * plates, so a plate changes colour by taking another look.
 */
using System.Numerics;
using static KModules.Localization.Identifiers;

namespace Tumbloo;

// What the plate is made of, and its colours.
public sealed partial class DailyMissionPlate
{
    public const float Width = 1150;
    public const float Height = 172;

    const float RightWidth = 330;
    const float Margin = 30;

    /// <summary>
    /// The other backs are copies of this one with some values changed, so its corner and lip
    /// height reach them all. Static fields are set in the order they are written: this one and
    /// s_frame must stay above the looks that use them.
    /// </summary>
    static readonly Plate s_back = new() { Lip = Color.Parse("#e6d3aa"), LipHeight = 8, Corner = 42 };
    static readonly Plate s_frame = new() { Top = Color.Parse("#d1eefe"), Bottom = Color.Parse("#b5def7"), Corner = 28 };
    static readonly Look s_inProgress = new(s_back, s_frame, Palette.Brown);
    static readonly Look s_glubPass = s_inProgress with { Back = s_back with { Top = Color.Parse("#eee6ff"), Lip = Color.Parse("#b9a6ef") } };
    static readonly Look s_locked = s_inProgress with { Back = s_back with { Top = Palette.Stone, Lip = Color.Parse("#abb7c5") } };
    static readonly Look s_collected = new(s_back with { Top = Color.Parse("#e3f3d3"), Lip = Color.Parse("#b9d8a0") }, s_frame, Color.Parse("#4a7d33"))
    {
        // The picture is paler once the reward is taken. The clip for collecting fades to this
        // same value, so nothing jumps at its end.
        PicturePresence = 0.62f,
    };
    static readonly Look s_completed = new(
        s_back with { Top = Color.Parse("#ffee9f"), Bottom = Color.Parse("#ffd04f"), Lip = Color.Parse("#d98a0c"), BorderWidth = 7, Shadow = 0.4f },
        s_frame with { Top = Color.Parse("#fffcef"), Bottom = Color.Parse("#ffe8a5") },
        Palette.Brown);

    public static Control Build()
    {
        var (back, before) = (new Control { Anchors = Anchors.Fill }, new Control { Anchors = Anchors.Fill, Solid = false });
        var picture = new MissionPicture { Place = Places.Left, Offset = new(20, 0) };
        var check = new Control
        {
            Size = new(62), Anchors = Places.Left, Offset = new(144, -40), Plate = Looks.Add.Plate, Touchable = false,
            Children = { new Image { Picture = Icons.Check, Size = new(38) } },
        };
        // The words begin at 202 and a line may be 570 long, which ends at 772. The controls on
        // the right begin at 1150 - 30 - 330 = 790, so a longer line would run into them.
        var mission = new Label { Look = Looks.OnCard with { Size = 42, Alignment = TextAlignment.Left, MostLines = 2 }, LongestLine = 570 };
        var reward = new Label { Look = Looks.NoteOnCard with { Size = 34 } };
        var words = new Column { Place = Places.Left, Offset = new(202, 0), Alignment = Places.Left, Children = { mission, reward } };

        var progress = new Label { Look = Looks.Text };
        // The bar, the collect button and the refresh column share this place, and SetupUnlocked
        // makes at most one of them active.
        var bar = OnTheRight(new ProgressBar { Size = new(RightWidth, 60), Filling = Looks.GoldFilling, Margin = 5, Children = { progress } }, 0);
        var collect = OnTheRight(new TextButton
        {
            Name = "Collect",
            Tag = "MissionClaimButton",
            Size = new(RightWidth, 98),
            Look = Looks.Green with { Text = Looks.Green.Text with { Size = 54 } },
            Label = { Size = new(RightWidth - 40, 80) },
        }, 4);
        // ShowCollected activates just one of the two. The video button has a fixed text, while
        // the other gets its price each time it is shown.
        var (byVideo, byMoney) = (RefreshButton(), RefreshButton());
        byVideo.Components.Add(new LocalizedText(TB_STR_REFRESH));
        var question = new Label { Look = Looks.OnCard with { Size = 28, Face = s_collected.Text }, Components = { new LocalizedText(TB_STR_REFRESH_NOW) } };
        var another = OnTheRight(new Column { Width = RightWidth, Spacing = 6, Children = { question, byVideo, byMoney } }, 2);

        // Everything about an unlocked mission hangs on this control, so one flag hides it all.
        // The lock and its text are beside it, not inside.
        var open = new Control { Anchors = Anchors.Fill, Children = { picture, check, words, bar, collect, another } };
        var needed = new Label { Look = Looks.OnCard with { Size = 38, Face = Color.Parse("#5f7287") } };
        var closed = new Row { Spacing = 24, Children = { new Image { Picture = Icons.Lock, Size = new(72) }, needed } };
        var (sparks, burst) = (TwinklingStars(), StarsFromButton());
        var plate = new DailyMissionPlate
        {
            UnlockedContainer = open,
            LockedContainer = closed,
            LockedText = needed,
            PlateBack = back,
            PreviousBack = before,
            Picture = picture,
            CheckMark = check,
            Words = words,
            MissionText = mission,
            RewardText = reward,
            ProgressPlate = bar,
            ProgressText = progress,
            CollectButton = collect,
            RefreshPlate = another,
            AdsRefreshButton = byVideo,
            CurrencyRefreshButton = byMoney,
            Sparks = sparks,
            Burst = burst,
        };
        // The clips change the plate's own controls, so the plate must exist before it can be the
        // target. The player also has to be among the components of the control returned below.
        // Being unscaled, it doesn't depend on the game's time scale.
        plate.m_animation = new() { Target = plate, Unscaled = true, Clips = { [Collected] = CollectedClip(), [Renewed] = RenewedClip() } };
        collect.Clicked += plate.OnCollectButtonPressed;
        byVideo.Clicked += plate.OnAdsButtonPressed;
        byMoney.Clicked += plate.OnRefreshButtonPressed;
        // The order of the children matters: the previous back has to lie over the new one to fade
        // away above it, and the burst comes last, over the button it starts from.
        return new()
        {
            Name = "Mission",
            Size = new(Width, Height),
            Place = Places.Top,
            Components = { plate, plate.m_animation },
            Children = { back, before, sparks, open, closed, burst },
        };
    }

    /// <summary>
    /// Changes the control it is given and returns it with its own type, so the result still fits
    /// properties such as ProgressPlate. The margin is negative because it leads inwards from the
    /// right edge.
    /// </summary>
    static T OnTheRight<T>(T control, float height) where T : Control
    {
        (control.Place, control.Offset) = (Places.Right, new(-Margin, height));
        return control;
    }

    static TextButton RefreshButton() => new() { Look = Looks.Blue with { Text = Looks.Blue.Text with { Size = 38 }, Padding = new(34, 8) } };

    static Control TwinklingStars()
    {
        // Inactive until a mission is completed. The positions are parts of the plate's size: 0.01
        // of 1150 is 11.5 from the edge. Frame pulses the stars by their index here, so their
        // order sets who twinkles when.
        return new()
        {
            Anchors = Anchors.Fill, Touchable = false, Active = false,
            Children = { Star(0.01f, 0.05f, 48), Star(0.34f, 1, 54), Star(0.66f, 0.02f, 42), Star(0.985f, 0.97f, 46) },
        };

        static Image Star(float x, float y, float size) =>
            new() { Picture = Engine.Picture.At("Art/Effects/Spark.svg"), Size = new(size), Anchors = new Vector2(x, y) };
    }

    /// <summary>
    /// Sits over the middle of the collect button: (1150 - 330) / 2 - 30 = 380 to the right of the
    /// plate's centre. It stays inactive until the clip for collecting switches it on.
    /// </summary>
    static Particles StarsFromButton() => new("Burst")
    {
        Active = false,
        LocalPosition = new((Width - RightWidth) / 2 - Margin, 0),
        Picture = "Art/Effects/Star.svg",
        StaysInWorld = false,
        IgnoresTimeScale = true,
        Duration = 0.1f,
        Bursts = [new(0, 22)],
        Shape = EmissionShape.Box(RightWidth * 0.7f, 50),
        StartSpeed = (200, 620),
        StartSize = (18, 46),
        StartRotation = (0, 360),
        Spin = (-300, 300),
        Lifetime = (0.35f, 0.75f),
        Drag = 2.5f,
        StartColor = Color.Parse("#fff3b0"),
        OtherStartColor = Palette.Gold,
        SizeOverLife = new(new(0, 1), new(0.5f, 0.9f), new(1, 0)),
    };

    /// <param name="Frame">Behind the picture.</param>
    sealed record Look(Plate Back, Plate Frame, Color Text)
    {
        /// <summary>
        /// The alpha of the picture: ShowLook applies it, and 1 leaves the picture as it is.
        /// </summary>
        public float PicturePresence { get; init; } = 1;
    }
}
