/*
 * Checks what an artefact card shows for different levels, shards and options. The first test
 * initialises one card again and again and turns its visible parts into a single text with Shown,
 * so anything left over from an earlier Init would be noticed. The second lays out all artefacts
 * in three sizes and saves a picture for somebody to look at.
 */
using Engine;
using ArtefactDisplayOptions = Tumbloo.ArtefactVisual.ArtefactDisplayOptions;

namespace Tumbloo.Tests.Screens;

public sealed class ArtefactCardTests
{
    [Fact]
    public void Cards_tell_what_can_be_done_with_an_artefact()
    {
        using var game = new ArtefactGame();
        game.Unlock("Boots", "Crown");
        // Marks the unlocked artefacts as seen. Otherwise the card would carry the "!" that the
        // Wand has further down.
        ArtefactManager.Instance.OnSeenArtefactsScreen();
        var card = game.Runtime.Scenes.Add(new Canvas { Children = { ArtefactTemplates.Card(160, withShards: true) } }).All<ArtefactVisual>().Single();
        // A glubLevel of -1 stands for no race, so no level requirement is shown.
        var all = new ArtefactDisplayOptions { showLevel = true, showShards = true, showInstalled = true, glubLevel = -1 };

        card.Init("Boots", all);
        Assert.Equal("1/4, 0 / 10, installed", Shown());
        // Levels count from 0 and are shown from 1, so level 3 reads "4/4". As the highest it has
        // no shards left to collect.
        card.Init("Boots", all, overrideLevel: 3);
        Assert.Equal("4/4, highest, installed", Shown());

        // The mark of what is installed gives way to what can be done.
        ArtefactShardManager.AddShards("Boots", 30, "test");
        card.Init("Boots", all);
        Assert.Equal("1/4, 30 / 10, news 2", Shown());
        // Setting the level doesn't redraw the card. It keeps its old text until ArtefactUpgraded
        // arrives with its own id, and the event for the Wand must leave it alone.
        ArtefactManager.Instance.SetArtefactLevel("Boots", 3);
        ArtefactManager.Instance.UnlockArtefact("Wand", "test");
        KEventManager.EventManager.Instance.Raise(new GameEvents.ArtefactUpgraded { artefactId = "Wand" });
        Assert.Equal("1/4, 30 / 10, news 2", Shown());
        KEventManager.EventManager.Instance.Raise(new GameEvents.ArtefactUpgraded { artefactId = "Boots" });
        Assert.Equal("4/4, highest, installed", Shown());
        // A new configuration can have fewer levels.
        ArtefactManager.Instance.SetArtefactLevel("Boots", 5);
        // Level 5 would read "6/4" if the card didn't stop at the highest level there is.
        card.Init("Boots", all);
        Assert.Equal("4/4, highest, installed", Shown());

        // The Wand was unlocked after the artefacts had been marked as seen, so it is still new.
        card.Init("Wand", new() { hideLock = true, glubLevel = -1 });
        Assert.Equal("news !", Shown());
        // The Hat has a single level, so it counts as highest although it is locked.
        card.Init("Hat", new() { showLevel = true, showShards = true, glubLevel = -1 });
        Assert.Equal("lock, 1/1, highest", Shown());
        // New options are for a race at its first level.
        card.Init("Crown", new() { showLevel = true });
        // The Crown is unlocked, yet the lock appears because the race is below the level it
        // needs.
        Assert.Equal("lock, 1/2, Opens at\nlevel 3", Shown());
        // None of these has a picture.
        Assert.NotEqual(0, game.TakeErrors());

        // Lists the parts in a fixed order whatever their place on the card. Hidden parts give
        // null, which OfType drops.
        string Shown() => string.Join(", ", new[]
        {
            If(card.LockIcon, "lock"),
            If(card.LevelText, card.LevelText.Text),
            If(card.GlubLowLevelText, card.GlubLowLevelText.Text),
            If(card.MaxLevelText!, "highest"),
            If(card.ShardsBar!.Value, card.ShardsBar.Text.Text),
            If(card.ShardsBar.FullBar, card.ShardsBar.FullBarText.Text),
            If(card.InstalledIcon, "installed"),
            If(card.NotificationsMark.Container, "news " + card.NotificationsMark.Container.Text),
        }.OfType<string>());

        static string? If(SceneObject item, string text) => item.IsActive ? text : null;
    }

    [Fact]
    public void All_artefacts_can_be_told_apart()
    {
        using var game = new TestGame();
        game.OpenMenu();
        var artefacts = ArtefactManager.Instance.GetAllArtefactIDs();
        var list = new Column { Spacing = 44 };
        var (small, large) = (new Row { Spacing = 12 }, new Row { Spacing = 60 });
        foreach (var (i, id) in artefacts.Index())
        {
            // Leaves every fourth artefact locked, so that the picture shows both looks.
            if (i % 4 != 3) ArtefactManager.Instance.UnlockArtefact(id, "test");
            // Starts a row of eight. Since 0 qualifies, there is a last row to add to from the
            // first artefact on.
            if (i % 8 == 0) list.Children.Add(new Row { Spacing = 60 });
            Add((Row)list.Children[^1], id, 160);
            Add(small, id, 60);
            if (i % 6 == 0) Add(large, id, 300);
        }

        var rows = new Column { Spacing = 50, Children = { list, small, large } };
        game.Add(new Canvas { Order = 20, Plate = Plate.Flat(Palette.Cream, 0), Children = { rows } });
        game.Play(0.1);
        Pictures.Save(game.Runtime, "artefacts");

        static void Add(Control parent, string id, float size)
        {
            var card = ArtefactTemplates.Card(size);
            // Cards of size 60 show neither level nor notifications, while those of 160 and 300
            // show both.
            card.Get<ArtefactVisual>().Init(id, new() { showLevel = size > 100, hideNotifications = size < 100, glubLevel = -1 });
            parent.Children.Add(card);
        }
    }
}
