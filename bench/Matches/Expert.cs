using System.Numerics;
using Engine;

namespace Tumbloo.Bench;

/// <summary>Plays as well as somebody who sees everything around at once, and knows from many matches what each spell is worth there.</summary>
public sealed class Expert : Component
{
    public required PlayerManager Player { get; init; }

    public Habit? Habit { get; init; }

    public Experience Experience { get; init; } = Experience.Best;

    /// <summary>Between two ideas.</summary>
    public float TimeToThink { get; init; } = 0.3f;

    protected override void Started() => Run(Play());

    IEnumerator<Wait> Play()
    {
        while (true)
        {
            yield return Wait.Seconds(TimeToThink);
            if (GameManager.Instance is not { GameIsPreparing: false, GameHasEnded: false } match || Player.GetAliveGlubs.Count == 0) continue;
            var moment = new Moment(Player, match);
            if (Player.GetActiveArtefacts.FirstOrDefault() is { canBeCast: true } artefact
                && new ArtefactMoments(Player, moment.Others).Find(artefact) is { } target)
            {
                var pointer = artefact.GetFingerPointer();
                pointer?.Show();
                pointer?.Object.Position = target;
                yield return Wait.Seconds(0.4);
                Player.CastArtefactSpell(artefact.artefactData.artefactId, target);
                pointer?.Hide();
                continue;
            }

            // The best may be too dear as yet: then it saves up.
            if (Best(moment) is not var (spell, place) || Player.playerConfiguration.GetSpellManaCost(spell) > Player.manaPoints) continue;
            Player.beingCastedSpell = spell;
            var circle = Player.GetPlayerSpellCircle(spell, place);
            yield return Wait.Seconds(0.4);
            Player.CastSpell(spell, place, circle.Object.LocalScale.X);
            circle.Hide();
        }
    }

    /// <summary>None while nothing is worth its mana.</summary>
    (SpellID Spell, Vector2 Place)? Best(Moment moment)
    {
        (SpellID, Vector2)? best = null;
        var (most, configuration) = (0f, Player.playerConfiguration);
        Span<float> seen = stackalloc float[Moment.Sights];
        foreach (var spell in configuration.GetSpellIds())
        {
            if (Habit?.Allows(spell) == false) continue;
            // With full mana nothing is gained by waiting.
            var price = Player.hasFullManaPoints ? 0 : configuration.GetSpellManaCost(spell);
            foreach (var place in moment.Places)
            {
                if (!moment.Look(spell, place, seen) || Experience.Worth(spell, seen) - price is not (> 0 and var gain) || gain <= most) continue;
                (best, most) = ((spell, place), gain);
            }
        }

        return best;
    }
}
