namespace Tumbloo;

/// <summary>A ball with a white sign, as on the button that casts the spell, to be known again.</summary>
public sealed class SpellIcon : Control
{
    readonly Image m_icon;

    public SpellIcon(float size)
    {
        Size = new(size);
        Children.Add(m_icon = new() { Size = new(size * 0.66f) });
    }

    public Picture? Sign { set => m_icon.Picture = value; }

    public void SetIconForSpell(SpellID spell, GlubRaceID race)
    {
        Sign = LocalSettings.GetSprite(SpellSettings.GetIconKey(spell, race));
        SetBackColor(SpellButtons.ColorOf(spell));
    }

    public void SetBackColor(Color color) => Plate = Looks.Ball(color).Plate;
}
