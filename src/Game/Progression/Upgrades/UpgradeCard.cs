namespace Tumbloo;

/// <summary>One gain on a white card: a sign, a few large words and a line below. Hidden until there is something to show.</summary>
public sealed class UpgradeCard : Column
{
    readonly Image m_icon = new();
    readonly Control m_ball;
    readonly Label m_title = new() { Look = Looks.OnCard with { Size = 40, MostLines = 2 } };
    readonly Label m_description = new() { Look = Looks.NoteOnCard with { MostLines = 3 } };

    /// <param name="color">Behind the sign, which is white; none for a picture that speaks for itself.</param>
    public UpgradeCard(Color? color)
    {
        m_icon.Size = new(color == null ? 190 : 96);
        Active = false;
        Height = 430;
        Alignment = Places.Top;
        Plate = Looks.Card with { Top = Color.White };
        Padding = new(24, 26);
        Spacing = 14;
        m_ball = new() { Size = new(150), Children = { m_icon } };
        Paint(color);
        Children.Add(m_ball);
        Children.Add(m_title);
        Children.Add(m_description);
    }

    public void Show(Picture? icon, string? title, string? description)
    {
        Active = true;
        m_icon.Picture = icon;
        m_title.Text = title ?? "";
        m_description.Text = description ?? "";
    }

    public void Paint(Color? behind) => m_ball.Plate = behind is { } color ? Looks.Ball(color).Plate : null;

    /// <summary>Long texts break to fit.</summary>
    public void SetWidth(float width)
    {
        Width = width;
        m_title.LongestLine = m_description.LongestLine = width - Padding.Sum.X;
    }
}
