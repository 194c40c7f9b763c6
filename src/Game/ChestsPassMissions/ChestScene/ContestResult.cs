/*
 * Builds the result panel in its constructor; Show then fills it from one result and returns a
 * single clip with all its motion, which the caller has to play. Show settles m_hasPrize first,
 * since ShowPrize, ShowTokens and the clip's later sound and confetti go by it. The creature and
 * the prize's pictures are added on each call, so a panel serves for one Show and is then
 * destroyed.
 */
using System.Numerics;
using static KModules.Localization.Identifiers;

namespace Tumbloo;

/// <summary>How a contest ended: the player's creature on a step with its place, and beside it the prize.</summary>
sealed class ContestResult : Control
{
    // The count to the own place begins so many behind it.
    const int PlacesCounted = 30;
    /// <summary>
    /// Start times in seconds, each built on the one before: the step at 0.15, the count at 0.65,
    /// the prize at 1.9. Moving one shifts what follows it.
    /// </summary>
    const float StepAt = 0.15f;
    const float CountAt = StepAt + 0.5f;
    const float PrizeAt = CountAt + 1.25f;

    static readonly Vector2 s_step = new(-320, -152);

    /// <summary>
    /// The pivot is at its foot, so stretching its height in Show raises it from the ground.
    /// Lowering it by 140, half its height, keeps its middle at s_step.
    /// </summary>
    readonly ContestStep m_step = new() { Size = new(560, 280), Pivot = Places.Bottom, Offset = s_step - new Vector2(0, 140) };
    readonly Control m_glub = new() { Size = new(370), Pivot = Places.Bottom, Offset = s_step + new Vector2(0, 158) };
    readonly Label m_place = new()
    {
        Look = Looks.Title with { Size = 190, FaceBelow = Color.Parse("#ffe9a0") }, Size = new(330, 200), Offset = new(0, -48),
    };
    readonly Image m_laurel = new() { Picture = Picture.At("Art/Contest/Laurel.svg"), Size = new(470, 216), Offset = new(0, -42) };
    readonly Control m_prize = new() { Name = "Prize", Size = new(572, 566), Offset = new(360, -36), Plate = Looks.Card };
    readonly Label m_topText = new() { Look = Looks.OnCard with { Size = 44, MostLines = 1 }, Size = new(500, 60), Anchors = Places.Top, Offset = new(0, -50) };
    readonly Control m_panel = new()
    {
        Size = new(520, 380), Place = Places.Top, Offset = new(0, -90),
        Plate = new() { Top = Palette.SkyTop, Bottom = Palette.SkyMiddle, Corner = 34 },
        Children = { new Image { Picture = Picture.At("Art/Interface/Rays.svg"), Size = new(376), Tint = Color.White.WithAlpha(0.4f) } },
    };
    readonly Row m_tokens = new() { Plate = Looks.Bar with { Corner = 40 }, Padding = new(40, 16), Offset = new(s_step.X, -428) };
    readonly Label m_bottomText = new() { Look = Looks.OnBar with { Size = 34 }, LongestLine = 520 };
    readonly Control m_leaves = Confetti.Build();
    bool m_hasPrize;

    public ContestResult()
    {
        Anchors = Anchors.Fill;
        Touchable = false;
        m_step.Children.Add(m_laurel);
        m_step.Children.Add(m_place);
        var yourPlace = new LocalizedText(TB_STR_LEADERBOARD_YOUR_PLACE);
        m_step.Children.Add(new Label { Look = Looks.Text with { Size = 44 }, Offset = new(0, 72), Components = { yourPlace } });
        m_prize.Children.Add(m_topText);
        m_prize.Children.Add(m_panel);
        m_tokens.Children.Add(m_bottomText);
        var title = new Row
        {
            Plate = Looks.Gold.Plate with { Corner = 50 }, Padding = new(80, 12), Place = Places.Top, Offset = new(0, -40),
            Children = { new Label { Look = Looks.Title with { Size = 72 }, Components = { new LocalizedText(TB_STR_LEADERBOARD_HAS_FINISHED) } } },
        };
        // Later ones are drawn over earlier ones: the confetti falls behind the rest, and the
        // creature stands in front of its step.
        foreach (var part in (Control[])[m_leaves, title, m_step, m_glub, m_prize, m_tokens]) Children.Add(part);
    }

