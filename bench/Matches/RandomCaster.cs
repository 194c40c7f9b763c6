/*
 * Casts for one player in an endless loop: it waits a random while, draws a spell that the mana
 * pays for and one of the player's own living creatures, and casts there. A turn is skipped while
 * no match is running, when nobody is alive or when nothing can be paid.
 */
using Engine;

namespace Tumbloo.Bench;

/// <summary>Plays for anybody by casting whatever it can pay on whomever it finds.</summary>
public sealed class RandomCaster : Component
{
    public required PlayerManager Player { get; init; }

    protected override void Started() => Run(Play());

    IEnumerator<Wait> Play()
    {
        while (true)
        {
            yield return Wait.Seconds(Game.Random.Range(0.2f, 3f));
            if (GameManager.Instance is not { GameIsPreparing: false, GameHasEnded: false } || Player.GetAliveGlubs.Count == 0) continue;
            var spells = Player.playerConfiguration.GetSpellIds().FindAll(spell => Player.playerConfiguration.GetSpellManaCost(spell) <= Player.manaPoints);
            if (spells.Count == 0) continue;
            var spell = spells[Game.Random.Range(0, spells.Count)];
            var place = Player.GetAliveGlubs[Game.Random.Range(0, Player.GetAliveGlubs.Count)].Object.Position;
            Player.beingCastedSpell = spell;
            var circle = Player.GetPlayerSpellCircle(spell, place);
            // The place was taken before this wait and stays the same, even if the creature moves
            // on meanwhile.
            yield return Wait.Seconds(0.1);
            Player.CastSpell(spell, place, circle.Object.LocalScale.X);
            circle.Hide();
        }
    }
}
