using System.Numerics;
using Engine;

namespace Tumbloo.Bench;

/// <summary>Plays as well as somebody who sees at once what each spell would do in each place.</summary>
public sealed class Expert : Component
{
    // How many creatures more, or fewer of others, a point of mana must bring; with full mana anything will do.
    const float LeastWorth = 0.3f;

    // What it is worth that all creatures, and all their children, are bigger than the others.
    const float GrownHeirs = 4;

    // For fewer, Offspring costs too much.
    const int Crowd = 4;

    // What a rival's creature is worth: its loss helps the other rival as much.
    const float Prey = 0.6f;

    List<Glub> m_others = [];

    public required PlayerManager Player { get; init; }

    public Habit? Habit { get; init; }

    /// <summary>Between two ideas.</summary>
    public float TimeToThink { get; init; } = 0.3f;

    protected override void Started() => Run(Play());

    IEnumerator<Wait> Play()
    {
        while (true)
        {
            yield return Wait.Seconds(TimeToThink);
            if (GameManager.Instance is not { GameIsPreparing: false, GameHasEnded: false } match || Player.GetAliveGlubs.Count == 0) continue;
            m_others = [.. match.GetPlayerManagerList.Where(player => player != Player).SelectMany(player => player.GetAliveGlubs)];
            if (Player.GetActiveArtefacts.FirstOrDefault() is { canBeCast: true } artefact
                && new ArtefactMoments(Player, m_others).Find(artefact) is { } target)
            {
                var pointer = artefact.GetFingerPointer();
                pointer?.Show();
                pointer?.Object.Position = target;
                yield return Wait.Seconds(0.4);
                Player.CastArtefactSpell(artefact.artefactData.artefactId, target);
                pointer?.Hide();
                continue;
            }

            var (spell, place, worth) = Best();
            if (worth < (Player.hasFullManaPoints ? 0.01f : LeastWorth)) continue;
            Player.beingCastedSpell = spell;
            var circle = Player.GetPlayerSpellCircle(spell, place);
            yield return Wait.Seconds(0.4);
            Player.CastSpell(spell, place, circle.Object.LocalScale.X);
            circle.Hide();
        }
    }

    (SpellID Spell, Vector2 Place, float Worth) Best()
    {
        var best = (SpellID.Offspring, Vector2.Zero, Worth: 0f);
        foreach (var spell in Player.playerConfiguration.GetSpellIds())
        {
            var cost = Player.playerConfiguration.GetSpellManaCost(spell);
            if (cost > Player.manaPoints || Habit?.Allows(spell) == false) continue;
            var radius = Player.playerConfiguration.GetSpellCastRadius(spell) * Player.playerInfo.castRadiusBonus;
            foreach (var middle in Player.GetAliveGlubs)
            {
                var place = middle.Object.Position;
                var targets = Player.GetAliveGlubs.Where(glub => Vector2.Distance(glub.Object.Position, place) < radius + glub.sizeFactor / 2).ToList();
                var worth = Worth(spell, targets, place, radius) / Math.Max(1, cost);
                if (worth > best.Worth) best = (spell, place, worth);
            }
        }

        return best;
    }

    /// <summary>How many creatures a spell on these brings or saves, or takes from others.</summary>
    float Worth(SpellID spell, List<Glub> targets, Vector2 middle, float radius)
    {
        var step = Temp.Settings.general!.upgradeSizeStep * Player.playerConfiguration.GetGrowSpellMultipler();
        return spell switch
        {
            SpellID.Offspring => (targets.Count < Crowd ? 0.3f : 1) * targets.Count,
            SpellID.Grow => GrownHeirs * PartOutgrown() + 0.7f * Met(0.3f, WouldEat),
            SpellID.Subdivide => targets.Sum(glub => glub.sizeLevel) * Player.playerConfiguration.GetSubdivideSpellMultipler() - Met(1, IsPrey),
            SpellID.Jump => 0.4f * (Met(4, IsPrey) - 2 * Met(1, IsPrey)) - 0.3f * Threatened(3),
            SpellID.Attract => 0.6f * (Met(1.5f * radius - 1, IsPrey) - Met(0.2f, IsPrey)) - 0.7f * Threatened(1.5f * radius - 1),
            SpellID.Explosion => 0.7f * Threatened(0.7f) - 0.5f * Met(0.7f, IsPrey),
            SpellID.Mirror => 0.7f * (Met(0.3f, IsPrey, 2 * middle.X) - Met(0.3f, IsPrey)) + Threatened(0.5f) - Threatened(1, 2 * middle.X) - 1,
            SpellID.Tower => Water is { IsStarted: true } water ? 0.7f * targets.Count(glub => glub.GetBounds.Min.Y < water.GetWaterBodyBounds().Max.Y + 1) : 0,
            // Only for who has won the fight and needs nothing but children.
            SpellID.Shrink => m_others.Count * 2 < Player.GetAliveGlubs.Count ? 0.1f * targets.Count(glub => glub.sizeLevel > 0) : 0,
            SpellID.Impulse or SpellID.Slide => 0.2f * targets.Count(glub => glub.GetAccumulatedSpellValue(spell) == 0),
            _ => 0.05f,
        };

        // Over all pairs of one of mine and one of the others.
        float PartOutgrown() =>
            (float)targets.Sum(glub => m_others.Count(other => WouldEat(glub, other))) / Player.GetAliveGlubs.Count / Math.Max(1, m_others.Count);

        bool WouldEat(Glub glub, Glub other) => !IsPrey(glub, other) && other.sizeFactor < glub.sizeFactor + step;

        // What those of the others are worth whom any target comes close to, from where it stands or from the other side of the middle.
        float Met(float gap, Func<Glub, Glub, bool> isMeant, float? mirror = null) =>
            Prey * m_others.Count(other => targets.Exists(glub => isMeant(glub, other) && IsNear(Place(glub, mirror), glub, other, gap)));

        int Threatened(float gap, float? mirror = null) =>
            targets.Count(glub => m_others.Exists(other => IsPrey(other, glub) && IsNear(Place(glub, mirror), glub, other, gap)));

        static Vector2 Place(Glub glub, float? mirror) => mirror is { } twice ? glub.Object.Position with { X = twice - glub.XCoord } : glub.Object.Position;
    }

    static bool IsPrey(Glub eater, Glub other) => other.sizeFactor < eater.sizeFactor;

    static bool IsNear(Vector2 place, Glub glub, Glub other, float gap) =>
        Vector2.Distance(place, other.Object.Position) < gap + (glub.sizeFactor + other.sizeFactor) / 2;

    WaterSuddenDeathController? Water => Game.Scenes.FindFirst<WaterSuddenDeathController>();
}
