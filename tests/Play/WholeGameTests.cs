/*
 * Plays whole stretches of the game through its screens, from the first name to matches, upgrades,
 * presents and artefacts. Start launches the game on a data folder that outlives it, and answers
 * its request for a configuration with a changed one that makes progress quick. The tests then
 * move on with Press and Tap for input and Wait for the moment when a screen is ready.
 * ArriveAtMenu, PlayMatch and ClosePopups join these into longer steps.
 */
using System.Numerics;
using System.Text.Json.Nodes;
using Engine;

namespace Tumbloo.Tests.Play;

/// <summary>Plays the game as a stranger would, with nothing but the pointer and the keyboard.</summary>
public sealed class WholeGameTests : IDisposable
{
    /// <summary>
    /// Trophies that complete the tutorial world, in place of the number it comes with.
    /// ArriveAtMenu puts it into force.
    /// </summary>
    const int ShortWorld = 3;

    readonly string m_folder = Directory.CreateTempSubdirectory("tumbloo").FullName;
    TestGame m_game = null!;

    Runtime Game => m_game.Runtime;

    public void Dispose()
    {
        m_game.Dispose();
        Directory.Delete(m_folder, recursive: true);
    }

    [Fact]
    public void A_new_player_gets_through_matches_a_level_and_a_new_world_with_a_break_in_between()
    {
        Start();
        SayName();
        PlayMatch();

        m_game.Dispose();
        // The same folder is used again, so the player is known and no name is asked for.
        Start();
        PlayMatch();
        PlayMatch();
        ArriveAtMenu();
        Assert.Equal(WorldID.LevelOne, MetagameInfo.Instance.GetSelectedWorldId());

        Press("Glub");
        Wait(() => Find("Upgrade") != null);
        Press("Upgrade");
        // Levels are counted from 0 here but from 1 on the screen, so level 1 is shown as "Level
        // 2".
        Wait(() => MetagameInfo.Instance.PlayerProgress.GetGlubLevel(GlubRaceID.Origin) == 1);
        ClosePopups();
        Press("GlubSelectButton");
        ArriveAtMenu();
        Assert.Equal("Level 2", StageSelection.instance!.GlubLevel.Text);
    }

    [Fact]
    public void Missions_lead_to_presents_and_presents_to_chests_with_a_break_in_between()
    {
        Start();
        SayName();
        PlayMatch();
        ArriveAtMenu();
        Press(Tagged("GoToMissionsButton"));
        m_game.Play(1);
        Press(Tagged("MissionClaimButton"));
        Press(Tagged("MissionCloseButton"));
        m_game.Play(1);
        CollectPresent();

        // The game ends while the chest waits to be touched: what is in it came all the same, and won't come again.
        var owned = Owned();
        m_game.Dispose();
        Start();
        ArriveAtMenu();
        // Equal amounts show both that the chest's content was saved before the chest was opened
        // and that the restart did not give it again.
        Assert.Equal(owned, Owned());

        CollectPresent();
        Assert.NotEqual(owned, Owned());
        while (Find("Continue") is { } chest) Press(chest);
        // The mission paid for two presents and both were collected, so the third is still without
        // its check.
        Assert.Equal([true, true, false], Game.Scenes.All<GlubPassReward>().Take(3).Select(reward => reward.CollectedCheck.Active));
        Press(Tagged("GlubPassBackButton"));
        ArriveAtMenu();
    }

