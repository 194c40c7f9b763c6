namespace Tumbloo.Tutorial;

/// <summary>Lets one spell button stand out: larger, on a white disc, and perhaps all others beside it dim.</summary>
sealed class SpellLight
{
    const float Size = 1.12f;

    static readonly Color s_dim = new(0.55f, 0.55f, 0.6f);

    readonly Control m_button;
    readonly Control m_disc;
    readonly bool m_dimsOthers;

    public SpellLight(Control button, bool dimsOthers)
    {
        (m_button, m_dimsOthers) = (button, dimsOthers);
        m_disc = new()
        {
            Name = "SpellLight", Anchors = Anchors.Fill, Size = new(20), Floats = true, Touchable = false,
            Plate = Plate.Flat(Color.White) with { Border = Color.White.WithAlpha(0.35f), BorderWidth = 14 },
        };
        button.Children.Add(m_disc);
        button.Children.Move(m_disc, 0);
        Switch(true);
    }

    /// <summary>The match may be gone already.</summary>
    public void PutOut()
    {
        if (!m_disc.Exists) return;
        Switch(false);
        m_disc.Destroy();
    }

    void Switch(bool on)
    {
        m_button.LocalScale = new(on ? Size : 1);
        foreach (var other in m_button.Parent!.Children)
        {
            if (m_dimsOthers && other != m_button) other.Shade = on ? s_dim : Color.White;
        }
    }
}
