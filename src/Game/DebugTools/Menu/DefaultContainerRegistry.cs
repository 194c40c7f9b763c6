/*
 * Builds the controls of the debug menu and keeps their shared sizes, plates and text styles in
 * one place. Each factory call creates a new control, which DefaultContainer and the menu's own
 * classes put in place and bring to life. Some templates already carry their component, such as
 * labels, buttons and check boxes. Others, such as sliders, dropdowns and labels with a value,
 * come bare, and DefaultContainer adds a component that depends on the value's type or getter.
 */
using System.Numerics;
using Tumbloo;

namespace UDM.UI;

/// <summary>What each element of the debug menu looks like: small and dense, since nobody has to like it.</summary>
static class DefaultContainerRegistry
{
    const float SectionWidth = 560;
    /// <summary>
    /// Shared by buttons, sliders, check boxes and toggles, so that rows of different kinds line
    /// up.
    /// </summary>
    const float RowHeight = 54;

    static readonly TextStyle s_text = Looks.OnBar with { Size = 26, Alignment = TextAlignment.Left };
    static readonly Plate s_panel = Plate.Flat(Palette.Night.WithAlpha(0.97f), 20);
    static readonly Plate s_block = Plate.Flat(Color.White.WithAlpha(0.07f), 14);
    /// <summary>
    /// Plates of a pressable row: this one while it is off, the next while it is on.
    /// </summary>
    static readonly Plate s_row = Plate.Flat(Palette.Ink, 14);
    static readonly Plate s_openRow = Plate.Flat(Palette.Blue, 14);

    /// <summary>
    /// Has to stand below s_text: static initializers run from top to bottom, and above it the look
    /// would be made with a text style that isn't set yet.
    /// </summary>
    public static ButtonLook ButtonLook { get; } = new(Plate.Flat(Color.Parse("#37618c"), 14), s_text) { Padding = new(16, 8) };

    public static Label Label() => new()
    {
        Anchors = Anchors.FillWidth(), Look = s_text, Alignment = Places.Left, Components = { new DefaultLabel() },
    };

    /// <summary>
    /// The limit on the key keeps room for the value: a width of 560 less 14 padding on both sides
    /// is 532, and less 330 for the key and 12 spacing that leaves 190.
    /// </summary>
    public static Control LabelWithValue() => new Row
    {
        Anchors = Anchors.FillWidth(),
        Spacing = 12,
        Children =
        {
            new Label { Name = "Key", Look = s_text with { Face = Palette.Stone }, Alignment = Places.Left, LongestLine = 330 },
            new Label { Name = "Value", Anchors = Anchors.FillWidth(), Look = s_text, Alignment = Places.Left },
        },
    };

    /// <summary>
    /// The value has a fixed width of 90, so the slider doesn't change its length as the number
    /// gets longer or shorter.
    /// </summary>
    public static Control Slider() => new Row
    {
        Anchors = Anchors.FillWidth(),
        Height = RowHeight,
        Spacing = 14,
        Children =
        {
            new Slider { Name = "Slider", Anchors = Anchors.FillWidth(), Height = 44 },
            new Label { Name = "Value", Look = s_text, Size = new(90, RowHeight), Alignment = Places.Left },
        },
    };

    public static TextButton Button() => new()
    {
        Anchors = Anchors.FillWidth(), Height = RowHeight, Look = ButtonLook, Components = { new DefaultButton() },
    };

    /// <summary>
    /// The component receives both controls directly, so it needn't search the row for them.
    /// </summary>
    public static Control CheckBox()
    {
        var title = new Label { Anchors = Anchors.FillWidth(), Look = s_text, Alignment = Places.Left };
        var toggle = new Toggle { Size = new(92, 46) };
        return new Row
        {
            Anchors = Anchors.FillWidth(), Height = RowHeight, Spacing = 12,
            Children = { title, toggle },
            Components = { new DefaultCheckBox(title, toggle) },
        };
    }

    /// <summary>
    /// Returned as a Control because PressToggle is private; callers reach it through its
    /// DefaultCheckBox.
    /// </summary>
    public static Control ToggleButton() => new PressToggle();

    public static Control SectionTitle() => new PressToggle { Arrow = true };

    public static Dropdown Dropdown() => new() { Anchors = Anchors.FillWidth(), Height = 60 };

    public static Control Separator() => new() { Anchors = Anchors.FillWidth(), Height = 3, Plate = Plate.Flat(Palette.Stone.WithAlpha(0.3f)) };

    public static Column Vertical() => new() { Anchors = Anchors.FillWidth(), Spacing = 8 };

    public static Column Background() => new() { Anchors = Anchors.FillWidth(), Spacing = 8, Padding = 12, Plate = s_block };

    public static Row Horizontal() => new() { Anchors = Anchors.FillWidth(), Spacing = 8 };

    /// <summary>
    /// Anchored and pivoted at the top, so the column grows downwards as elements are added.
    /// </summary>
    public static Column SectionContent() => new() { Anchors = Anchors.FillWidth(1), Pivot = Places.Top, Spacing = 8, Padding = 14 };

    /// <summary>
    /// Fills the height at a fixed width and scrolls only vertically; moving sideways between
    /// sections is left to the scroll view around the whole menu.
    /// </summary>
    public static ScrollView SectionView(Control content) => new()
    {
        Anchors = Anchors.FillHeight(), Width = SectionWidth, Horizontal = false, Plate = s_panel, Content = content,
    };

    public static Button DebugButton() => new()
    {
        Name = "DebugButton", Look = Looks.Round, Place = Places.Left, Offset = new(12, 0), Size = new(76),
        Children = { new Image { Picture = Icons.Settings, Size = new(48) } },
    };

    /// <summary>
    /// The controller shows and hides this same button each time the menu opens or closes, so a
    /// press must not remove it.
    /// </summary>
    public static Button Backdrop() => new()
    {
        Name = "Backdrop", Anchors = Anchors.Fill, Plate = Plate.Flat(Color.Black.WithAlpha(0.35f), 0),
        Components = { new BackButton { RemoveOnPress = false } },
    };

    /// <summary>A whole row that stays pressed.</summary>
    sealed class PressToggle : Toggle
    {
        /// <summary>
        /// Fills the row but is 36 narrower, which keeps the text off the edges.
        /// </summary>
        readonly Label m_title = new() { Anchors = Anchors.Fill, Size = new(-36, 0), Look = s_text, Alignment = Places.Left };

        public PressToggle()
        {
            Anchors = Anchors.FillWidth();
            Height = RowHeight;
            Children.Add(m_title);
            // The row is its own toggle, so it passes itself to the component that otherwise gets
            // a separate switch.
            Components.Add(new DefaultCheckBox(m_title, this));
        }

        /// <summary>
        /// Set by the object initializer, which runs after the constructor; only Paint may rely on
        /// it.
        /// </summary>
        public bool Arrow { get; init; }

        /// <summary>
        /// Picks the plate from IsOn at each painting, so no look has to be changed when the state
        /// does.
        /// </summary>
        protected override void Paint(Painter painter)
        {
            (IsOn ? s_openRow : s_row).Paint(painter, Area);
            if (!Arrow) return;
            var dot = new Vector2(12);
            // The dot is centred 30 from the right edge. In an area from (0, 0) to (532, 54) the
            // centre is (502, 27), and taking off half of 12 puts the corner at (496, 21).
            Plate.Flat(IsOn ? Color.White : Palette.Stone).Paint(painter, new Rect(new Vector2(Area.Max.X - 30, Area.Center.Y) - dot / 2, dot));
        }
    }
}
