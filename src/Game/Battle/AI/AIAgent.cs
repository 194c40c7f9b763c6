using Engine;

namespace Tumbloo.AI;

/// <summary>Plays for a participant who isn't human.</summary>
public class AIAgent : Component
{
    const float ThinkingInterval = 0.1f;

    int m_lastMana;

    public int playerIndex { get; set; }

    public AIBehaviour behaviour { get; set; }

    protected override void Started() => Run(ThinkAboutSpells());

    IEnumerator<Wait> ThinkAboutSpells()
    {
        while (true)
        {
            yield return Wait.Seconds(ThinkingInterval);
            if (GameManager.Instance is not { GameIsPreparing: false, GameHasEnded: false } || Object.Parent?.Get<PlayerManager>() is not { } player) continue;
            var mana = (int)player.manaPoints;
            var isWorthIt = mana > m_lastMana || player.hasFullManaPoints;
            m_lastMana = mana;
            if (!isWorthIt || !player.spellsCastingEnabled) continue;
            var spells = player.playerConfiguration.GetSpellIds().FindAll(spell => player.playerConfiguration.GetSpellManaCost(spell) <= player.manaPoints);
            var blobs = BlobCalculator.Compute(player);
            if (spells.Count == 0 || blobs.Count == 0) continue;
            var spell = spells[Game.Random.Range(0, spells.Count)];
            var blob = blobs.MaxBy(candidate => candidate.NumGlubs)!;
            var target = Game.Random.Range(0, 2) == 0 ? blob.LeftmostGlub : blob.RightmostGlub;
            player.beingCastedSpell = spell;
            var circle = player.GetPlayerSpellCircle(spell, target.Object.Position);
            // As long as a person takes to aim.
            yield return Wait.Seconds(Game.Random.Range(0.5f, 1f));
            player.CastSpell(spell, circle.Object.Position, circle.Object.LocalScale.X);
            circle.Hide();
        }
    }
}