    [Fact]
    public void The_first_slot_brings_an_artefact_to_be_improved_put_in_and_cast()
    {
        // These changes run after those in Start, so the cost of 0 replaces the 50 set there. The
        // shards and the currency pay for the artefact's upgrade, and the cooldown of one second
        // keeps the wait for the cast short.
        Start(config =>
        {
            var level = Row(config, "glubsLevels", "Origin2");
            (level["upgradeCost"], level["upgradeIds"]) = (0, new JsonArray("UnlockActiveSlot"));
            var settings = config["artefactSettings"]![0]!;
            (settings["initialArtefact"], settings["initialArtefactShards"], settings["initialMagicCurrency"]) = ("Lightning", 50, 500);
            Row(config, "artefactProgression", "Lightning_2")["initialCooldown"]!["secondsValue"] = 1;
        });
        SayName();
        ArriveAtMenu();
        Assert.False(ArtefactTutorialController.IsFeatureUnlocked());
        Press("Glub");
        Wait(() => Find("GlubInfoButton") != null);
        Press("GlubInfoButton");
        Wait(() => Find("Upgrade") != null);
        Press("Upgrade");
        ClosePopups();
        // Tapping the middle of the screen moves the chest on until something can be claimed.
        while (GachaSceneLoad.IsSceneOpen)
        {
            if (Find("Claim") is { } claim) Press(claim);
            else Tap(Game.Device.ScreenSize / 2);
        }

        ClosePopups();
        Press("ArtefactSlotsButton");
        Press("Lightning");
        m_game.Play(1);
        Press(Game.Scenes.FindFirst<Tutorial.TutorialPopup>()!.OkButton!);
        Press("UpgradeArtefact");
        // The pattern is false while there is no popup and while its button is not ready, so one
        // condition waits for both.
        Wait(() => Game.Scenes.FindFirst<PopupArtefactUpgraded>() is { OkButton.TakesInput: true });
        Press(Game.Scenes.FindFirst<PopupArtefactUpgraded>()!.OkButton!);
        Press("InstallArtefact");
        ClosePopups();
        Assert.Equal((1, "Lightning"), (ArtefactManager.Instance.GetArtefactLevel("Lightning"), ArtefactManager.Instance.GetInstalledArtefact(GlubRaceID.Origin, 0, true)));

        Press("Select");
        ArriveAtMenu();
        Press("Play");
        Wait(() => Game.Scenes.FindFirst<ArtefactButton>() is { CanBeCast: true });
        var artefact = GameManager.Instance!.HumanPlayer!.GetActiveArtefacts.Single();
        Tap(((Control)Game.Scenes.FindFirst<ArtefactButton>()!.Object).WorldArea.Center);
        // The tap has used up the only use.
        Assert.Equal(0, artefact.usesLeft);
    }

    /// <summary>With few creatures to win, a first mission that pays for two presents, a cheap level and a short first world.</summary>
    void Start(Action<JsonNode>? change = null)
    {
        m_game = new(dataFolder: m_folder);
        // Otherwise the first start would forget that the tutorial is over.
        Game.Preferences.WriteText(PreferenceKeys.PreferencesVersion, AppConfig.CurrentPreferencesVersion);
        TumblooGame.Start(Game);
        // Start from the configuration in the game's resources, so that only the values changed
        // below differ from it.
        var config = JsonNode.Parse(File.ReadAllText(Game.Resources.FullPath("GameConfiguration/GameConfig.json")))!;
        config["general"]![0]!["glubsVictoryAmount"] = 5;
        foreach (var mission in config["tutorialMissionsData"]!.AsArray()) (mission!["goalValue"], mission["rewardValue"]) = (1, 40);
        (Row(config, "glubsLevels", "Origin2")["upgradeCost"], Row(config, "glubsLevels", "Origin2")["shardsRequired"]) = (50, 0);
        change?.Invoke(config);
        // The package is made when the game asks for it. The answer has to be in place before the
        // first frame is played.
        Game.Http.Answer(EmbeddedBackend.ConfigPackageUrl, () => (200, ZipPackage.Pack([new("GameConfig.json", config.ToJsonString())])));
    }

    /// <summary>
    /// Single throws when the row is missing or there are two of it, so a renamed id stops the test
    /// at once.
    /// </summary>
    static JsonNode Row(JsonNode config, string section, string id) => config[section]!.AsArray().Single(row => (string?)row!["id"] == id)!;

    void SayName()
    {
        Wait(() => Game.Interface.Focus is TextInput);
        Game.Input.Type("Mia7");
        Game.Input.PressKey(Key.Enter);
        // The game needs a frame between pressing and releasing, or it would not see the key held.
        m_game.Frame();
        Game.Input.ReleaseKey(Key.Enter);
    }

