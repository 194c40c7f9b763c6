/*
 * Builds the card for a single reward and lets it turn from back to front. The constructor lays
 * out burst, back and front, then Init picks one Init method by what the reward holds, and that
 * method fills the shared title, panel and ribbon. Rewards of shards also get a bar below the
 * ribbon, so the layout is chosen before Init runs. Turned decides which side is visible and feeds
 * LocalMatrix, which squeezes and leans the whole card.
 */
using System.Numerics;
using static KModules.Localization.Identifiers;

namespace Tumbloo;

/// <summary>One thing alone on a large card, which turns over and comes alive.</summary>
sealed partial class GachaRewardItemVisual : Control
{
    const float PanelWidth = 552;

    readonly CardBack m_back = new() { Anchors = Anchors.Fill };
    readonly Control m_front = new() { Anchors = Anchors.Fill, Plate = Looks.Card with { Corner = 60 } };
    readonly TreasureBurst m_stars = new();
    readonly Control m_panel;
    readonly Control m_ribbon;
    readonly Label m_title = new() { Look = Looks.Title with { Size = 76, MostLines = 1, SmallestSize = 36 }, Size = new(PanelWidth, 96) };
    readonly Label m_ribbonText;
    readonly RewardColors m_colors;
    readonly bool m_isIndividual;

    /// <param name="isIndividual">Shown alone, not as one of several.</param>
    public GachaRewardItemVisual(Reward reward, bool isIndividual, RewardColors sky)
    {
        (m_isIndividual, m_colors) = (isIndividual, RewardColors.Of(reward));
        Size = new(600, 800);
        Touchable = false;
        m_back.Colors = sky;
        // A bar takes room at the foot of the front, so the panel shrinks from 500 to 424, the
        // title moves up by 98 and the ribbon by 88. This test has to agree with the Init methods
        // that call AddBar.
        var hasBar = reward.shards.Count > 0 || reward.artefactShards.Count > 0;
        m_panel = new()
        {
            Size = new(PanelWidth, hasBar ? 424 : 500),
            Place = Places.Top,
            Offset = new(0, -24),
            Plate = new() { Top = m_colors.Pale, Middle = m_colors.Body, Bottom = m_colors.Body, Corner = 44 },
            Children = { new Image { Picture = Picture.At("Art/Interface/Rays.svg"), Size = new(hasBar ? 420 : 496), Tint = Color.White.WithAlpha(0.45f) } },
        };
        m_ribbonText = new()
        {
            Look = Looks.Text with { Size = 46, MostLines = 2, SmallestSize = 20, Outline = Color.Blend(m_colors.Dark, Color.Black, 0.45f) },
            Size = new(480, 84),
        };
        // The ribbon starts empty; the Init method that is chosen writes m_ribbonText.
        m_ribbon = new()
        {
            Size = new(524, 92),
            Anchors = Places.Top,
            Offset = new(0, hasBar ? -612 : -700),
            Plate = new() { Top = Color.Blend(m_colors.Body, Color.White, 0.15f), Bottom = m_colors.Body, Lip = m_colors.Dark, LipHeight = 8, Corner = 34 },
            Children = { m_ribbonText },
        };
        (m_title.Anchors, m_title.Offset) = (Places.Top, new(0, hasBar ? -506 : -604));
        foreach (var part in (Control[])[m_panel, m_title, m_ribbon]) m_front.Children.Add(part);
        // The burst goes in before both sides, so that it lies behind the card.
        Children.Add(m_stars);
        Children.Add(m_back);
        Children.Add(m_front);
        // Needs the finished panel, title and ribbon, since the Init methods write into them and
        // add children to m_panel and m_front.
        Init(reward);
        // The field is 0 already, but only the setter hides the front.
        Turned = 0;
    }

    /// <summary>From its back (0) to its front (1).</summary>
    public float Turned
    {
        get;
        set
        {
            // The sides change places at 0.5, where LocalMatrix makes the card narrowest, so the
            // swap isn't noticed.
            field = value;
            (m_back.Visible, m_front.Visible) = (value < 0.5f, value >= 0.5f);
            // LocalMatrix depends on Turned, so a world matrix worked out earlier no longer holds.
            ForgetWorldMatrix();
        }
    }

    /// <summary>A card that turns is narrow, and leans as if one side were nearer.</summary>
    public override Matrix3x2 LocalMatrix
    {
        get
        {
            // Half a turn in all. At 0 the width is 1 and the lean 0; at 0.25 they are about 0.71
            // and -0.12; at 0.5 the width stops at 0.02 and the lean is -0.17. At 1 the cosine is
            // -1, and its absolute value keeps the front from being mirrored. The lower limit of
            // 0.02 keeps the matrix from collapsing to zero width.
            var (sin, cos) = MathF.SinCos(Turned * MathF.PI);
            return new Matrix3x2(Math.Max(0.02f, Math.Abs(cos)), -0.17f * sin, 0, 1, 0, 0) * base.LocalMatrix;
        }
    }

    static MetagameInfo Meta => MetagameInfo.Instance;

    /// <summary>
    /// The first match wins, in the same order as RewardColors.Of, so that colours and content
    /// belong to the same thing. A reward of several kinds shows just the first of them.
    /// </summary>
    void Init(Reward reward)
    {
        if (reward.shards.Count > 0) InitShard(reward.shards.First().Key, reward.shards.First().Value);
        else if (reward.glubs is [var race, ..]) InitGlub(race);
        else if (reward.artefactIds is [var artefact, ..]) InitArtefact(artefact);
        else if (reward.artefactShards.Count > 0) InitArtefactShard(reward.artefactShards.First().Key, reward.artefactShards.First().Value);
        else InitItem(reward);
    }

