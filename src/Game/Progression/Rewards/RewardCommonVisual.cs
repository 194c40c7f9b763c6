/*
 * Fills a card with one thing out of a reward. Build makes the controls and hangs the component on
 * them; Init then clears the card, picks the first kind that the reward holds and hands it to the
 * method for that kind. These methods put a picture into Picture or GachaPicture and end in
 * ShowAmount for what is counted or ShowName for the rest, which set text, size and title. Init
 * can run again on the same card, as Clear takes away what the last run left.
 */
using System.Numerics;
using static KModules.Localization.Identifiers;

namespace Tumbloo;

/// <summary>Shows the first thing in a reward: a picture of it, and below that how much or which one it is.</summary>
public sealed class RewardCommonVisual : Component
{
    /// <summary>
    /// The look for numbers, taken once by the first Clear. Names are scaled from it and not from
    /// the label's present look, or they would shrink with each Init: at 0.52, size 100 would go to
    /// 52 and then to 27.
    /// </summary>
    TextStyle? m_numberLook;

    /// <summary>Pictures fill it.</summary>
    public required Control Picture { get; init; }

    /// <summary>Chests are shown larger than everything else.</summary>
    public required Control GachaPicture { get; init; }
    public required Label ValueText { get; init; }

    /// <summary>How large names are beside numbers, which are shorter.</summary>
    public float NamePart { get; init; } = 0.52f;

    /// <summary>Says which kind of thing it is, where there is room for that.</summary>
    public Label? Title { get; init; }

    /// <summary>Tell how precious a race is.</summary>
    public Control? StarsContainer { get; init; }

    /// <summary>Sparkle and shine around what can be taken.</summary>
    public IReadOnlyList<SceneObject> Fx { get; init; } = [];

    /// <summary>Whether what isn't counted is named.</summary>
    public bool ShowsNames { get; set; } = true;

    // Larger than signs: leaves and horns count for less.
    static Anchors GlubPlace => new(new(-0.16f, 0), new(1.16f, 1.24f));

    static MetagameInfo Meta => MetagameInfo.Instance;

    /// <summary>The picture above, the number at the lower edge.</summary>
    /// <param name="fx">Sparkles and shine that lie wherever the card wants them.</param>
    public static Control Build(Vector2 size, params IReadOnlyList<SceneObject> fx)
    {
        var picture = new Control { Size = new(0.47f * size.Y), Anchors = Places.Top, Offset = new(0, -0.4f * size.Y) };
        // The chest is also bound by the width: a card of 100 by 200 gives the smaller of 94 and
        // 156, so 94, while one of 300 by 200 gives 156.
        var chest = new Control { Size = new(Math.Min(0.94f * size.X, 0.78f * size.Y)), Anchors = Places.Top, Offset = new(0, -0.39f * size.Y) };
        var text = new Label
        {
            Look = Looks.Text with { Size = 0.21f * size.Y, MostLines = 1, SmallestSize = 14 },
            Size = new(0.86f * size.X, 0.25f * size.Y),
            Anchors = Places.Bottom,
            Offset = new(0, 0.18f * size.Y),
        };
        var stars = CardTemplates.RarityStars(0.12f * size.Y, top: 0);
        (stars.Place, stars.Offset) = (Places.Bottom, new(0, 0.23f * size.Y));
        // The effects are only remembered for EnableFx; they aren't made children here, so the
        // caller places them.
        var visual = new RewardCommonVisual { Picture = picture, GachaPicture = chest, ValueText = text, StarsContainer = stars, Fx = fx };
        return new()
        {
            Name = nameof(RewardCommonVisual),
            Size = size,
            Touchable = false,
            Components = { visual },
            Children = { chest, picture, stars, text },
        };
    }

    public void Init(Reward reward)
    {
        Clear();
        // The order is the priority: a reward with a race and 100 coins shows just the race. The
        // maps are read, not the pairs, so a loaded reward must have been validated. Trophies and
        // shardsForGlubGiven have no branch and leave the card blank when they come alone.
        if (reward.gachas is [var chest, ..]) InitGacha(chest);
        else if (reward.glubs is [var race, ..]) InitGlub(race);
        else if (reward.randomGlubsOfRarity is [var rarity, ..]) InitRandomRarity(rarity);
        else if (reward.shards.Count > 0) InitShards(reward.shards.First().Key, reward.shards.First().Value);
        else if (reward.currencies.Count > 0) InitCurrency(reward.currencies.First().Key, reward.currencies.First().Value);
        else if (reward.energy > 0) InitEnergy(reward.energy);
        else if (reward.artefactIds is [var artefact, ..]) InitArtefact(artefact);
        else if (reward.artefactShards.Count > 0) InitArtefactShards(reward.artefactShards.First().Key, reward.artefactShards.First().Value);
    }

    /// <summary>
    /// A colour set before the first Init is taken into m_numberLook and stays; one set later lasts
    /// on ValueText only until the next Init shows something.
    /// </summary>
    public void SetTextColor(Color color)
    {
        ValueText.Look = ValueText.Style with { Face = color };
        Title?.Look = Title.Style with { Face = color };
    }

    public void EnableFx(bool active)
    {
        foreach (var effect in Fx) effect.Active = active;
    }

    void InitGacha(string gachaId)
    {
        ShowPicture(GachaSettings.GetGachaVisuals(GachaSettings.GetGachaVisualId(gachaId))?.gachaIcon, GachaPicture);
        ShowName(GachaSettings.GetGachaTitleStringId(gachaId) is { } title ? Localization.GetTranslation(title) : "", TB_STR_REWARD_GACHA);
    }

