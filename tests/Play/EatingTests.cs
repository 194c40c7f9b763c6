/*
 * Checks what happens when creatures meet, grow or feed, by playing real matches through
 * MatchGame. A test places its creatures, lets game time pass and then reads counts, kill lists
 * and health from the players. The players are reached through a static instance, so the MatchGame
 * has to exist before a creature is added.
 */
using System.Numerics;
using Engine;
using static Tumbloo.GlubRaceID;

namespace Tumbloo.Tests.Play;

public sealed class EatingTests
{
    /// <param name="from">Where the eater comes from, seen from its prey.</param>
    [Theory]
    [InlineData(Origin, 1, Origin, 0, 1.3f, 0, "eaten")]
    [InlineData(Origin, 0, Origin, 0, 1.2f, 0, "left alone")]
    [InlineData(Origin, 2, Turtle, 0, 0, 1.6f, "left alone")]
    [InlineData(Origin, 2, Turtle, 0, 1.4f, 0, "eaten")]
    [InlineData(Turtle, 2, Origin, 0, 0, 1.6f, "eaten")]
    [InlineData(Virus, 1, Origin, 0, 1.3f, 0, "converted")]
    [InlineData(Origin, 1, Poisonous, 0, 1.3f, 0, "avenged")]
    [InlineData(Carnivorous, 1, Origin, 0, 1.3f, 0, "eaten")]
    public void The_bigger_one_eats(GlubRaceID eaterRace, int eaterSizes, GlubRaceID preyRace, int preySizes, float fromX, float fromY, string fate)
    {
        using var game = new MatchGame(eaterRace, preyRace);
        var prey = MatchGame.Add(1, new(10, 0.5f + preySizes * 0.125f), preySizes);
        // From the side, the centre starts 0.125 higher per size, at 0.75 for two sizes; from
        // above, the eater just starts 1.6 higher. The velocity then points at the prey: 1.3 to
        // the right gives -2.6.
        var eater = MatchGame.Add(0, new Vector2(10 + fromX, 0.5f + fromY + (fromY == 0 ? eaterSizes * 0.125f : 0)), eaterSizes);
        eater.SetVelocity(new Vector2(-fromX, -fromY) * 2);
        game.Play(1);

        Assert.Equal(fate == "left alone", prey.Exists);
        // Both participants have two creatures before the meeting. A meal leaves 2 and 1, a
        // conversion 3 and 1.
        Assert.Equal(fate == "left alone" ? 0 : 1, MatchGame.Player(0).KillCount);
        Assert.Equal(fate == "left alone" ? 2 : 1, MatchGame.Player(1).GlubsCount);
        Assert.Equal(fate == "converted" ? 3 : 2, MatchGame.Player(0).GlubsCount);
        if (fate != "avenged") return;
        // Makes the eater the last creature of participant 0, so that its death by infection
        // counts as a killed player too.
        MatchGame.Player(0).FirstGlub!.Kill();
        game.Play(Seconds);
        Assert.False(eater.Exists);
        Assert.Equal(1, MatchGame.Player(1).KillCount);
        Assert.Equal([0], MatchGame.Player(1).PlayersKilled);
    }

    static float Seconds => Temp.Settings.general!.infectionDuration.secondsValue;

    [Fact]
    public void Who_grows_eats_what_it_touches_already()
    {
        using var game = new MatchGame(Origin, Origin);
        var (one, other) = (MatchGame.Add(0, new(10, 0.5f)), MatchGame.Add(1, new(11.05f, 0.5f)));
        one.SetVelocity(new(1, 0));
        game.Play(0.5);
        Assert.True(other.Exists);
        // No time is played after this, so the meal has to happen inside the call. Participant 1
        // still has its first creature and is therefore damaged, not killed.
        one.UpgradeSize(playVFX: false);
        Assert.True(other.isBeingDestroyed);
        Assert.Equal([1], MatchGame.Player(0).PlayersDamaged);
        Assert.Empty(MatchGame.Player(0).PlayersKilled);
    }

    [Fact]
    public void Well_defended_prey_fills_sooner()
    {
        using var game = new MatchGame(Origin, Origin);
        (MatchGame.Player(0).playerInfo.battleSettings.attack, MatchGame.Player(1).playerInfo.battleSettings.defence) = (4, 2);
        var eater = MatchGame.Add(0, new(10, 1), sizes: 1);
        // Hands the meals over directly, since the prey appears 4 away and never touches the
        // eater.
        for (var meal = 0; meal < 2; meal++) eater.ConsumeOtherGlub(MatchGame.Add(1, new(14, 1)));
        game.Play(0.04);
        Assert.Equal(0, eater.sizeLevel);
    }

    [Fact]
    public void Full_health_multiplies_or_grows_and_keeps_the_rest()
    {
        using var game = new MatchGame(Origin, Blob);
        foreach (var index in (int[])[0, 1])
        {
            var glub = MatchGame.Player(index).FirstGlub!;
            glub.UpgradeSize(playVFX: false);
            // Enough for one birth or growth, with half a maximum left over: the parent has 78 of
            // 52 and keeps 26.
            glub.currentHP = glub.maximumHP * 1.5f;
        }

        game.Play(0.04);
        Assert.Equal((2, 1), (MatchGame.Player(0).GlubsCount, MatchGame.Player(1).GlubsCount));
        // A child is as big as its parent, but didn't grow itself.
        Assert.All(MatchGame.Player(0).GetAliveGlubs, glub => Assert.Equal(1, glub.sizeLevel));
        Assert.Equal([52, 40], MatchGame.Player(0).GetAliveGlubs.Select(glub => glub.maximumHP));
        // One level comes from the upgrade above, the other from its own growth.
        Assert.Equal(2, MatchGame.Player(1).FirstGlub!.sizeLevel);
        var parent = MatchGame.Player(0).FirstGlub!;
        Assert.Equal(parent.maximumHP / 2, parent.currentHP, 2f);
    }

    [Fact]
    public void A_tree_feeds_until_it_is_gone()
    {
        using var game = new MatchGame(Origin, Origin);
        var root = new SceneObject("Tree") { LocalPosition = new(12, 0) };
        var area = new ColliderTriggerListener();
        root.Components.Add(new BoxCollider { IsSensor = true, Size = new(2) });
        root.Components.Add(area);
        var tree = new Tree { Root = root, ObjectContainer = new SceneObject("Container"), ColliderTriggerListener = area, ShrinkSpeed = 1 };
        root.Components.Add(tree);
        game.Game.Add(root);
        var eater = MatchGame.Add(0, new(12, 0.5f));
        // Sixty rounds make 1.2 seconds, longer than the tree lasts. The tree's own step is called
        // by hand after each.
        for (var i = 0; i < 60; i++)
        {
            game.Play(0.02);
            tree.InteractiveElementFixedUpdate();
        }

        // A birth uses up one maximumHP, so the sum below adds one back for each creature beyond
        // the first two.
        Assert.False(root.Exists);
        // 80 each second, for 0.95 seconds.
        Assert.Equal(76, MatchGame.Player(0).GetAliveGlubs.Sum(glub => glub.currentHP) + eater.maximumHP * (MatchGame.Player(0).GlubsCount - 2), 2f);
    }
}
