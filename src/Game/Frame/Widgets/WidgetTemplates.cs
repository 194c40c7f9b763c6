using System.Numerics;
using KModules.Stylizer;

namespace Tumbloo;

/// <summary>Builds the small widgets in the game's look.</summary>
public static class WidgetTemplates
{
    public const string FadeOut = "UI/Generic/FadeOutUI/FadeOutUI";

    static readonly TabColors s_chosenTab = new(Color.Parse("#ffd873"), Palette.Gold, Color.Parse("#9a5f06"));
    static readonly TabColors s_idleTab = new(Color.Parse("#6fb4f2"), Palette.Blue, Color.Parse("#17538a"));

    public static void AddTo(Resources resources) => resources.AddTemplate(FadeOut, BuildFadeOut);

    /// <summary>Rises from where it is put, over all popups. It is never in the way of the pointer.</summary>
    static Control BuildFadeOut()
    {
        var feedback = new FadeOutUI { Container = new() };
        return new()
        {
            Name = "FadeOutUI", Touchable = false, Depth = -1,
            Children = { feedback.Container },
            Components =
            {
                feedback,
                new DestroyAfterAnimation(),
                new ClipPlayer { Target = feedback, Unscaled = true, PlaysFirst = WidgetClips.FadeOut, Clips = { [WidgetClips.FadeOut] = WidgetClips.Rise() } },
            },
        };
    }

    /// <summary>A bubble with a text, as wide as the text needs. Its middle lies where it is put.</summary>
    public static Control Tooltip(TooltipTargetDirection direction, TextStyle? text = null, float longestLine = 420)
    {
        var caption = new Label { Look = text ?? Looks.NoteOnCard, LongestLine = longestLine };
        var arrows = new[] { Arrow(Places.Left), Arrow(Places.Right), Arrow(Places.Top), Arrow(Places.Bottom) };
        var bubble = new Row { Plate = Plate.Flat(Palette.Cream, 20), Padding = new(34, 22), Children = { caption } };
        var tooltip = new Control
        {
            FitsWidth = true, FitsHeight = true,
            Children = { bubble },
            Components = { new Tooltip { TargetDirection = direction, ArrowContainers = arrows, Caption = caption } },
        };
        foreach (var arrow in arrows) tooltip.Children.Add(arrow);
        return tooltip;
    }

    /// <summary>For the upper right corner of a button.</summary>
    public static Control AttentionMark()
    {
        var badge = new Badge();
        return new()
        {
            Floats = true, Anchors = Places.UpperRight, Offset = new(-6, -6),
            Children = { badge },
            Components = { new AttentionMark { Container = badge } },
        };
    }

    /// <summary>A square button whose sign is crossed out while it is off.</summary>
    public static Button ToggleButton(Picture? icon)
    {
        var cross = new Control
        {
            Size = new(54),
            Place = Places.LowerRight,
            Offset = new(12, -12),
            Touchable = false,
            Plate = Looks.Badge,
            Children = { new Image { Picture = Icons.Close, Size = new(34) } },
        };
        var button = new Button { Size = new(120, 112), Children = { new Image { Picture = icon, Size = new(74) }, cross } };
        var toggle = button.Components.Add(new ToggleButton
        {
            Button = button, InactiveState = cross, ActiveVisual = Looks.Icon(Looks.Green),
            InactiveVisual = Looks.Icon(Looks.Grey),
        });
        button.Clicked += toggle.OnButton;
        return button;
    }

    /// <summary>A large square button that can call for attention by its style.</summary>
    /// <param name="tint">Of a white sign.</param>
    public static Button MainMenuButton(Picture? icon, MainMenuButtonStyle style, Color? tint = null)
    {
        var button = new TouchArea { Size = new(124, 116) };
        AddStyledPlate(button, style);
        button.Children.Add(new Image { Picture = icon, Size = new(82), Tint = tint ?? Color.White });
        return button;
    }

    /// <summary>Puts layers into a control that follow a style.</summary>
    public static MainMenuButtonStylizer AddStyledPlate(Control body, MainMenuButtonStyle style)
    {
        var (bottom, top, middle) = (Layer(32, -9, -9), Layer(32, 0, 0), Layer(32, -4, 0));
        bottom.Plate = bottom.Plate! with { Shadow = 0.4f };
        var highlight = new Control { Anchors = new(new(0.08f, 0.55f), new(0.92f, 0.92f)), Floats = true, Plate = Plate.Flat(Color.White, 24), Solid = false };
        var line = Layer(32, 0, 0);
        line.Plate = Plate.Flat(Color.Clear, 32) with { BorderWidth = 7 };
        foreach (var layer in new[] { bottom, top, middle, highlight, line }) body.Children.Add(layer);
        return body.Components.Add(new MainMenuButtonStylizer
        {
            topImage = top, bottomImage = bottom, bodyImage = middle, highligtImage = highlight, lineActiveImage = line,
            style = style,
        });
    }

    /// <summary>An empty row that <see cref="NavigationTab.RefreshItems"/> fills.</summary>
    public static Row Tabs()
    {
        var row = new Row { Height = 84 };
        row.Components.Add(new NavigationTab { LeftTabTemplate = Tab, RightTabTemplate = Tab, MiddleTabTemplate = Tab, HorizontalLayout = row });
        return row;
    }

    static Control Tab()
    {
        var text = new Label { Look = Looks.Text with { Size = 32 } };
        var (bottomEdge, topEdge, back) = (TabLayer(-8, -8), TabLayer(0, 0), TabLayer(-5, 0));
        var button = new TabButton { Anchors = Anchors.FillHeight(), Children = { bottomEdge, topEdge, back, text } };
        button.Components.Add(new ButtonTab
        {
            Button = button, Text = text, TopEdge = topEdge, Back = back, BottomEdge = bottomEdge,
            Selected = s_chosenTab, Idle = s_idleTab,
        });
        return button;

        static Control TabLayer(float top, float bottom)
        {
            var layer = Layer(26, top, bottom);
            // A gap to the next tab.
            layer.Size -= new Vector2(10, 0);
            return layer;
        }
    }

    /// <summary>A white plate to be coloured; its upper and lower edge are moved against those of its parent.</summary>
    static Control Layer(float corner, float top, float bottom) => new()
    {
        Anchors = Anchors.Fill,
        Floats = true,
        Size = new(0, top - bottom),
        Offset = new(0, (top + bottom) / 2),
        Plate = Plate.Flat(Color.White, corner),
        Solid = false,
    };

    /// <summary>A square on its tip, half of it below the edge.</summary>
    static Control Arrow(Vector2 side) => new()
    {
        Anchors = side,
        Floats = true,
        // No wider than the straight part of a bubble with one line.
        Size = new(27),
        LocalRotation = 45,
        Plate = Plate.Flat(Palette.Cream, 6),
        Solid = false,
    };

    /// <summary>As wide as its caption needs.</summary>
    sealed class TabButton : TouchArea
    {
        protected override bool FitsByDefault => true;

        protected override float ContentLength(int axis) => base.ContentLength(axis) + (axis == 0 ? 90 : 0);
    }
}
