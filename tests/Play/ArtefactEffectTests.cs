using System.Numerics;

namespace Tumbloo.Tests.Play;

/// <summary>The player casts against one opponent, whose first creature stands at 0.</summary>
public sealed class ArtefactEffectTests : IDisposable
{
    readonly MatchGame m_game = new(GlubRaceID.Origin, GlubRaceID.Origin);

    static PlayerManager Caster => MatchGame.Player(0);
    static PlayerManager Rival => MatchGame.Player(1);
    static WaterSuddenDeathController Water => WaterSuddenDeathController.Find()!;

    public void Dispose() => m_game.Dispose();

    [Fact]
    public void A_storm_kills_one_enemy_after_the_other_and_waits_while_the_match_is_paused()
    {
        for (var i = 0; i < 4; i++) MatchGame.Add(1, new(6 + 3 * i, 0.6f));
        var before = Caster.GlubsCount;
        Assert.True(Cast("Lightning", 2));
        m_game.Play(0.5);
        MatchGame.Match.PauseGame(true);
        m_game.Play(5);
        MatchGame.Match.PauseGame(false);
        Assert.Equal(5, Rival.GlubsCount);
        m_game.Play(0.8);
        Assert.Equal(4, Rival.GlubsCount);
        m_game.Play(5);
        Assert.Equal((before, 3), (Caster.GlubsCount, Rival.GlubsCount));
    }

    [Fact]
    public void A_storm_ends_with_the_match()
    {
        Cast("Lightning", 9);
        MatchGame.Match.ForceLoseByAmount();
        m_game.Play(4);
        Assert.False(Rival.FirstGlub!.isBeingDestroyed);
    }

    [Fact]
    public void The_sea_rises_for_a_flood_and_stands_still_when_plugged()
    {
        Water.SetBounds(-20, 20, 0, -30);
        var start = Water.GetWaterBodyBounds().Max.Y;
        Cast("Flood", 3);
        m_game.Play(5);
        var flooded = Water.GetWaterBodyBounds().Max.Y;
        Assert.Equal(start + 3, flooded, 0.1f);
        Cast("Parlo", 10);
        Cast("Flood", 3);
        m_game.Play(6);
        Assert.Equal(flooded, Water.GetWaterBodyBounds().Max.Y, 0.01f);
    }

    static bool Cast(string effect, float first, float second = 0, Vector2 at = default, params Glub[] targets)
    {
        Caster.playerInfo.installedArtefacts =
        [
            new() { artefactId = effect, effectId = effect, isActive = true, customParam1 = first, customParam2 = second, numberOfUses = 1 },
        ];
        Caster.SetupArtefacts();
        Caster.ActiveSpellGlubs.AddRange(targets);
        return Caster.CastArtefactSpell(effect, at);
    }
}
