using System.Numerics;
using Engine;

namespace Tumbloo.Bench;

/// <summary>Plays like somebody who has understood two spells; slowly and not very exactly, unless it is <see cref="IsQuick"/>.</summary>
public sealed class Beginner : Component
{
    const float DangerDistance = 3;

    // How far it aims beside the right place, at most.
    const float Miss = 1.2f;

    public required PlayerManager Player { get; init; }

    public bool IsQuick { get; init; }

    protected override void Started() => Run(Play());

    IEnumerator<Wait> Play()
    {
        while (true)
        {
            yield return Wait.Seconds(IsQuick ? 0.3f : Game.Random.Range(1.5f, 4f));
            if (GameManager.Instance is not { GameIsPreparing: false, GameHasEnded: false } || Player.GetAliveGlubs.Count == 0) continue;
            var (spell, place) = Choose();
            if (Player.playerConfiguration.GetSpellManaCost(spell) > Player.manaPoints) continue;
            Player.beingCastedSpell = spell;
            var circle = Player.GetPlayerSpellCircle(spell, place + new Vector2(IsQuick ? 0 : Game.Random.Range(-Miss, Miss), 0));
            yield return Wait.Seconds(0.5);
            Player.CastSpell(spell, circle.Object.Position, circle.Object.LocalScale.X);
            circle.Hide();
        }
    }

    /// <summary>Half the time it grows where an enemy is near that is as big or bigger; else it has children where most are together.</summary>
    (SpellID Spell, Vector2 Place) Choose()
    {
        var enemies = GameManager.Instance!.GetPlayerManagerList.Where(player => player != Player).SelectMany(player => player.GetAliveGlubs).ToList();
        var mine = Player.GetAliveGlubs;
        var threatened = mine.FirstOrDefault(glub => enemies.Exists(enemy => Distance(glub, enemy) < DangerDistance && enemy.sizeFactor >= glub.sizeFactor));
        if (threatened != null && Game.Random.Range(0f, 1f) < 0.5f) return (SpellID.Grow, threatened.Object.Position);
        return (SpellID.Offspring, mine.MaxBy(glub => mine.Count(other => Distance(glub, other) < 2))!.Object.Position);
    }

    static float Distance(Glub a, Glub b) => Vector2.Distance(a.Object.Position, b.Object.Position);
}
