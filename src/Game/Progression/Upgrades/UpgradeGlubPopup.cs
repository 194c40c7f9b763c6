/*
 * Celebrates a race's new level in a popup. Build creates the controls and the whole show as one
 * clip; Setup then fills in the gains of that level, creates the creature and chooses the title.
 * The clip is made before the creature exists, so its steps look up m_hero only when they run.
 * Cards stay hidden unless Setup has something for them. Closing raises an event for the rest of
 * the game.
 */
using static KModules.Localization.Identifiers;
using static KModules.Localization.Localization;

namespace Tumbloo;

/// <summary>Lets a race that has risen leap for joy, then shows what it gained, each gain on a card of its own.</summary>
public sealed class UpgradeGlubPopup : SimplePopup, IPopup
{
    const int MostWideCards = 3;

    // When it leaps, full of coins, and when it makes room for the gains.
    const float LeapAt = 0.95f;
    const float GainsAt = 2.1f;
    const float HeroSize = 900;
    const float SmallHero = 0.33f;

    /// <summary>
    /// Null until Setup has run, and afterwards too if no creature could be made; each use allows
    /// for that.
    /// </summary>
    GlubIcon? m_hero;

    public static string Path => "Popups/UpgradeGlubPopup";

    public required Control HeroPlace { get; init; }
    public required Label LevelText { get; init; }
    public required Label PopupTitle { get; init; }
    public required UpgradeCard PowerUnlockCard { get; init; }
    public required UpgradeCard SpellUnlockCard { get; init; }
    public required UpgradeCard MasteryUnlockCard { get; init; }
    public required UpgradeCard ArtefactSlotUnlockCard { get; init; }

    /// <summary>
    /// The order is that of the cards in the row, and also that in which they pop up.
    /// </summary>
    public UpgradeCard[] Cards => [PowerUnlockCard, SpellUnlockCard, MasteryUnlockCard, ArtefactSlotUnlockCard];

    public static Control Build()
    {
        var ok = PopupCard.Ok();
        var cards = new Row { Spacing = 28 };
        // Low enough for the creature behind it.
        var card = new PopupCard { Children = { cards, ok }, Offset = new(0, -125), Spacing = 28 };
        var hero = new Control { Size = new(HeroSize) };
        var level = new Label { Look = Looks.Title with { Size = 170 }, Offset = new(0, -400) };
        var popup = new UpgradeGlubPopup
        {
            Area = card,
            OkButton = ok,
            HeroPlace = hero,
            LevelText = level,
            PopupTitle = card.Title,
            PowerUnlockCard = new(Palette.Orange),
            SpellUnlockCard = new(Palette.Blue),
            MasteryUnlockCard = new(null),
            ArtefactSlotUnlockCard = new(Palette.Violet),
        };
        // All cards go into the row; those that Setup doesn't show stay inactive.
        foreach (var gain in popup.Cards) cards.Children.Add(gain);
        var veil = PopupMotion.OnVeil(popup);
        var sky = new FestiveSky { Children = { hero, level } };
        veil.Children.Add(sky);
        veil.Components.Add(new SkippedByPress { Player = popup.Animation!, Clip = PopupMotion.Show });
        popup.Animation!.Clips[PopupMotion.Show] = popup.Celebrate(veil, sky);
        return veil;
    }

