/*
 * Builds a small match from an arena, water and a GameManager for tests to play in. The
 * constructor fills the static match data before it adds the GameManager, which works from them,
 * and runs one frame to start it. Tests then add creatures with Add and let time pass with Play.
 * The static members go through GameManager.Instance, so just one match can be in use at a time.
 */
using System.Numerics;
using Engine;

namespace Tumbloo.Tests.Play;

/// <summary>A match on a flat field, 40 wide, without camera and interface. Each participant begins with one creature, 8 apart.</summary>
public sealed class MatchGame : IDisposable
{
    readonly TestGame m_game = new();

    /// <param name="races">The first is the player's.</param>
    public MatchGame(params GlubRaceID[] races)
    {
        var game = m_game.Runtime;
        // Has to come before the field, which asks for the number of the terrain layer.
        PhysicsLayers.Arrange(game.Physics.Layers);
        GlubTemplates.AddTo(game.Resources);
        var spots = new SceneObject("Spots");
        // Gives the places -8, 0, 8 and so on, half a unit above the ground, whose surface lies at
        // height 0.
        for (var i = 0; i < races.Length; i++) spots.Children.Add(new SceneObject("Spot") { LocalPosition = new(8 * i - 8, 0.5f) });
        m_game.Add(new SceneObject("Field")
        {
            Layer = game.Physics.Layers.Number(PhysicsLayers.Terrain),
            Components =
            {
                new Arena { ArenaID = "Field", StartingSpots = spots },
                new PolygonCollider { Outlines = [[new(-20, -4), new(20, -4), new(20, 0), new(-20, 0)]] },
            },
            Children = { spots },
        });
        MatchInfo.instance.playersInfos = [.. races.Select((race, i) => new MatchInfo.PlayerInfo(i)
        {
            human = i == 0,
            nickname = $"Player {i}",
            mmrInfo = new() { glubRaceId = race, eloInfo = new() { skill = 1000 } },
        })];
        // The first spot is the player's.
        MetagameInfo.Instance.MatchSettingsOverride = new() { numEnemies = races.Length - 1, neededGlubsToWin = 50, forcedPlayerStartingSpotIndex = 0 };
        m_game.Add(new SceneObject("Water") { Components = { new WaterSuddenDeathController() } });
        m_game.Add(new SceneObject("Match") { Components = { new GameManager() } });
        m_game.Frame();
        // The players are there only after the frame above. With reproduction off, the counts in a
        // test depend on what the test itself sets going.
        foreach (var player in Match.GetPlayerManagerList) player.reproductionActive = false;
    }

    public static GameManager Match => GameManager.Instance!;

    public TestGame Game => m_game;

    public static PlayerManager Player(int index) => Match.GetPlayerManager(index)!;

    public void Play(double seconds) => m_game.Play(seconds);

    /// <summary>Another creature of a participant, some sizes bigger than a new one.</summary>
    public static Glub Add(int player, Vector2 place, int sizes = 0)
    {
        var glub = Player(player).SpawnNewGlub(place)!;
        for (var i = 0; i < sizes; i++) glub.UpgradeSize(playVFX: false);
        return glub;
    }

    /// <summary>Lets it cast a spell in a circle of 3 for 4 mana.</summary>
    public static void Teach(PlayerManager caster, SpellID spell)
    {
        var loadout = caster.playerConfiguration;
        if (!loadout.HasSpell(spell)) loadout.AddSpellData(spell, SpellFactory.CreateSpellData(spell));
        loadout.SetSpellManaCost(spell, 4);
        loadout.SetSpellCastRadius(spell, 3);
        // Comes last, so that the spells are set up with the new cost and radius.
        caster.SetupSpells();
    }

    public void Dispose() => m_game.Dispose();
}
