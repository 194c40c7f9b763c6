namespace Engine;

/// <summary>A button with a text on it, at least as large as the text needs.</summary>
public class TextButton : Button
{
    public TextButton()
    {
        Label = new Caption(this);
        Children.Add(Label);
    }

    public string Text
    {
        get => Label.Text;
        set => Label.Text = value;
    }

    public Label Label { get; }

    protected override bool FitsByDefault => true;

    protected override float ContentLength(int axis) => base.ContentLength(axis) + CurrentLook.Padding.Sum[axis];

    sealed class Caption(TextButton button) : Label
    {
        public override TextStyle Style => Look ?? button.CurrentLook.Text;
    }
}
