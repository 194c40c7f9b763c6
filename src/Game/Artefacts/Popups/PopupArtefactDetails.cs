/*
 * Shows one artefact, sells its next level and starts putting it into a race's slots or taking it
 * out. Build makes the controls and wires the buttons; Init has to follow Popup.Open, because
 * everything else reads the id and race it stores. UpdateVisuals redraws from the managers after
 * Init, a debug change and a finished upgrade. OnUpgrade pays, counts the shards down and then
 * opens PopupArtefactUpgraded; m_isCounting holds off upgrading, installing and close requests
 * meanwhile. The slot change itself is left to PopupGlubArtefacts, which is called once this popup
 * closes.
 */
using System.Numerics;
using Tumbloo.Tutorial;
using static KModules.Localization.Identifiers;

namespace Tumbloo;

/// <summary>One artefact: what it does, its next level, and, for a race, the way into or out of its slots.</summary>
public sealed class PopupArtefactDetails : SimplePopup, IPopup
{
    const float TextWidth = 740;
    /// <summary>
    /// The upgrade button's 360, the row's spacing of 40 and these 340 add up to TextWidth, so
    /// changing one means changing the others.
    /// </summary>
    const float InstallWidth = 340;
    const double CountSeconds = 0.4;

    readonly ArtefactManager m_artefacts = ArtefactManager.Instance;
    string m_artefactId = "";
    /// <summary>
    /// While this is Undefined, CanInstall and IsInstalled are false and the artefact counts as
    /// fitting.
    /// </summary>
    GlubRaceID m_glubRaceId = GlubRaceID.Undefined;
    /// <summary>
    /// Null for the catalogue; OnInstallPressed does nothing then.
    /// </summary>
    PopupGlubArtefacts? m_popupGlubArtefacts;
    /// <summary>
    /// Kept so that OnUpgrade can ignore presses as long as the result is still on screen.
    /// </summary>
    PopupArtefactUpgraded? m_upgradeResultPopup;
    /// <summary>
    /// True from the purchase until the countdown ends, just before the result popup opens.
    /// </summary>
    bool m_isCounting;
    /// <summary>
    /// Hidden by Init and shown again by Destroyed; null if the scenes have no such control, and
    /// then both steps are skipped.
    /// </summary>
    Control? m_otherCounters;

    public static string Path => "Popups/PopupArtefactDetails";

    public required Label TitleText { get; init; }
    public required Label DescriptionText { get; init; }
    public required Label StatsText { get; init; }

    /// <summary>In place of a button, says how to get the artefact or a slot for it.</summary>
    public required Label LockedText { get; init; }
    public required Button UpgradeButton { get; init; }
    public required Label PriceMagicCurrencyText { get; init; }

    /// <summary>A mark on the button while shards are missing.</summary>
    public required Control UpgradeLocked { get; init; }
    public required TextButton InstallButton { get; init; }
    public required ArtefactVisual ArtefactVisual { get; init; }

    /// <summary>Behind the artefact, in the colours of the race's rarity; in the catalogue, of its own.</summary>
    public required Control RarityPlate { get; init; }

