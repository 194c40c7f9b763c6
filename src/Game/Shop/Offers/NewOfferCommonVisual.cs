/*
 * Puts an offer's data into controls that its host has built: rewards, texts, price, value seal
 * and countdown. Init does this in one go for a server offer and keeps the offer, so that updates
 * from SmartOffersManager can set the countdown again while the component is enabled. OfferPopup
 * skips Init and fills the same controls itself through Stage, SetPrice and SetTimer. Enter
 * animates what is active at that moment, so it comes after the filling.
 */
using System.Numerics;
using static KModules.Localization.Identifiers;

namespace Tumbloo;

/// <summary>Shows an offer, in a popup or on its card in the shop: what it holds and costs, how much that is worth, and how long it lasts.</summary>
public sealed partial class NewOfferCommonVisual : Component
{
    /// <summary>
    /// Null until Init. It stays null under OfferPopup, and updates of the server's offers then
    /// leave the countdown alone.
    /// </summary>
    OnlineOffer? m_cachedOffer;

    public required OfferStage Stage { get; init; }
    public required Label DescriptionText { get; init; }
    public required Label ButtonText { get; init; }
    public required Control Timer { get; init; }
    public required Control OfferValueItem { get; init; }
    public required Label OfferValueInfo { get; init; }

    /// <summary>Only in the popup.</summary>
    public Label? Header { get; init; }

    /// <summary>
    /// Init takes a missing header as the sign for the shop's card, and picks the description's
    /// rules by it.
    /// </summary>
    bool IsSmall => Header == null;

    /// <summary>What is not forced is as the offer wants it.</summary>
    public void Init(OnlineOffer offer, string? forceLayout = null, string? forceBack = null, List<Reward>? forceRewards = null)
    {
        m_cachedOffer = offer;
        // Comes before the content is turned into rewards, which are read from the same offer.
        OffersRandomRewardHelper.CheckRandomRewards(offer);
        var parts = forceRewards ?? OnlineReward.ToGameReward(offer.content, null).SplitSorted();
        (m_lastLayout, m_lastBack, m_rewards) = (forceLayout ?? offer.layout, forceBack ?? offer.background, parts);
        var layout = NewOfferVisualSettings.Current.GetLayoutSetting(m_lastLayout);
        var background = NewOfferVisualSettings.Current.GetBackground(m_lastBack, layout.defaultBackgroundId);
        Stage.Picture.Picture = background.sprite;
        // A single reward wins if a layout sets both flags; with neither, no reward is shown.
        var most = layout.showSingleReward ? 1 : layout.showRewardsGroup ? parts.Count : 0;
        Stage.Show([.. parts.Take(most)], ColourOf(offer.text_color_items));
        if (Header != null)
        {
            Header.Text = offer.title.GetLocalized() ?? "";
            if (ColourOf(offer.text_color_title) is { } title) Header.Look = Header.Style with { Face = title };
        }

        DescriptionText.Text = offer.body.GetLocalized() ?? "";
        if (ColourOf(offer.text_color_description) is { } description) DescriptionText.Look = DescriptionText.Style with { Face = description };
        // Counts all displayable rewards, not just those on the stage. With a limit of 3, two
        // rewards leave the text visible and three hide it; a limit of 0 hides nothing.
        DescriptionText.Active = !IsSmall ? layout.showDescription : layout.showSmallDescription
            && (layout.hideSmallDescriptionOnRewardCount <= 0 || parts.Count(part => part.CanDisplay) < layout.hideSmallDescriptionOnRewardCount);
        SetPrice(offer.product_id);
        SetValueMarker(offer.value_label);
        SetTimer(SmartOffersManager.Instance.SecondsLeftOnOffer(offer.id));

        Color? ColourOf(string? text) => !background.isDefault && text != null && Color.TryParse(text, out var colour) ? colour : null;
    }

    /// <summary>The creature jumps in, what comes with it follows, and the seal is last.</summary>
    public void Enter()
    {
        var parts = Stage.Parts.Append(OfferValueItem).Where(part => part.Active).ToList();
        // All shrink to nothing before the first wait, or they would be seen at full size until
        // their turn.
        foreach (var part in parts) part.LocalScale = default;
        Run(OneAfterTheOther());

        IEnumerator<Wait> OneAfterTheOther()
        {
            yield return Wait.UnscaledSeconds(0.2);
            foreach (var part in parts)
            {
                // The wait is shorter than the animation, so they overlap: four parts start at
                // about 0.2, 0.28, 0.36 and 0.44 seconds.
                Tween.Run(this, 0.3, Ease.OutBack, size => part.LocalScale = new(size));
                yield return Wait.UnscaledSeconds(0.08);
            }
        }
    }

    public void SetPrice(string productId) => ButtonText.Text = ShopManager.Instance.GetPriceText(productId);

    /// <param name="multiplier">Shown from 2.</param>
    public void SetValueMarker(int multiplier)
    {
        OfferValueItem.Active = multiplier > 1;
        // The translation gets the number and three text sizes. For the shop's seal of 140 the
        // label's size is 42, which gives 42, 37.8 and 21.
        var size = OfferValueInfo.Style.Size;
        OfferValueInfo.Text = string.Format(Localization.GetTranslation(TB_STR_VALUE_LABEL), multiplier, size, size * 0.9f, size * 0.5f);
    }

    /// <summary>Nothing is shown for an offer that stays.</summary>
    public void SetTimer(float secondsLeft)
    {
        Timer.Active = secondsLeft > 0;
        // Timer must hold a LocalTimerElement, as the row from BuildTimer does. Each call starts
        // it anew from the given seconds.
        if (secondsLeft > 0) Timer.Find<LocalTimerElement>()!.Init(secondsLeft);
    }

    protected override void OnEnabled() => SmartOffersManager.Instance.SubscribeToOffersUpdate(OnOffersDataUpdated);

    protected override void OnDisabled() => SmartOffersManager.Instance.UnsubscribeToOffersUpdate(OnOffersDataUpdated);

    // Also after a time in which the machine slept, or when its clock was set.
    void OnOffersDataUpdated()
    {
        if (m_cachedOffer != null) SetTimer(SmartOffersManager.Instance.SecondsLeftOnOffer(m_cachedOffer.id));
    }

    /// <summary>At the upper left corner of the painting.</summary>
    public static Control BuildTimer(float size)
    {
        var text = new Label { Look = Looks.OnBar with { Size = size } };
        return new Row
        {
            Place = Places.UpperLeft, Offset = new(14, -14), Plate = Looks.Bar, Padding = new(16, 4), Touchable = false,
            Components = { new LocalTimerElement { TimerText = text, AddTimerIcon = true } }, Children = { text },
        };
    }

    /// <summary>A golden seal, for what was computed.</summary>
    public static Control BuildSeal(Label text, float size)
    {
        text.Look = Looks.OnCard with { Size = size * 0.3f, LineSpacing = 0.8f };
        text.Size = new(size * 0.62f, size * 0.6f);
        text.LocalRotation = 8;
        return new Image { Picture = Picture.At("Art/Shop/Value.svg"), Size = new(size), Touchable = false, Children = { text } };
    }
}