    /// <summary>The step rises, the creature lands on it, the places count up to the player's own, and the prize pops up.</summary>
    public Clip Show(LeaderboardManager.LeaderboardResultInfo result)
    {
        m_step.SetPlace(result.resultPlace);
        // False for a missing reward as well as for an empty one.
        m_hasPrize = result.reward is { IsEmpty: false };
        m_laurel.Visible = m_hasPrize;
        m_leaves.Active = false;
        ShowPrize(result.reward);
        ShowTokens(result.remainingTokens);
        var icon = GlubFactory.CreateUIGlub(MetagameInfo.Instance.PlayerGlubSelected, m_glub);
        // resultPlace counts from zero: 0 is shown as #1.
        var place = result.resultPlace + 1;
        // Read before the clip runs, because each moment of the fall sets the offset anew from
        // this resting place.
        var ground = m_glub.Offset;
        // The creature falls from 900 above and lands at 0.15 + 0.2 + 0.22 = 0.57, just when its
        // squash begins; at height 0.8 it is 1.2 wide. For place 4 the count runs from #34 down to
        // #4, and the 0.01 taken off before rounding up keeps a tiny remainder from showing #5 at
        // the end.
        return new Clip()
            .From(StepAt, new Curve(new(0, 0, 0, 6), new(0.24f, 1.06f), new(0.36f, 1)), height => m_step.LocalScale = new(1, height))
            .From(StepAt + 0.2f, new Curve(new(0, 900, 0, -1000), new(0.22f, 0, -6000, 0)), height => m_glub.Offset = ground + new Vector2(0, height))
            .From(StepAt + 0.42f, new Curve(new(0, 1), new(0.06f, 0.8f), new(0.14f, 1.08f), new(0.22f, 1)),
                height => m_glub.LocalScale = new(2 - height, height))
            // Slower and slower.
            .From(CountAt, new Curve(new(0, PlacesCounted, 0, -80), new(1.15f, 0)), behind => ShowPlace(place + (int)MathF.Ceiling(behind - 0.01f)))
            .From(CountAt + 1.15f, new Curve(new(0, 1), new(0.08f, 1.25f), new(0.2f, 1)), scale => m_place.LocalScale = new(scale))
            .Once(CountAt + 1.15f, () =>
            {
                PopupMotion.Sound(m_hasPrize ? "Reward" : "Pop");
                m_leaves.Active = m_hasPrize;
                icon?.PlayCelebration();
            })
            .From(PrizeAt, Storyboard.Pop(0.3f), scale => m_prize.LocalScale = new(scale))
            .From(PrizeAt + 0.15f, Storyboard.Pop(), scale => m_tokens.LocalScale = new(scale));
    }

    void ShowPlace(int place)
    {
        var text = $"#{place}";
        // The clip calls this more often than the rounded number changes; without this check each
        // call would tick.
        if (text == m_place.Text) return;
        m_place.Text = text;
        PopupMotion.Sound("Tick");
    }

    void ShowPrize(Reward? prize)
    {
        LocalizedText.Show(m_topText, m_hasPrize ? TB_STR_LEADERBOARD_YOUR_REWARD : TB_STR_LEADERBOARD_REWARD_TRY_BETTER);
        // The prize may be null here, so this branch never reads it and shows a fixed picture in a
        // taller panel.
        if (!m_hasPrize)
        {
            m_panel.Height = 440;
            m_panel.Children.Add(new Image { Picture = Picture.At("Art/Contest/Streak.svg"), Size = new(500) });
            return;
        }

        var (picture, chest) = (new Control { Size = new(300) }, new Control { Size = new(350) });
        var look = Looks.Text with { Size = 58, MostLines = 1, SmallestSize = 26 };
        var text = new Label { Look = look, Size = new(500, 80), Anchors = Places.Bottom, Offset = new(0, 50) };
        m_panel.Children.Add(picture);
        m_panel.Children.Add(chest);
        m_prize.Children.Add(text);
        var visual = new RewardCommonVisual { Picture = picture, GachaPicture = chest, ValueText = text, NamePart = 0.9f };
        m_prize.Components.Add(visual);
        visual.Init(prize!);
    }

    void ShowTokens(int left)
    {
        var converted = Localization.GetTranslation(TB_STR_LEADERBOARD_TOKENS_CONVERTED);
        // Leftover tokens are named with the coins they turn into; none left beside a prize gives
        // no text, and none left without a prize gives a message of its own.
        m_bottomText.Text = left > 0 ? string.Format(converted, TokenManager.ConvertTokensToCoins(left))
            : m_hasPrize ? ""
            : Localization.GetTranslation(TB_STR_LEADERBOARD_NO_REWARD_NO_TOKENS);
        // Without text the padded plate would stay behind as an empty bar.
        m_tokens.Active = m_bottomText.Text != "";
    }
}