    /// <summary>Up to the chest in it.</summary>
    void CollectPresent()
    {
        Press(Tagged("GoToGlubPass"));
        Wait(() => Game.Scenes.Active.Name == GameScenes.GlubPass);
        m_game.Play(2);
        Press(Game.Scenes.All<GlubPassReward>().First(reward => reward.IsCollectable).CollectButton);
        // Stops while "Continue" still waits, so the caller can choose between opening the chest
        // and ending the game.
        Wait(() => Find("Continue") != null);
        m_game.Play(0.5);
    }

    /// <summary>What chests can give.</summary>
    static string Owned()
    {
        var (meta, races) = (MetagameInfo.Instance, MetagameInfo.Instance.GlubsData.GetGlubsIDs());
        // Amounts stand in a fixed order, currencies first and shards by race after them, so two
        // texts can be compared as a whole.
        return string.Join(' ', Enum.GetValues<CurrencyType>().Select(meta.CurrencyManager.GetStoredAmount).Concat(races.Select(ShardManager.GetGlubShards)));
    }

    void PlayMatch()
    {
        ArriveAtMenu();
        Press("Play");
        Wait(() => Game.Scenes.FindFirst<EndGamePopup>()?.OkButton is { TakesInput: true });
        Press(Game.Scenes.FindFirst<EndGamePopup>()!.OkButton!);
        // That everybody falls at once is no fault.
        Assert.All(m_game.TakeErrors(), error => Assert.Contains("finish again", error.Text));
        Wait(() => Game.Scenes.Active.Name == GameScenes.Result);
        // Popups and claims can come in any number and order, so both are tried until the scene
        // changes. ClosePopups plays at least a second, which keeps time moving when there is
        // nothing to press.
        while (Game.Scenes.Active.Name == GameScenes.Result)
        {
            ClosePopups();
            if (Find("Claim") is { } claim) Press(claim);
        }
    }

    void ArriveAtMenu()
    {
        Wait(() => Game.Scenes.Active.Name == GameScenes.StageSelect);
        var worlds = MetagameInfo.Instance.WorldsData;
        LocalSettings.Update(WorldSettings.GetCompleteTrophiesKey(WorldID.TutorialWorld), ShortWorld, LocalSettings.UpdateMode.OnlyUpdate);
        // Init makes the worlds read the new number. It is skipped once the number is in force, as
        // this runs at each arrival.
        if (worlds.GetTrophiesToComplete(WorldID.TutorialWorld) != ShortWorld) worlds.Init();
        ClosePopups();
        Wait(() => StageSelection.instance!.Carousel.IsInIdle());
    }

    void ClosePopups()
    {
        m_game.Play(1);
        // One popup can follow another, so the search goes on after each. The second played before
        // and after gives the next one time to open.
        while (Game.Scenes.FindFirst<SimplePopup>() is { } popup)
        {
            var button = popup.OkButton ?? popup.CloseButton!;
            Wait(() => button.TakesInput);
            Press(button);
            m_game.Play(1);
        }
    }

    void Wait(Func<bool> holds) => m_game.PlayUntil(holds);

    /// <summary>
    /// Gives null for a control that is there but takes no input, so callers can wait for it or
    /// loop until it is gone.
    /// </summary>
    Control? Find(string name) => Game.Scenes.Find(name) is Control { TakesInput: true } control ? control : null;

    Control Tagged(string tag) => (Control)Game.Scenes.FindTagged(tag)!;

    void Press(string name) => Press(Find(name)!);

    /// <summary>
    /// While the pointer is down, the pressed control must be this very one. A button covered by
    /// something else fails here and not some steps later.
    /// </summary>
    void Press(Control button) => Tap(button.WorldArea.Center, () => Assert.Same(button, Game.Interface.Pressed));

    void Tap(Vector2 place, Action? whileHeld = null)
    {
        Game.Input.MovePointer(place);
        Game.Input.PressPointer(place);
        m_game.Frame();
        whileHeld?.Invoke();
        Game.Input.ReleasePointer(place);
        m_game.Play(0.5);
    }
}
