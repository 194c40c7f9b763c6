namespace Engine;

/// <summary>A button with a text on it, at least as large as the text needs.</summary>
public class TextButton : Button
{
    readonly Label m_label = new();

    public TextButton() => Children.Add(m_label);

    public string Text
    {
        get => m_label.Text;
        set => m_label.Text = value;
    }

    public Label Label => m_label;

    protected override bool FitsByDefault => true;

    protected override float ContentLength(int axis) => base.ContentLength(axis) + CurrentLook.Padding.Sum[axis];

    protected override void LookChanged() => m_label.Look = Look?.Text;
}