    /// <summary>
    /// Returns the veil with the popup on it. No artefact is known yet, so texts and states that
    /// depend on one wait for Init.
    /// </summary>
    public static Control Build()
    {
        var artefact = ArtefactTemplates.Card(430, withShards: true);
        artefact.Offset = new(0, 20);
        var plate = ArtefactTemplates.RarityPlate(new(600, 660));
        plate.Children.Add(artefact);

        var description = new Label { Look = Looks.OnCard with { Size = 40 }, Size = new(TextWidth, 130) };
        var stats = new Label { Look = Looks.OnCard with { Size = 50 }, Size = new(TextWidth - 50, 212) };
        var statsPlate = new Control { Size = new(TextWidth, 240), Plate = Plate.Flat(Color.White, 44), Children = { stats } };
        var price = new Label { Look = Looks.Text with { Size = 42 }, Size = new(330, 120) };
        var noShards = CardTemplates.LockedCorner();
        var upgrade = new Button { Name = "UpgradeArtefact", Size = new(360, 140), Children = { price, noShards } };
        var install = new TextButton { Name = "InstallArtefact", Look = Looks.Blue, Size = new(InstallWidth, 140) };
        var locked = new Label { Look = Looks.NoteOnCard with { Size = 32 } };
        var buttons = new Row { Height = 150, Spacing = 40, Children = { upgrade, install, locked } };
        var card = new PopupCard
        {
            Padding = new(40, 40, 40, 0),
            Spacing = 0,
            Children =
            {
                new Row
                {
                    Spacing = 50,
                    Children = { plate, new Column { Width = TextWidth, Spacing = 36, Children = { description, statsPlate, buttons } } },
                },
            },
        };
        var popup = new PopupArtefactDetails
        {
            Area = card,
            CloseButton = card.AddCloseButton(),
            TitleText = card.Title,
            DescriptionText = description,
            StatsText = stats,
            LockedText = locked,
            UpgradeButton = upgrade,
            PriceMagicCurrencyText = price,
            UpgradeLocked = noShards,
            InstallButton = install,
            ArtefactVisual = artefact.Get<ArtefactVisual>(),
            RarityPlate = plate,
        };
        var trials = DebugElement.Buttons(("-10", popup.OnDebugDecShards), ("+10", popup.OnDebugIncShards));
        (trials.Place, trials.Offset) = (Places.UpperLeft, new(12, -12));
        plate.Children.Add(trials);
        upgrade.Clicked += popup.OnUpgrade;
        // The number is worked out when the refusal asks for it, not here, where m_artefactId is
        // still empty.
        upgrade.Components.Add(new Refusal(() => Refusal.Missing($"<sprite=15> {popup.MissingShards}")));
        install.Clicked += popup.OnInstallPressed;
        var veil = PopupMotion.OnVeil(popup);
        var money = ProgressTemplates.CurrencyPlate(CurrencyType.MagicCurrency);
        (money.Place, money.Offset) = (Places.UpperRight, new(-60, -30));
        veil.Children.Add(money);
        return veil;
    }

    /// <param name="race">Undefined for an artefact of the catalogue.</param>
    /// <param name="popupGlubArtefacts">Puts it into the race's slots and takes it out.</param>
    public void Init(string artefactId, GlubRaceID race = GlubRaceID.Undefined, PopupGlubArtefacts? popupGlubArtefacts = null)
    {
        (m_artefactId, m_glubRaceId, m_popupGlubArtefacts) = (artefactId, race, popupGlubArtefacts);
        // Here only magic counts, and in the same place.
        m_otherCounters = Game.Scenes.Find("Counters") as Control;
        m_otherCounters?.Visible = false;
        var artefact = m_artefacts.GetArtefactData(m_artefactId);
        // Without settings for the tribe the title is the bare name; with icon 7 it would start
        // with "<sprite=7> ".
        var sign = ArtefactVisualSettings.GetTribeSettings(artefact.tribe) is { } tribe ? $"<sprite={tribe.fontIconId}> " : "";
        TitleText.Text = sign + Localization.GetTranslation(artefact.nameId);
        DescriptionText.Text = ArtefactStringsHelper.GetDescriptionString(m_artefactId);
        ArtefactTemplates.SetRarity(
            RarityPlate, race == GlubRaceID.Undefined ? artefact.rarity : $"{MetagameInfo.Instance.GlubsData.GetGlubRarity(race)}");
        UpdateVisuals();
        // CanInstall is false without a race, so the catalogue doesn't start this tutorial.
        if (!CanInstall || !ArtefactTutorialController.NeedShowArtefactPopup()) return;
        // If no tutorial popup comes back, no closing action is added, but the start is reported
        // all the same.
        Popup.Open<TutorialPopup>(() => ArtefactTutorialPopups.PutIn(m_artefactId))?.AddCloseOrOkClickedAction(ArtefactTutorialController.OnArtefactPopupShown);
        ArtefactTutorialController.OnArtefactPopupStarted();
    }