    /// <param name="upgrades">The level that the race reached.</param>
    /// <param name="previousUpgrades">The one before it, if any.</param>
    public void Setup(LevelUpgradeEntry upgrades, LevelUpgradeEntry? previousUpgrades, GlubRaceID race)
    {
        // Without battle settings, or with a power of 0 or less, the card stays hidden.
        if (upgrades.battleSettings is { power: > 0 and var power })
            PowerUnlockCard.Show(Icons.Power, $"+{power}", GetTranslation(TB_STR_GLUB_UPGRADED_POWER_DESCRIPTION));

        // There is one card for this, so the first upgrade that isn't a slot is shown and further
        // ones are passed over.
        foreach (var id in upgrades.upgradesIds.Where(id => !Upgrade.IsSlotUnlock(id)).Take(1))
        {
            SpellUnlockCard.Show(UpgradesDatabase.GetIcon(id), UpgradesDatabase.GetTitle(id), UpgradesDatabase.GetDescription(id));
            SpellUnlockCard.Paint(UpgradesDatabase.GetColor(id));
        }

        // Needs a level to compare with: for the first one there is none, and the card stays
        // hidden.
        if (previousUpgrades != null && upgrades.maxMasteryLevel > previousUpgrades.maxMasteryLevel)
            MasteryUnlockCard.Show(MasteryBadges.GetSprite(upgrades.maxMasteryLevel, bigBadge: true),
                MasteryBadges.GetMasteryName(upgrades.maxMasteryLevel), GetTranslation(TB_STR_GLUB_UPGRADED_MASTERY_DESCRIPTION));

        foreach (var id in upgrades.upgradesIds.Where(Upgrade.IsSlotUnlock).Take(1))
            ArtefactSlotUnlockCard.Show(UpgradesDatabase.GetIcon(id), UpgradesDatabase.GetTitle(id), UpgradesDatabase.GetDescription(id));

        // Counted after the cards were shown or left hidden. Three cards take 3 * 400 + 2 * 28 =
        // 1256, four narrower ones 4 * 320 + 3 * 28 = 1364.
        var width = Cards.Count(card => card.Active) > MostWideCards ? 320 : 400;
        foreach (var card in Cards) card.SetWidth(width);
        // Levels count from 0 in the data and from 1 for the player.
        LevelText.Text = $"{GetTranslation(TB_STR_GLUB_LEVEL)} {upgrades.level + 1}";
        m_hero = GlubFactory.CreateUIGlub(race, HeroPlace);
        m_hero?.JumpPart = 0.25f;
        // A single gain of power or skill gets a title of its own. With both or neither the title
        // is the level, so LevelText must be filled before this.
        PopupTitle.Text = (PowerUnlockCard.Active, SpellUnlockCard.Active) switch
        {
            (true, false) => GetTranslation(TB_STR_GLUB_UPGRADED_TITLE_POWER),
            (false, true) => GetTranslation(TB_STR_GLUB_UPGRADED_TITLE_SKILL),
            _ => LevelText.Text,
        };
    }

    Clip Celebrate(Control veil, FestiveSky sky)
    {
        // Times are in seconds from the start. The creature waits small at 0.42 of its size,
        // starts its unlock animation at 0.35, grows past full size to 1.06 at 1.17 and settles at
        // 1.31. From 2.1 to 2.35 it shrinks to 0.33 and rises to 356, which frees the middle for
        // the card.
        var clip = new Clip()
            .From(0, Curve.Smooth(0, 1, 0.16f), shown => veil.Shade = Color.White.WithAlpha(shown))
            .Once(0.05f, () =>
            {
                PopupMotion.Sound("PopupOpen");
                var purse = veil.WorldArea.At(new(0.78f, 0.96f));
                FlyingSigns.Show(MetagameInfo.Instance.CurrencyManager.GetCurrencySprite(CurrencyType.Soft), purse, HeroPlace);
                m_hero?.LookAt(new(0.6f, 0.8f), 0.5f);
            })
            .Once(LeapAt - 0.6f, () => m_hero?.PlayUnlock())
            .From(LeapAt, Curve.Smooth(0.25f, 1, 0.2f), light => sky.Rays.Shade = Color.White.WithAlpha(light))
            .From(0,
                new Curve(new(0, 0.42f), new(LeapAt, 0.42f), new(LeapAt + 0.22f, 1.06f), new(LeapAt + 0.36f, 1),
                    new(GainsAt, 1), new(GainsAt + 0.25f, SmallHero)),
                scale => HeroPlace.LocalScale = new(scale))
            .From(0, new Curve(new(0, 0), new(LeapAt, 0), new(LeapAt + 0.2f, 70), new(GainsAt, 70), new(GainsAt + 0.25f, 356)),
                height => HeroPlace.Offset = new(0, height))
            .Once(LeapAt, () =>
            {
                sky.Stars.Active = true;
                PopupMotion.Sound("Reward");
            })
            .From(LeapAt + 0.15f, Storyboard.Pop(), scale => LevelText.LocalScale = new(scale))
            .From(GainsAt, Curve.Smooth(1, 0, 0.12f), shown => LevelText.Shade = Color.White.WithAlpha(shown))
            .From(GainsAt + 0.1f, Storyboard.Pop(), scale => Area.LocalScale = new(scale))
            .Once(GainsAt + 0.35f, OnShowFinished)
            // Also for players who skip it.
            .AtEnd<object>(_ =>
            {
                // Played to its end, the clip has already called this at 2.45; after a skip this
                // call makes sure of it.
                OnShowFinished();
                m_hero?.StayAwake();
            });
        foreach (var (i, card) in Cards.Index())
        {
            // Cards follow each other by 0.12: 2.4, 2.52, 2.64 and 2.76. Hidden ones keep their
            // turn, so power and a slot alone appear at 2.4 and 2.76.
            clip.From(GainsAt + 0.3f + 0.12f * i, Storyboard.Pop(), scale => card.LocalScale = new(scale));
        }

        return clip;
    }

    protected override void CloseRequested()
    {
        // Raised before the popup closes, so listeners hear of it while it is still open.
        EventManager.Instance.Raise(new GlubUpgradePopupClosed());
        Close();
    }
}