    void InitGlub(GlubRaceID race)
    {
        SpawnGlub(race);
        SetStars(Meta.GlubsData.GetRarityStarsAmount(Meta.GlubsData.GetGlubRarity(race)));
        ShowName(Meta.GlubsData.GetTitle(race), TB_STR_REWARD_TYPE_GLUB);
    }

    /// <summary>Nobody knows yet which race it will be.</summary>
    void InitRandomRarity(GlubRarity rarity)
    {
        // A rarity without card settings gets white.
        var surprise = CardTemplates.Surprise(GlubCardVisual.GetSettings(rarity)?.midColor ?? Color.White);
        surprise.Anchors = GlubPlace;
        Picture.Children.Add(surprise);
        SetStars(Meta.GlubsData.GetRarityStarsAmount(rarity));
        ShowName("Glub", TB_STR_REWARD_RANDOM_GLUB);
    }

    void InitShards(GlubRaceID race, int amount)
    {
        // The same creature as for the race itself, but without stars, which Clear has switched
        // off.
        SpawnGlub(race);
        ShowAmount(8, amount, TB_STR_REWARD_TYPE_SHARDS);
    }

    void InitCurrency(CurrencyType currency, int value)
    {
        // Init has chosen this branch by then, so an amount of 0 or less leaves the card blank
        // even if the reward holds more.
        if (value <= 0) return;
        ShowPicture(Meta.CurrencyManager.GetCurrencySprite(currency), Picture);
        ShowAmount(Meta.CurrencyManager.GetTextIconIndex(currency), value, currency switch
        {
            CurrencyType.Soft => TB_STR_COINS,
            CurrencyType.Hard => TB_STR_GEMS,
            CurrencyType.LeaderboardToken => TB_STR_TOKEN_REWARD_TITLE,
            CurrencyType.MagicCurrency => TB_STR_MAGIC_CURRENCY,
            _ => "",
        });
    }

    void InitEnergy(int value)
    {
        ShowPicture(Icons.Energy, Picture);
        ShowAmount(4, value, TB_STR_GACHA_REWARDS_ENERGY);
    }

    void InitArtefact(string artefactId)
    {
        ShowArtefact(artefactId, hideNotifications: true);
        // Null for an artefact without config data; the name is then left blank.
        var title = ArtefactManager.Instance.GetArtefactConfigData(artefactId)?.nameStringId;
        ShowName(title == null ? "" : Localization.GetTranslation(title), TB_STR_REWARD_TYPE_ARTEFACT);
    }

    void InitArtefactShards(string artefactId, int value)
    {
        ShowArtefact(artefactId, hideNotifications: false);
        ShowAmount(15, value, TB_STR_REWARD_TYPE_ARTEFACT_SHARDS);
    }

    void ShowArtefact(string artefactId, bool hideNotifications)
    {
        var card = ArtefactTemplates.Card(Picture.Area.Size.X * 1.1f);
        Picture.Children.Add(card);
        // No lock: the card promises something, so everybody knows that the player doesn't have it yet.
        card.Get<ArtefactVisual>().Init(artefactId, new() { hideLock = true, hideNotifications = hideNotifications, glubLevel = -1 });
    }

    void Clear()
    {
        m_numberLook ??= ValueText.Style;
        foreach (var place in new[] { Picture, GachaPicture })
        {
            // Goes over a copy, since destroying a child can change the list.
            foreach (var old in place.Children.ToArray()) old.Destroy();
        }

        StarsContainer?.Active = false;
        ValueText.Text = "";
        Title?.Text = "";
    }

    void SpawnGlub(GlubRaceID race)
    {
        // GlubPlace reaches over the edges of the picture: at 100 by 100 it is 132 wide, from -16
        // to 116, and 124 high.
        var place = new Control { Anchors = GlubPlace };
        Picture.Children.Add(place);
        GlubFactory.CreateUIGlub(race, place);
    }

    void SetStars(int amount)
    {
        if (StarsContainer == null) return;
        StarsContainer.Active = true;
        // With 3 of 5, the children 0 to 2 are on. An amount above the number of children turns
        // all of them on.
        for (var i = 0; i < StarsContainer.Children.Count; i++) StarsContainer.Children[i].Active = i < amount;
    }

    static void ShowPicture(Picture? picture, Control place) => place.Children.Add(new Image { Picture = picture, Anchors = Anchors.Fill });

    void ShowAmount(int sign, int amount, string titleId)
    {
        // Undoes the smaller size that a name may have left behind.
        ValueText.Look = m_numberLook;
        ValueText.Text = $"<sprite={sign}> {CountingNumber.Format(amount)}";
        SetTitle(titleId);
    }

    void ShowName(string name, string titleId)
    {
        // Needs Clear to have run, as m_numberLook is null before.
        ValueText.Look = m_numberLook! with { Size = m_numberLook.Size * NamePart };
        // ShowsNames blanks only the name; the title is still set.
        ValueText.Text = ShowsNames ? name : "";
        SetTitle(titleId);
    }

    /// <summary>
    /// The translated kind goes into a translated pattern, so each language can place the colon its
    /// own way.
    /// </summary>
    void SetTitle(string titleId)
    {
        if (Title == null || titleId == "") return;
        Title.Text = string.Format(Localization.GetTranslation(TB_STR_COLON_STRING), Localization.GetTranslation(titleId));
    }
}
