/*
 * Tests the screen where the player picks a race: the order of its cards, the buttons for the race
 * in the middle, upgrades, and the ways to other scenes. The constructor unlocks Turtle and Spike,
 * which together with Origin makes three races of the player. Tests prepare selection and
 * progress, call Open, then press buttons through the shared Screen. That and Cards are looked up
 * anew at each use, so they are valid only while the selection scene is loaded.
 */
using Engine;
using KEventManager;
using Tumbloo.GameEvents;

namespace Tumbloo.Tests.Screens;

public sealed class GlubSelectionTests : IDisposable
{
    readonly TestGame m_game = new();

    public GlubSelectionTests()
    {
        m_game.OpenMenu();
        Unlock(GlubRaceID.Turtle);
        Unlock(GlubRaceID.Spike);
    }

    static PlayerProgressManager Progress => MetagameInfo.Instance.PlayerProgress;

    static GlubSelectionController Screen => GlubSelectionController.instance!;

    public void Dispose() => m_game.Dispose();

    [Fact]
    public void The_races_of_the_player_come_first_and_what_can_be_done_follows_the_one_in_the_middle()
    {
        // Chosen before the screen opens, so the carousel starts at Spike, which is position 2.
        MetagameInfo.Instance.PlayerGlubSelected = GlubRaceID.Spike;
        List<GlubRaceID> focused = [];
        // Listens before the screen opens, so an event raised during opening would be recorded
        // too. In the end only the move to Turtle may have raised one.
        EventManager.Instance.AddListener<GlubUnlockedFocused>(heard => focused.Add(heard.focusGlubRaceId));
        Open();
        GlubRaceID[] all = [.. Cards.Select(card => card.glubRaceId)];
        Assert.Equal([GlubRaceID.Origin, GlubRaceID.Turtle, GlubRaceID.Spike, GlubRaceID.Blob, GlubRaceID.Carnivorous], all[..5]);
        Assert.Equal("Glubs 3/14", Screen.GlubAmountTitle.Text);
        Assert.Equal(2, Screen.Carousel.GetSelectedIndex());

        // Select, Details and where that lies: beside the other, or alone in the middle.
        var aside = Screen.DetailsButton.Offset.X;
        // If the button stood at 0 beside the other one, the comparison with the middle below
        // would prove nothing.
        Assert.NotEqual(0, aside);
        // Positions 2 and 1 are races of the player, with both buttons. Position 3 is the locked
        // Blob, with Details alone in the middle. The 14 races take 0 to 13, so 14 lies behind
        // them and offers neither. The carousel moves while the results are gathered, so each
        // entry is read after its own move.
        Assert.Equal([(true, true, aside), (true, true, aside), (false, true, 0f), (false, false, 0f)], new[] { 2, 1, 3, 14 }.Select(position =>
        {
            Screen.Carousel.SelectItem(position, animated: false);
            m_game.Play(0.3);
            return (Screen.SelectButton.Active, Screen.DetailsButton.Active, Screen.DetailsButton.Offset.X);
        }));
        Assert.Equal([GlubRaceID.Turtle], focused);
        Assert.Equal(0, MetagameInfo.Instance.UnseenGlubsNum);
    }

    [Theory, InlineData(true, GlubRaceID.Turtle), InlineData(false, GlubRaceID.Origin)]
    public void Only_the_select_button_changes_the_race_to_play_with(bool selects, GlubRaceID played)
    {
        // Turtle is in the middle in both cases. Without the select button Origin must stay the
        // race to play with.
        Open(GlubRaceID.Turtle);
        if (selects) Screen.OnSelectButtonPressed();
        Screen.GoToStageSelectionButton();
        // The screen is already on its way out, so this press must not bring in a second scene.
        Screen.OnDetailsButtonPressed();
        m_game.PlayUntil(() => m_game.Runtime.Scenes.Active.Name == GameScenes.StageSelect);
        Assert.Equal((played, 1), (MetagameInfo.Instance.PlayerGlubSelected, m_game.Runtime.Scenes.Loaded.Count));
    }

    [Fact]
    public void A_card_that_is_tapped_twice_opens_its_page_once()
    {
        Open();
        var card = Cards.First();
        card.OnInfoButtonPressed();
        m_game.Play(0.04);
        // The second tap comes 0.04 after the first, while the way to the page may still be under
        // way.
        card.OnInfoButtonPressed();
        m_game.Play(0.5);
        Assert.Equal([GameScenes.GlubInfo], m_game.Runtime.Scenes.Loaded.Select(scene => scene.Name));
    }

