/*
 * Checks the interactive things of an arena, using real ones from a world template. Plant lifts
 * one out of its arena and sets it on the flat field at 12, away from the creatures the match
 * begins with. The local Play advances match and element together, whereas MatchGame.Play leaves
 * out the element's own step.
 */
using System.Numerics;
using Engine;
using static Tumbloo.GlubRaceID;

namespace Tumbloo.Tests.Play;

public sealed class ElementTests
{
    [Fact]
    public void A_sunflower_gives_mana_until_it_is_drunk()
    {
        using var game = new MatchGame(Origin, Origin);
        var flower = Plant<ManaSunflower>(game);
        MatchGame.Add(0, new(12, 0.5f));
        var (drinker, other) = (MatchGame.Player(0), MatchGame.Player(1));
        drinker.manaPoints = other.manaPoints = 0;
        Play(game, flower, 1.5);
        // The other player is far from the flower and shows how much mana comes without it.
        Assert.True(drinker.manaPoints > 2 * other.manaPoints, $"{drinker.manaPoints} instead of {other.manaPoints}");
        Play(game, flower, 10);
        Assert.False(flower.Root!.Active);
    }

    [Fact]
    public void A_trampoline_throws_everybody_who_stands_on_it()
    {
        using var game = new MatchGame(Origin, Origin);
        var trampoline = Plant<Trampoline>(game);
        var waiting = MatchGame.Add(0, new(11.6f, 0.5f));
        Play(game, trampoline, 0.04);
        waiting.SetVelocity(new(-2, 0));
        var arriving = MatchGame.Add(1, new(12.7f, 0.5f));
        Play(game, trampoline, 0.08);
        Assert.All([waiting, arriving], glub => Assert.InRange(glub.GetPhysics.Body.Velocity.Y, 8, 10));
        // The throw changes the upward speed and leaves the sideways one, set to -2, nearly as it
        // was.
        Assert.InRange(waiting.GetPhysics.Body.Velocity.X, -2.1f, -1.6f);
    }

    [Fact]
    public void A_trampoline_waits_until_a_pause_is_over()
    {
        using var game = new MatchGame(Origin, Origin);
        var trampoline = Plant<Trampoline>(game);
        var glub = MatchGame.Add(0, new(12.2f, 0.5f));
        // Leaves out the trampoline's step, so that nobody is thrown before the pause.
        game.Play(0.04);
        MatchGame.Match.PauseGame(true);
        var place = glub.Object.Position;
        Play(game, trampoline, 1);
        Assert.Equal(place, glub.Object.Position);
        MatchGame.Match.PauseGame(false);
        Play(game, trampoline, 0.2);
        Assert.True(glub.Object.Position.Y > 1.5f);
    }

    [Fact]
    public void A_glutton_eats_a_whole_tree()
    {
        using var game = new MatchGame(Glutton, Origin);
        var tree = Plant<Tree>(game);
        MatchGame.Add(0, new(12, 0.5f));
        Play(game, tree, 0.8);
        Assert.False(tree.Exists);
        Assert.True(MatchGame.Player(0).GlubsCount > 2);
    }

    /// <summary>One from the first world.</summary>
    static T Plant<T>(MatchGame game) where T : InteractiveElement
    {
        var resources = game.Game.Runtime.Resources;
        WorldTemplates.AddTo(resources);
        var element = resources.Template("Arenas/SunnyHollow")!().All<T>().First();
        // The loop below climbs to two levels under the template's root: with root, group, tree
        // and part, it goes from the part to the tree. So the whole thing is moved, not just the
        // object that carries the component.
        var place = element.Object;
        while (place.Parent is { Parent.Parent: not null } above) place = above;
        place.LocalPosition = new(12, 0);
        game.Game.Add(place);
        return element;
    }

    static void Play(MatchGame game, InteractiveElement element, double seconds)
    {
        for (; seconds > 0; seconds -= Clock.StepSeconds)
        {
            game.Play(Clock.StepSeconds);
            // A tree can be eaten up before the time is over.
            if (element.Exists) element.InteractiveElementFixedUpdate();
        }
    }
}
