/*
 * Draws a plate behind a centred caption, with its own centre on the upper right corner of its
 * parent, outside the flow of a row or column.
 */
namespace Engine;

/// <summary>A small round sign with a number or mark, for the corner of another control.</summary>
public class Badge : Control
{
    readonly Label m_label = new Caption();

    public Badge()
    {
        Children.Add(m_label);
        Floats = true;
        Solid = false;
        Anchors = Places.UpperRight;
        Height = 46;
    }

    public string Text
    {
        get => m_label.Text;
        set => m_label.Text = value;
    }

    public TextStyle? Look
    {
        get => m_label.Look;
        set => m_label.Look = value;
    }

    protected override bool FitsByDefault => true;

    /// <summary>
    /// The height is given, so this decides the width, which never falls below the height: at 46
    /// high, a text 10 wide gives 46, one 40 wide gives 62.
    /// </summary>
    protected override float ContentLength(int axis) => Math.Max(Size.Y, base.ContentLength(axis) + 22);

    protected internal override void Paint(Painter painter)
    {
        (Plate ?? Runtime.Current.Interface.Theme.Badge).Paint(painter, Area);
    }

    sealed class Caption : Label
    {
        public override TextStyle Style => Look ?? Runtime.Current.Interface.Theme.BadgeText;
    }
}