    [Fact]
    public void An_upgrade_takes_its_price_and_shows_on_the_card_and_only_who_can_rise_rises()
    {
        Open(GlubRaceID.Turtle);
        var card = Cards.Single(card => card.glubRaceId == GlubRaceID.Turtle);
        // Turtle has no shards yet, so nothing is bought and the arrow stays off.
        Screen.OnUpgradeButtonPressed();
        Assert.Equal((0, false), (Progress.GetGlubLevel(GlubRaceID.Turtle), card.UpgradeArrow.Active));

        var price = Progress.GetUpgradePrice(GlubRaceID.Turtle);
        var coins = MetagameInfo.Instance.CurrencyManager;
        // Adds the difference, which may be negative, so that the balance is exactly the price and
        // ends at 0.
        coins.ModifyAmount(CurrencyType.Soft, price.gold - coins.GetStoredAmount(CurrencyType.Soft));
        // One shard more than the price: the 1 that is left shows that just the price was taken.
        ShardManager.AddGlubShards(GlubRaceID.Turtle, price.shards + 1, "test");
        Screen.OnUpgradeButtonPressed();
        // The coins are spent by now, so this press changes neither level nor shards and opens no
        // second popup.
        Screen.OnUpgradeButtonPressed();
        Assert.Equal((1, 0, 1),
            (Progress.GetGlubLevel(GlubRaceID.Turtle), coins.GetStoredAmount(CurrencyType.Soft), ShardManager.GetGlubShards(GlubRaceID.Turtle)));
        Assert.Equal("Level 2/7", card.LevelText.Text);
        Assert.Single(m_game.Runtime.Scenes.All<UpgradeGlubPopup>());

        // Neither a locked race nor one at its highest level.
        coins.ModifyAmount(CurrencyType.Soft, 1_000_000);
        // Counts on each further unlock raising an owned race by one level. From level 1 it takes
        // five calls to reach 6, which the card would show as 7/7.
        for (var level = Progress.GetGlubLevel(GlubRaceID.Turtle); level < 6; level++) Unlock(GlubRaceID.Turtle);
        Assert.Null(GlubUpgrade.Buy(GlubRaceID.Turtle));
        Assert.Null(GlubUpgrade.Buy(GlubRaceID.Blob));
        // A refused purchase must not take coins, and there are plenty, so the price cannot be the
        // reason for the refusal.
        Assert.Equal(1_000_000, coins.GetStoredAmount(CurrencyType.Soft));
    }

    [Fact]
    public void The_first_artefact_slot_bought_here_is_open()
    {
        // Its next level brings one.
        Progress.GetGlubProgress(GlubRaceID.Turtle)!.glubLevel = 2;
        ShardManager.AddGlubShards(GlubRaceID.Turtle, 100, "test");
        MetagameInfo.Instance.CurrencyManager.ModifyAmount(CurrencyType.Soft, 100_000);
        Open(GlubRaceID.Turtle);
        Screen.OnUpgradeButtonPressed();
        // The slot belongs to Turtle, but the artefacts button has to open on the cards of the
        // other races as well.
        Assert.All(Cards, card => Assert.True(card.ArtefactsButton.Touchable));
        m_game.Frame();
        var slots = Cards.Single(card => card.glubRaceId == GlubRaceID.Turtle).ArtefactVisualContainer.Object.All<ArtefactSlotVisual>();
        Assert.Contains(slots, slot => !slot.Lock.Active);
        // The menu leads to the first artefact.
        Assert.True(ArtefactTutorialController.NeedShowInitialMainMenu());
    }

    /// <summary>
    /// The carousel also holds items without a card, so positions in it and in this sequence need
    /// not agree.
    /// </summary>
    static IEnumerable<GlubSelectionCard> Cards => Screen.Carousel.items.OfType<GlubCardCarouselProxy>().Select(item => item.Card);

    static void Unlock(GlubRaceID race) => Progress.UnlockGlub(race, "test", sendVisualEvent: false);

    /// <summary>
    /// Given a race, the screen is told to start there as soon as its scene has loaded. With null
    /// it keeps to the race that is selected in the player's data.
    /// </summary>
    void Open(GlubRaceID? race = null)
    {
        m_game.Runtime.Scenes.Load(GameScenes.GlubSelection).Completed += _ =>
        {
            if (race is { } first) Screen.SelectGlubOnStart(first);
        };
        m_game.PlayUntil(() => m_game.Runtime.Scenes.Active.Name == GameScenes.GlubSelection);
        m_game.Frame();
    }
}