    void InitItem(Reward reward)
    {
        // With nothing else in the reward, energy is what remains, and it is shown whatever its
        // amount.
        if (reward.currencies.Count == 0)
        {
            ShowItem(Icons.Energy, TB_STR_GACHA_REWARDS_ENERGY, 4, reward.energy);
            return;
        }

        // Shows one currency even if the reward holds several. A currency without a case gets a
        // null title, and ShowItem then leaves the title as it is.
        var (currency, amount) = reward.currencies.First();
        var title = currency switch
        {
            CurrencyType.Soft => TB_STR_GACHA_REWARDS_SOFT,
            CurrencyType.Hard => TB_STR_GACHA_REWARDS_HARD,
            CurrencyType.LeaderboardToken => TB_STR_TOKEN_REWARD_TITLE,
            CurrencyType.MagicCurrency => TB_STR_MAGIC_CURRENCY,
            _ => null,
        };
        ShowItem(Meta.CurrencyManager.GetCurrencySprite(currency), title, Meta.CurrencyManager.GetTextIconIndex(currency), amount);
    }

    void ShowItem(Picture? picture, string? title, int sign, int amount)
    {
        if (title != null) LocalizedText.Show(m_title, title);
        // The heap draws between 1 and 10 pictures, while the ribbon is given the full amount.
        m_panel.Children.Add(new RewardHeap(picture, amount));
        CountOnRibbon(sign, amount);
    }

    void InitShard(GlubRaceID race, int count)
    {
        m_title.Text = Meta.GlubsData.GetTitle(race);
        SpawnGlub(race, new() { Size = new(430), Place = Places.Bottom, Offset = new(0, 4) });
        ShowAmount(8, count);
        var bar = AddBar(Icons.GlubShard);
        // What became coins was never held.
        var start = Math.Max(0, ShardManager.GetGlubShards(race) - count);
        // The start is worked out once, from a stock that is taken to include the win: 30 held
        // after winning 12 starts at 18, and 5 held after 8 starts at 0. The callback then changes
        // only the added part.
        FillBar(bar, added => bar.Init(race, added, start), count, isReady: Meta.PlayerProgress.HasShardsForUpgrade(race));
    }

    void InitGlub(GlubRaceID race)
    {
        m_title.Text = Meta.GlubsData.GetTitle(race);
        // Text from LevelInstead goes before the race's description, which is used only when that
        // is null.
        m_ribbonText.Text = GachaShowing.LevelInstead(race) ?? Meta.GlubsData.GetShortDescription(race);
        // Larger than its panel: it looks out over the card.
        var icon = SpawnGlub(race, new() { Size = new(600), Place = Places.Bottom, Offset = new(0, 30) });
        // Anchored to the panel's lower edge by their own centre, the stars lie half in the panel
        // and half below it.
        var stars = CardTemplates.RarityStars(76, top: 0);
        (stars.Anchors, stars.Pivot, stars.Offset) = (Places.Bottom, Places.Center, Vector2.Zero);
        m_panel.Children.Add(stars);
        // SpawnGlub may give no icon; the stars then stay as the template made them.
        if (icon != null) WakeUp(icon, stars, Meta.GlubsData.GetRarityStarsAmount(Meta.GlubsData.GetGlubRarity(race)));
    }

    void InitArtefact(string id)
    {
        ShowArtefact(id, 400);
        m_ribbonText.Text = ArtefactStringsHelper.GetDescriptionString(id);
    }

    void InitArtefactShard(string id, int count)
    {
        ShowArtefact(id, 330);
        ShowAmount(15, count);
        // Reckoned as in InitShard: the shards held now, less those just won, and never below 0.
        var start = Math.Max(0, ArtefactShardManager.GetShards(id) - count);
        AddBar(Icons.ArtefactShard).Init(id, count, start);
        MarkUpgrade(Shown, ArtefactManager.Instance.GetArtefactAvailableUpgradesCount(id) > 0);
    }

    void ShowArtefact(string id, float size)
    {
        // Shared by whole artefacts and their shards; only the size of the card differs, as a bar
        // leaves a lower panel.
        m_title.Text = Localization.GetTranslation(ArtefactManager.Instance.GetArtefactData(id).nameId);
        var card = ArtefactTemplates.Card(size);
        card.Get<ArtefactVisual>().Init(id, new() { glubLevel = -1, hideNotifications = true });
        m_panel.Children.Add(card);
        JumpOut(card);
    }

    GlubIcon? SpawnGlub(GlubRaceID race, Control place)
    {
        // The place joins the panel before the glub is made in it. The result can be null, which
        // InitGlub checks.
        m_panel.Children.Add(place);
        return GlubFactory.CreateUIGlub(race, place);
    }

    GlubShardsBar AddBar(Picture? sign)
    {
        // Hangs on the front and not on the panel, 110 below the ribbon's offset of -612. That is
        // the ribbon's place only when hasBar was true.
        var bar = ProgressTemplates.GlubShardsBar(500, sign, alwaysShowsAmount: true);
        (bar.Anchors, bar.Offset) = (Places.Top, new(0, -722));
        m_front.Children.Add(bar);
        return bar.Get<GlubShardsBar>();
    }

    void ShowAmount(int sign, int amount) =>
        m_ribbonText.Text = $"+ <sprite={sign}> {CountingNumber.Format(amount)}";
}
