/*
 * Walks through the sandbox in one long session: fill it with players, delete one, make one human,
 * cast a spell and change the arena. The steps build on each other, because the player at index 3
 * is deleted, replaced and then made human. A listener counts GlubSpawned events from the start
 * and must still be at zero when all is done.
 */
using System.Numerics;
using Engine;
using KEventManager;
using Tumbloo.AI;
using Tumbloo.GameEvents;

namespace Tumbloo.Tests;

public sealed class SandboxTests
{
    [Fact]
    public void Anybody_meets_anywhere_and_nothing_counts()
    {
        using var game = new TestGame();
        game.OpenMenu();
        game.Runtime.Scenes.Load(GameScenes.Sandbox);
        game.PlayUntil(() => Sandbox.instance != null);
        game.Play(0.1);
        var (sandbox, battle) = (Sandbox.instance!, GameManager.Instance!);
        var counted = 0;
        EventManager.Instance.AddListener<GlubSpawned>(_ => counted++);

        // Nine drops leave eight players, indexed 0 to 7: the ninth finds no place.
        for (var i = 0; i < 9; i++) Drop(GlubRaceID.Turtle);
        Assert.Equal(Enumerable.Range(0, 8), battle.GetPlayerManagerList.Select(player => player.index));

        // Whoever is deleted goes with its creatures, and leaves its place to the next one.
        sandbox.OnGlubSettingsRequest(3);
        // The new creature makes sure that there is something to remove along with its player.
        battle.GetPlayerManager(3)!.SpawnNewGlub(new(0, 6));
        game.Play(0.1);
        sandbox.OnDeletingRequested();
        game.Play(0.1);
        Assert.Empty(game.Runtime.Scenes.All<Glub>());
        Drop(GlubRaceID.Ghost);
        Assert.Equal(GlubRaceID.Ghost, battle.GetPlayerManager(3)!.GlubRaceID);

        // One human, who casts what it doesn't own, for nothing.
        sandbox.OnHumanValueChanged(3, true, AIBehaviour.Mixed);
        Assert.Equal([3], battle.GetPlayerManagerList.Where(player => player.playerInfo.human).Select(player => player.index));
        var human = battle.GetPlayerManager(3)!;
        var glub = human.SpawnNewGlub(new(0, 6))!;
        game.Play(3);
        human.ActiveSpellGlubs.Add(glub);
        // Picks a spell that this player lacks. Mana may grow in the meantime, so the check is
        // only that none was taken.
        var (mana, spell) = (human.manaPoints, SpellSettings.GetSpellIDs().First(spell => !human.HasSpell(spell)));
        Assert.True(human.CastSpell(spell, glub.Object.Position, 1));
        Assert.True(human.manaPoints >= mana);

        // The arenas change without a frame in between, yet only the last one may remain.
        foreach (var world in MetagameInfo.Instance.WorldsData.GetWorldsIds()) sandbox.SelectArena(world, 0);
        game.Play(0.5);
        Assert.Equal(sandbox.arena, Assert.Single(game.Runtime.Scenes.All<Arena>()));
        var camera = Camera.Main!;
        // Twice the camera's size is the height of its view, and the aspect gives the width. The
        // camera must sit at the height that GroundView finds for a view of that size.
        var ground = new GroundView(sandbox.arena!).MiddleAt(0, new Vector2(camera.Aspect, 1) * (2 * camera.Size));
        Assert.Equal(ground, camera.Object.Position.Y, 0.1f);
        Assert.False(battle.GameHasEnded);
        Assert.Equal(0, counted);

        // Goes through the same calls as dragging a race into the player list, in that order.
        void Drop(GlubRaceID race)
        {
            sandbox.StartSelection(race);
            sandbox.OnPlayerManagerPointerEnter();
            sandbox.OnPlayerManagerDrop();
            sandbox.EndDragging();
        }
    }
}
