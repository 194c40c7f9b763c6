using System.Numerics;
using static KModules.Localization.Identifiers;

namespace Tumbloo;

/// <summary>Shows what an offer holds: its creature stands on the ground of a painting, everything else is on cards.</summary>
public sealed class OfferStage
{
    // Here names would be too small to be read.
    const float NarrowCard = 160;

    // Of the painting, for cards that have it for themselves.
    const float HeightAlone = 0.46f;

    static readonly Plate s_card =
        Looks.Card with { Top = Color.Parse("#cfecfd"), Bottom = Color.Parse("#9fd5f9"), Corner = 30, Border = Palette.Cream, BorderWidth = 7 };

    readonly Control m_glub = new() { Place = Places.Bottom, Touchable = false };
    readonly Label m_name = new() { Look = Looks.OnCard with { MostLines = 1, SmallestSize = 18 } };
    readonly Row m_stars;
    readonly Row m_namePlate;
    readonly Vector2 m_glubPlace;
    readonly Vector2 m_cardSize;
    readonly float m_widthOfCards;

    /// <param name="glubSize">Of the creature.</param>
    /// <param name="glubPlace">Where it stands, from the middle of the painting's lower edge.</param>
    public OfferStage(Vector2 size, float glubSize, Vector2 glubPlace, Vector2 cardSize, float widthOfCards)
    {
        (m_glubPlace, m_cardSize, m_widthOfCards) = (glubPlace, cardSize, widthOfCards);
        m_stars = CardTemplates.RarityStars(glubSize * 0.08f, top: 0);
        m_stars.Place = Places.Center;
        m_glub.Size = new(glubSize);
        m_glub.Offset = glubPlace;
        m_name.Look = m_name.Style with { Size = 18 + glubSize * 0.05f };
        m_namePlate = new()
        {
            Plate = Looks.Card with { Corner = 24, LipHeight = 5 }, Padding = new(24, 10), Spacing = 14,
            Anchors = Places.Bottom, Offset = new(glubPlace.X, 6), Children = { m_name, m_stars },
        };
        Picture = new() { Size = size, Children = { m_glub, m_namePlate } };
        Cards = new() { Spacing = 22 };
    }

    public Painting Picture { get; }

    /// <summary>Lies wherever the popup or card wants it.</summary>
    public Row Cards { get; }

    /// <summary>Whether a creature stands there. Otherwise the cards can have the painting for themselves.</summary>
    public bool HasGlub { get; private set; }

    /// <summary>The creature, then the cards.</summary>
    public IEnumerable<Control> Parts => Cards.Children.OfType<Control>().Prepend(m_glub);

    /// <summary>The part with the creature is large, the others have a card each.</summary>
    public void Show(IReadOnlyList<Reward> parts, Color? textColor = null)
    {
        foreach (var old in m_glub.Children.Concat(Cards.Children).ToList()) old.Destroy();
        var hero = parts.FirstOrDefault(part => part.glubs.Count + part.randomGlubsOfRarity.Count > 0);
        m_glub.Active = m_namePlate.Active = HasGlub = hero != null;
        if (hero != null) ShowGlub(hero);

        var others = parts.Where(part => part != hero && part.CanDisplay).ToList();
        var room = HasGlub ? m_widthOfCards : Math.Max(m_widthOfCards, Picture.Size.X - 2 * Cards.Spacing);
        var width = Math.Min(m_cardSize.X, (room - Cards.Spacing * (others.Count - 1)) / Math.Max(1, others.Count));
        var height = HasGlub ? m_cardSize.Y : HeightAlone * Picture.Size.Y;
        foreach (var part in others)
        {
            var card = RewardCommonVisual.Build(new(width, height));
            card.Plate = s_card;
            Cards.Children.Add(card);
            var visual = card.Get<RewardCommonVisual>();
            visual.ShowsNames = width >= NarrowCard;
            // Large enough on the smallest cards, too.
            visual.ValueText.Look = visual.ValueText.Style with { Size = Math.Max(38, visual.ValueText.Style.Size) };
            visual.ValueText.Size = new(visual.ValueText.Size.X, Math.Max(48, visual.ValueText.Size.Y));
            visual.Init(part);
            if (textColor is { } color) visual.SetTextColor(color);
        }
    }

    void ShowGlub(Reward hero)
    {
        var glubs = MetagameInfo.Instance.GlubsData;
        GlubRarity rarity;
        if (hero.glubs is [var race, ..])
        {
            rarity = glubs.GetGlubRarity(race);
            m_name.Text = glubs.GetTitle(race);
            GlubFactory.CreateUIGlub(race, m_glub);
        }
        else
        {
            rarity = hero.randomGlubsOfRarity[0];
            m_name.Text = Localization.GetTranslation(TB_STR_REWARD_RANDOM_GLUB);
            m_glub.Children.Add(CardTemplates.Surprise(Palette.Ink));
        }

        for (var i = 0; i < m_stars.Children.Count; i++) m_stars.Children[i].Active = i < glubs.GetRarityStarsAmount(rarity);
    }
}