    public void OnUpgrade()
    {
        // A quick second press doesn't buy another level.
        if (m_isCounting || m_upgradeResultPopup is { Exists: true }) return;
        // Read before the upgrade, because the countdown and the result popup both start from the
        // old level. They rely on artefact.level still being that one after UpgradeArtefact.
        var artefact = m_artefacts.GetArtefactData(m_artefactId);
        if (artefact.level >= artefact.maxLevel)
        {
            Game.Log.Error("max lvl");
            return;
        }

        // The cost is asked for by the level to be reached: at level 2 that is the cost of level
        // 3. The shard count is kept as the countdown's starting point.
        var (cost, shards) = (m_artefacts.GetUpgradeCost(m_artefactId, artefact.level + 1), ArtefactShardManager.GetShards(m_artefactId));
        if (shards < cost.shards)
        {
            Game.Log.Error("not enough shards");
            return;
        }

        var money = MetagameInfo.Instance.CurrencyManager;
        // Paying comes after the other checks, so a return up to here has cost the player nothing.
        // Only a successful payment goes on to UpgradeArtefact.
        if (!money.TryToSpend(CurrencyType.MagicCurrency, cost.magicCurrency, AnalyticsKeys.SpendReasons.UpgradeArtefact, AnalyticsKeys.SpendTypes.Free))
            return;
        m_artefacts.UpgradeArtefact(m_artefactId, cost.shards);
        m_isCounting = true;
        PopupMotion.Sound("CountUp");
        // With 50 shards and a cost of 20, the bar shows 50 at the start, 50 - 10 = 40 halfway and
        // 30 at the end. The cast drops fractions, so only whole shards are shown.
        Tween.Run(this, CountSeconds, Ease.Linear, part => ShowShards(artefact, cost.shards, shards - (int)(part * cost.shards)), () =>
        {
            // From here on the result popup, as long as it exists, keeps OnUpgrade from running
            // again.
            m_isCounting = false;
            m_upgradeResultPopup = Popup.Open<PopupArtefactUpgraded>();
            m_upgradeResultPopup.Init(m_artefactId, artefact.level + 1);
            // Stats, price and buttons now follow the new level; if it was the last one, the
            // upgrade button goes.
            UpdateVisuals();
        });
    }

    /// <summary>On the way to the level that was just bought.</summary>
    void ShowShards(ArtefactData before, int required, int shards)
    {
        // A card without a bar shows no countdown, but the wait and the result popup stay the
        // same.
        if (ArtefactVisual.ShardsBar is not { } bar) return;
        // The card knows already that this was the last one.
        ArtefactVisual.MaxLevelText?.Active = false;
        bar.Object.Active = true;
        // The old level goes with the old requirement, so the bar empties against the cost that
        // was just paid.
        bar.SetVisuals(new()
        {
            currentLevel = before.level, maxLevel = before.maxLevel, shardsHave = shards, requiredForUpgrade = required, overrideStartAmount = -1,
        });
    }

    public void OnDebugIncShards() => AddDebugShards(10);

    public void OnDebugDecShards() => AddDebugShards(-10);

    /// <summary>Happens when this popup is gone, before the player's eyes.</summary>
    public void OnInstallPressed()
    {
        // Checking IsClosing keeps a second press from adding the action twice, which would change
        // the slots twice.
        if (IsClosing || m_isCounting || m_popupGlubArtefacts is not { } owner) return;
        // The action has to be added before the close below, which is what sets it off.
        // IsInstalled is read when the action runs, not at the press.
        AddCloseOrOkClickedAction(() =>
        {
            if (IsInstalled) owner.UnequipArtefact(m_artefactId);
            else owner.OnInstallPressed(m_artefactId);
        });
        CloseOrOkClicked();
    }

    /// <summary>Not before the new level was celebrated.</summary>
    protected override void CloseRequested()
    {
        // A request during the countdown is dropped, not put off; the player has to ask again.
        if (!m_isCounting) Close();
    }

    protected override void Destroyed() => m_otherCounters?.Visible = true;

    /// <summary>
    /// With 14 shards and a next level that costs 20 this gives 6; it is zero or negative once
    /// there are enough.
    /// </summary>
    int MissingShards =>
        m_artefacts.GetUpgradeCost(m_artefactId, m_artefacts.GetArtefactLevel(m_artefactId) + 1).shards - ArtefactShardManager.GetShards(m_artefactId);

