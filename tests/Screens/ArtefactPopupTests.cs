/*
 * Checks the popups in which artefacts are put into a race's slots, upgraded and explained. The
 * constructor adds a canvas for popups and unlocks Boots, Crown and Stone, while Hat and Wand stay
 * locked. Tests open a popup, press an artefact in its list and then act on the details popup that
 * this opens. Press and Open play half a second around each step, because popups need time to come
 * and go.
 */
using Engine;

namespace Tumbloo.Tests.Screens;

public sealed class ArtefactPopupTests : IDisposable
{
    const GlubRaceID Race = ArtefactGame.Race;

    readonly ArtefactGame m_game = new();

    public ArtefactPopupTests()
    {
        m_game.Runtime.Scenes.Add(new Canvas { Name = "PopupCanvas" });
        m_game.Unlock("Boots", "Crown", "Stone");
    }

    static ArtefactManager Artefacts => ArtefactManager.Instance;

    public void Dispose()
    {
        // None of these artefacts has a picture.
        m_game.TakeErrors();
        m_game.Dispose();
    }

    [Fact]
    public void A_race_without_a_free_slot_lets_the_player_choose_what_goes()
    {
        var popup = Open();
        // What the race can use comes first, then the locked Hat and Wand, and last the Stone,
        // which is unlocked but for another tribe.
        Assert.Equal(["Boots", "Crown", "Hat", "Wand", "Stone"], popup.ArtefactsList.Object.All<ArtefactListItem>().Select(item => item.ArtefactId));
        // Opening the popup is enough to mark the artefacts as seen.
        Assert.False(Artefacts.HaveUnseenArtefacts());
        PutIn("Boots");
        Assert.Equal(["Boots"], Marked());
        // A new level puts nothing in.
        Artefacts.UpgradeArtefact("Crown", 0);
        Assert.Equal(["Boots"], Marked());

        PutIn("Crown");
        // The Boots fill the only slot that suits the Crown, so the popup asks for a choice and
        // replaces nothing yet.
        Assert.Equal((PopupGlubArtefacts.PopupGlubArtefactMode.SlotSelection, "Boots"), (popup.Mode, Artefacts.GetInstalledArtefact(Race, 0, false)));
        // The active slot doesn't take the Crown. Escape then ends only the choice: the Boots stay
        // in and the popup stays open.
        popup.OnSlotPressed(Slot(isActive: true));
        m_game.Runtime.Input.PressKey(Key.Escape);
        m_game.Play(0.5);
        Assert.Equal((PopupGlubArtefacts.PopupGlubArtefactMode.Normal, "Boots"), (popup.Mode, Artefacts.GetInstalledArtefact(Race, 0, false)));
        Assert.True(popup.Object.Exists);

        PutIn("Crown");
        popup.OnSlotPressed(Slot(isActive: false));
        m_game.Play(0.5);
        Assert.Equal(["Crown"], Marked());
        // Outside the selection, pressing a filled slot opens the details of what is in it, where
        // the same button takes it out again.
        popup.OnSlotPressed(Slot(isActive: false));
        Press(details => details.InstallButton);
        Assert.Empty(Marked());

        // Expects exactly one slot of each kind; Single throws otherwise.
        SlotDetailVisual Slot(bool isActive) => popup.SlotContainer.Object.All<SlotDetailVisual>().Single(slot => slot.Slot.isActive == isActive);

        IEnumerable<string> Marked() => popup.ArtefactsList.Object.All<ArtefactListItem>()
            .Where(item => item.ArtefactVisual.InstalledIcon.Active)
            .Select(item => item.ArtefactId);

        void PutIn(string artefact)
        {
            popup.OnArtefactPressed(artefact);
            Press(details => details.InstallButton);
        }
    }

    [Fact]
    public void An_upgrade_is_bought_once_and_only_with_enough_of_both()
    {
        Popup.Open<PopupArtefacts>();
        Popup.Open<PopupArtefactDetails>().Init("Boots");
        m_game.Play(0.5);
        Assert.Equal((false, true), (Details!.UpgradeButton.Enabled, Details.UpgradeLocked.Active));
        // This popup was opened without a race, so there is nothing to put the artefact into.
        Assert.False(Details.InstallButton.Active);
        Details.CloseOrOkClicked();
        m_game.Play(0.5);

        ArtefactShardManager.AddShards("Boots", 40, "test");
        Popup.Open<PopupArtefactDetails>().Init("Boots");
        Press(details => details.UpgradeButton);
        // The shards suffice but the magic currency doesn't, so neither level nor shards may
        // change.
        Assert.Equal((0, 40), (Artefacts.GetArtefactLevel("Boots"), ArtefactShardManager.GetShards("Boots")));

        MetagameInfo.Instance.CurrencyManager.IncreaseBalance(CurrencyType.MagicCurrency, 100, "", "", "");
        // A second click follows half a second later and must not buy again. One upgrade takes 10
        // of the 40 shards and leads to level 1, which is shown as "Level 2".
        Details.UpgradeButton.Click();
        Press(details => details.UpgradeButton);
        Assert.Equal((1, 30), (Artefacts.GetArtefactLevel("Boots"), ArtefactShardManager.GetShards("Boots")));
        Assert.Equal("Level 2", m_game.Runtime.Scenes.FindFirst<PopupArtefactUpgraded>()!.LvlText.Text);
    }

    /// <summary>The crown is for races from level 3 on; the stone is for another tribe, the hat was never found.</summary>
    [Theory]
    [InlineData("Crown", 4, "in")]
    [InlineData("Crown", 1, "too low")]
    [InlineData("Stone", 4, "misfit")]
    [InlineData("Hat", 4, "locked")]
    public void Details_say_why_an_artefact_cannot_be_put_in(string artefact, int level, string expected)
    {
        // Has to be set before the popup is opened for the race.
        m_game.RaceLevel = level;
        Open().OnArtefactPressed(artefact);
        m_game.Play(0.5);
        // Collects every sign that is visible, so a case also fails if a second reason appears
        // beside the expected one.
        Assert.Equal(expected, string.Join(' ', new[]
        {
            Details!.InstallButton.Active ? "in" : null,
            Details.ArtefactVisual.GlubLowLevelText.Active ? "too low" : null,
            Details.StatsText.Text.Contains("fit") ? "misfit" : null,
            Details.LockedText.Active ? "locked" : null,
        }.OfType<string>()));
    }

    /// <summary>
    /// Looked up anew each time, since the popup closes and opens again during a test. Null while
    /// none is open.
    /// </summary>
    PopupArtefactDetails? Details => m_game.Runtime.Scenes.FindFirst<PopupArtefactDetails>();

    PopupGlubArtefacts Open()
    {
        var popup = Popup.Open<PopupGlubArtefacts>();
        popup.Init(Race);
        m_game.Play(0.5);
        return popup;
    }

    /// <summary>
    /// Takes a function instead of a button, because the popup may still be opening when this is
    /// called. It is looked up only after the first wait.
    /// </summary>
    void Press(Func<PopupArtefactDetails, Button> find)
    {
        m_game.Play(0.5);
        find(Details!).Click();
        m_game.Play(0.5);
    }
}
