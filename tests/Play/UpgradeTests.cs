/*
 * Measures whether an upgrade or an artefact makes a player stronger, by comparing two players of
 * one match who differ in nothing else. Join prepares each player and Strength reads the value
 * that the upgrade should raise. For a sorcerer the width of the spell circle is compared instead.
 */
using Engine;
using static Tumbloo.UpgradeID;

namespace Tumbloo.Tests.Play;

public sealed class UpgradeTests
{
    /// <summary>Two join a match, one of them with something that a race gains at a level.</summary>
    [Theory]
    [InlineData(AdditionalSizesOnStart, SpellID.Jump)]
    [InlineData(MultiplierCastRadius, SpellID.Jump)]
    [InlineData(MultiplierSpellJump, SpellID.Jump)]
    [InlineData(MultiplierSpellGrow, SpellID.Grow)]
    [InlineData(MultiplierSpellSubdivide, SpellID.Subdivide)]
    public void What_a_level_brings_is_felt_in_a_match(UpgradeID gain, SpellID spell)
    {
        using var game = new MatchGame(GlubRaceID.Origin);
        PlayerManager[] players = [Join(1), Join(2, gain)];
        game.Play(0.1);
        // Both grow by the same step, so a difference in their counts still comes from the
        // upgrade.
        if (spell == SpellID.Subdivide) Array.ForEach(players, player => player.FirstGlub!.UpgradeSize(playVFX: false));
        game.Play(1);
        foreach (var player in players) SpellFactory.CreateSpell(spell).Cast([player.FirstGlub!], player.FirstGlub!.Object.Position, 1, isHuman: false);
        // Strength is read this soon after the cast because a jump is measured by height, which is
        // gone after landing.
        game.Play(0.3);
        // The margin of five in a hundred keeps small differences in movement from passing as a
        // gain: against a strength of 2, the other must exceed 2.1.
        Assert.True(Strength(players[1]) > 1.05f * Strength(players[0]), $"{Strength(players[0])}, {Strength(players[1])}");

        PlayerManager Join(int index, params List<UpgradeID> gains)
        {
            var spot = game.Game.Add(new SceneObject("Spot") { LocalPosition = new(6 * index, 0.5f) });
            var player = MatchGame.Match.CreatePlayerManager(spot, new(index));
            player.RemoveAI();
            // Without AI and reproduction, nothing but the spell cast here should change how many
            // creatures there are or how big they get.
            player.reproductionActive = false;
            MatchGame.Teach(player, spell);
            UpgradesDatabase.UpgradeMe(player.playerConfiguration, gains);
            return player;
        }

        // What is read depends on the gain. AdditionalSizesOnStart and MultiplierSpellGrow both
        // end in the last case, the size of the first creature.
        float Strength(PlayerManager player) => gain switch
        {
            MultiplierCastRadius => player.GetPlayerSpellCircle(spell, default).Object.LocalScale.X,
            MultiplierSpellJump => player.FirstGlub!.Object.Position.Y,
            MultiplierSpellSubdivide => player.GlubsCount,
            _ => player.FirstGlub!.sizeFactor,
        };
    }

    [Fact]
    public void A_sorcerer_casts_in_wider_circles()
    {
        using var game = new MatchGame(GlubRaceID.Origin, GlubRaceID.Origin);
        var (sorcerer, other) = (MatchGame.Player(0), MatchGame.Player(1));
        // The parameter is added to one, so 0.5 makes the circle 1.5 times as wide. Setting the
        // artefact does not do this alone: ApplyPassiveEffects has to run before the width is
        // read.
        sorcerer.playerInfo.installedArtefacts = [new() { effectId = "Sorcerer", customParam1 = 0.5f }];
        PassiveArtefactEffectManager.ApplyPassiveEffects(sorcerer.playerInfo);
        Assert.Equal(1.5f * WidthOf(other), WidthOf(sorcerer), 0.01f);

        static float WidthOf(PlayerManager player)
        {
            MatchGame.Teach(player, SpellID.Jump);
            return player.GetPlayerSpellCircle(SpellID.Jump, default).Object.LocalScale.X;
        }
    }
}