    /// <summary>
    /// Slot 0 is a real slot, so only a negative id means that the race doesn't carry the artefact.
    /// </summary>
    bool IsInstalled => m_glubRaceId != GlubRaceID.Undefined && m_artefacts.ArtefactInstallSlotId(m_glubRaceId, m_artefactId) >= 0;

    bool CanInstall => m_glubRaceId != GlubRaceID.Undefined && m_artefacts.CanInstallArtefactToGlub(m_artefactId, m_glubRaceId);

    void UpdateVisuals()
    {
        var artefact = m_artefacts.GetArtefactData(m_artefactId);
        // Levels count from 0 and are compared directly with maxLevel, so maxLevel is itself the
        // last level that can be reached.
        var (isUnlocked, isAtMax) = (m_artefacts.IsArtefactUnlocked(m_artefactId), artefact.level == artefact.maxLevel);
        var hasRace = m_glubRaceId != GlubRaceID.Undefined;
        var fits = !hasRace || m_artefacts.ArtefactMatchesGlubType(m_artefactId, m_glubRaceId);
        ArtefactVisual.Init(m_artefactId, new()
        {
            showLevel = true,
            showShards = true,
            hideNotifications = true,
            glubLevel = hasRace ? MetagameInfo.Instance.PlayerProgress.GetGlubLevel(m_glubRaceId) : -1,
        });
        // Not fitting the race comes first, even at the top level. Below the top, the text is the
        // one that covers the upgrade.
        StatsText.Text =
            !fits ? Localization.GetTranslation(TB_STR_GLUB_ARTEFACT_NOT_FITTING)
            : isAtMax ? ArtefactStringsHelper.GetStatsString(m_artefactId)
            : ArtefactStringsHelper.GetStatsUpgradedString(m_artefactId);

        // An artefact already in a slot keeps the button, so that it can be taken out even when
        // CanInstall is false.
        InstallButton.Active = CanInstall || IsInstalled;
        InstallButton.Text = Localization.GetTranslation(IsInstalled ? TB_STR_ARTEFACT_BTN_UNEQUIP : TB_STR_ARTEFACT_BTN_EQUIP);
        UpgradeButton.Active = isUnlocked && !isAtMax;
        // Asked only for a race that the artefact fits, and only about slots of its own kind,
        // active or not.
        var lacksSlot = hasRace && fits && !m_artefacts.HaveAvailableSlots(m_glubRaceId, artefact.isActive);
        LockedText.Active = !isUnlocked || lacksSlot;
        // An artefact that isn't unlocked gets the hint about chests, whatever the slots are like.
        LockedText.Text = Localization.GetTranslation(isUnlocked ? TB_STR_ARTEFACT_TUTORIAL_2_TEXT : TB_STR_CHEST_ARTEFACT_OPEN_TO_UNLOCK);
        // Beside the upgrade button only 340 is left for the text; alone in the row it may take
        // 740 - 20 = 720.
        LockedText.LongestLine = UpgradeButton.Active ? InstallWidth : TextWidth - 20;
        // The top level has no next cost, so it is asked for only while the button shows.
        if (UpgradeButton.Active) DrawUpgradeVisuals(m_artefacts.GetUpgradeCost(m_artefactId, artefact.level + 1));
    }

    void AddDebugShards(int count)
    {
        // Outside debug builds both trial buttons leave the shards alone.
        if (!AppConfig.IsDebugBuild) return;
        ArtefactShardManager.AddShards(m_artefactId, count, "debug");
        UpdateVisuals();
    }

    void DrawUpgradeVisuals(ArtefactManager.UpgradeCost cost)
    {
        // Having exactly the cost is enough, as in OnUpgrade. Only shards decide the button's
        // state; too little magic currency is found out by TryToSpend after the press.
        var hasShards = ArtefactShardManager.GetShards(m_artefactId) >= cost.shards;
        var price = MetagameInfo.Instance.CurrencyManager.ShowPrice(CurrencyType.MagicCurrency, cost.magicCurrency);
        PriceMagicCurrencyText.Text = ArtefactStringsHelper.GetText(TB_STR_ARTEFACT_UPGRADE, $"{price} <sprite=14>");
        UpgradeButton.Enabled = hasShards;
        UpgradeButton.Look = hasShards ? Looks.Green : Looks.Grey;
        UpgradeLocked.Active = !hasShards;
    }
}
