/*
 * Started runs a loop that takes the two spells in turn, waits until the match is on, a creature
 * lives and the mana suffices, then casts where most of its own creatures stand within a distance
 * of 2.
 */
using System.Numerics;
using Engine;

namespace Tumbloo.Bench;

/// <summary>Doesn't look at others at all: has children and divides where most of its own are, as fast as mana allows.</summary>
public sealed class Masher : Component
{
    static readonly SpellID[] Liked = [SpellID.Offspring, SpellID.Subdivide];

    public required PlayerManager Player { get; init; }

    protected override void Started() => Run(Play());

    IEnumerator<Wait> Play()
    {
        // The count also moves past a spell that the player doesn't have, so whoever has just one
        // of the two casts that one each time.
        for (var next = 0; ; next++)
        {
            var spell = Liked[next % Liked.Length];
            if (!Player.playerConfiguration.HasSpell(spell)) continue;
            while (GameManager.Instance is not { GameIsPreparing: false, GameHasEnded: false } || Player.GetAliveGlubs.Count == 0
                   || Player.manaPoints < Player.playerConfiguration.GetSpellManaCost(spell))
                yield return Wait.Seconds(0.2);
            var mine = Player.GetAliveGlubs;
            var place = mine.MaxBy(glub => mine.Count(other => Vector2.Distance(glub.Object.Position, other.Object.Position) < 2))!.Object.Position;
            Player.beingCastedSpell = spell;
            var circle = Player.GetPlayerSpellCircle(spell, place);
            yield return Wait.Seconds(0.3);
            Player.CastSpell(spell, place, circle.Object.LocalScale.X);
            circle.Hide();
        }
    }
}
