/*
 * Turns a reward into a line of icons and amounts and lets the numbers run up in 0.7 seconds.
 * SetupRewards chooses the button's text, shows or hides the plate and starts a tween that writes
 * what TextOf returns into the localization variable.
 */
using static KModules.Localization.Identifiers;

namespace Tumbloo;

/// <summary>What a match brought, counted up from nothing.</summary>
public sealed class ResultScreenRewardPlate : Component
{
    const float CountingSeconds = 0.7f;

    readonly LocalizationVariable m_rewardVar = new(VariableNames.MatchReward);

    /// <summary>Shows <see cref="VariableNames.MatchReward"/>.</summary>
    public required Control Plate { get; init; }
    public required Label ButtonText { get; init; }

    /// <summary>Shines for a victory.</summary>
    public void Init(bool victory)
    {
        if (victory) Plate.Plate = Looks.Bar with { Border = Palette.Gold, BorderWidth = 5 };
    }

    public void SetupRewards(Reward reward)
    {
        // Asks for the full amounts, because an empty text then means there is nothing to show at
        // all.
        var hasAny = TextOf(reward, 1).Length > 0;
        LocalizedText.Show(ButtonText, hasAny ? TB_STR_CLAIM : TB_STR_NEXT);
        Plate.Active = hasAny;
        if (hasAny) Tween.Run(this, CountingSeconds, Ease.Out, part => m_rewardVar.value = TextOf(reward, part));
    }

    /// <param name="part">How much of it is counted already.</param>
    public static string TextOf(Reward reward, float part)
    {
        var texts = new List<string>();
        // Coins and trophies also appear when negative, as a loss; contest points have to be above
        // zero.
        if (reward.GetCurrency(CurrencyType.Soft) is not 0 and var coins) Add(0, coins);
        if (reward.trophies != 0) Add(2, reward.trophies);
        if (reward.GetCurrency(CurrencyType.LeaderboardPoint) is > 0 and var points) Add(11, points);
        return string.Join("   ", texts);

        // Halfway, 5 trophies show as 2, because MathF.Round takes 2.5 to the even number.
        void Add(int icon, int amount) => texts.Add($"<sprite={icon}> {(int)MathF.Round(amount * part)}");
    }
}
