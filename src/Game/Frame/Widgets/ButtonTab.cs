namespace Tumbloo;

/// <summary>One tab of a row; its colours say whether it is the chosen one.</summary>
public sealed class ButtonTab : Component
{
    // None until the first colours were applied.
    bool? m_isSelected;

    public required Button Button { get; init; }
    public required Label Text { get; init; }

    public required Control TopEdge { get; init; }
    public required Control Back { get; init; }
    public required Control BottomEdge { get; init; }

    public required TabColors Selected { get; init; }
    public required TabColors Idle { get; init; }

    public bool isSelected
    {
        get => m_isSelected == true;
        set
        {
            if (m_isSelected == value) return;
            m_isSelected = value;
            var colors = value ? Selected : Idle;
            (TopEdge.Shade, Back.Shade, BottomEdge.Shade) = (colors.TopEdge, colors.Back, colors.BottomEdge);
        }
    }

    public Button GetButton() => Button;

    public void SetText(string caption) => Text.Text = caption;

    protected override void Created() => isSelected = isSelected;
}

/// <summary>The colours of a tab's three layers.</summary>
public sealed record TabColors(Color TopEdge, Color Back, Color BottomEdge);
