/*
 * Gives an offer's picture a row of buttons that change its rewards, background or layout one step
 * at a time. Each button goes through Redraw, which calls Init again with the same offer and
 * forced values. Init stores what it was given in the fields here, and the next press starts from
 * them. So an offer must have been shown through Init before a button is pressed.
 */
namespace Tumbloo;

// For those who make offers: leads through all that one can look like.
public sealed partial class NewOfferCommonVisual
{
    List<Reward> m_rewards = [];
    string? m_lastLayout;
    string? m_lastBack;
    /// <summary>
    /// Counts on over the whole life of the visual; NextSample wraps it round the list.
    /// </summary>
    int m_additionalRewardId;

    /// <param name="redrawn">Puts in order what depends on the rewards.</param>
    public Row DebugButtons(Action redrawn)
    {
        return DebugElement.Buttons(
            ("Next reward", () => Redraw([.. m_rewards.Skip(1), NextSample()])),
            ("Fewer", () => Redraw([.. m_rewards.Take(Math.Max(1, m_rewards.Count - 1))])),
            ("More", () => Redraw([.. m_rewards, NextSample()])),
            ("Next background", () => Redraw(m_rewards, back: NewOfferVisualSettings.Current.GetNextDebugBack(m_lastBack))),
            ("Next layout", () => Redraw(m_rewards, layout: NewOfferVisualSettings.Current.GetNextDebugLayout(m_lastLayout))));

        // What is left null stays as it was last shown.
        void Redraw(List<Reward> rewards, string? layout = null, string? back = null)
        {
            Init(m_cachedOffer!, layout ?? m_lastLayout, back ?? m_lastBack, rewards);
            redrawn();
        }
    }

    /// <summary>One of everything that an offer can hold, in turn.</summary>
    Reward NextSample()
    {
        // Sorted, so that the turn doesn't depend on the order in which the ids are delivered.
        var races = MetagameInfo.Instance.GlubsData.GetGlubsIDs().Select(race => $"glub_{race}".ToLowerInvariant()).Order(StringComparer.Ordinal).ToList();
        var rarities = Enum.GetValues<GlubRarity>().Select(rarity => $"glub_rand_{rarity}".ToLowerInvariant());
        List<string> ids =
        [
            "magic_currency", "artefact_Levitate", "artefact_shards_Levitate", .. races, "gacha_free", "gacha_standard", "gacha_rare", "gacha_premium",
            .. rarities, .. races.Select(race => "shards_" + race), "leaderboard_tokens",
        ];
        var id = ids[m_additionalRewardId++ % ids.Count];
        // The artefact's shards need a case of their own, since their id doesn't begin with
        // "shards_"; a creature's, such as "shards_glub_x", gives 5.
        var amount = id switch
        {
            "magic_currency" => 15,
            "artefact_shards_Levitate" => 10,
            _ => id.StartsWith("shards_", StringComparison.Ordinal) ? 5 : 1,
        };
        return OnlineReward.ToGameReward(new OnlineReward { id = id, amount = amount }, null);
    }
}
