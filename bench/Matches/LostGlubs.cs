using Engine;

namespace Tumbloo.Bench;

/// <summary>Counts creatures that nobody can reach any more: in the ground, squeezed between two pieces of it, or out of the arena.</summary>
public sealed class LostGlubs(Runtime game, GameManager match)
{
    const int FramesBetweenLooks = 5;

    // A glide may cross a hill, and neighbours press each other into the ground for a moment.
    const int MostLooks = 25;

    readonly Dictionary<Glub, int> m_astray = [];
    readonly Rect m_arena = match.GetCurrentBounds();
    readonly uint m_solid = game.Physics.Layers.Mask(PhysicsLayers.Terrain, PhysicsLayers.Border);
    readonly Collider?[] m_found = new Collider?[1];
    readonly double m_began = game.Clock.Time;
    int m_frames;

    /// <summary>Who was lost where.</summary>
    public List<string> Fates { get; } = [];

    public void Watch()
    {
        if (++m_frames % FramesBetweenLooks != 0) return;
        foreach (var glub in match.GetPlayerManagerList.SelectMany(player => player.GetAliveGlubs))
        {
            if (!IsOutside(glub) && game.Physics.Overlapping(glub.Object.Position, glub.sizeFactor * 0.25f, m_solid, m_found) == 0) m_astray.Remove(glub);
            else if ((m_astray[glub] = m_astray.GetValueOrDefault(glub) + 1) == MostLooks) Note(glub, "in the ground");
        }

        foreach (var (glub, looks) in m_astray.Where(pair => pair.Key.isBeingDestroyed).ToList())
        {
            // Its end came before it was counted.
            if (looks < MostLooks && IsOutside(glub)) Note(glub, "outside");
            m_astray.Remove(glub);
        }
    }

    void Note(Glub glub, string where)
    {
        var (race, place, seconds) = (glub.playerManager.GlubRaceID, glub.Object.Position, game.Clock.Time - m_began);
        Fates.Add($"{Arena.Instance!.ArenaID}: {race} of size {glub.sizeLevel}, {where} at {place:0.0}, after {seconds:0} s");
    }

    bool IsOutside(Glub glub)
    {
        var place = glub.Object.Position;
        return place.X < m_arena.Min.X || place.X > m_arena.Max.X || place.Y < m_arena.Min.Y || place.Y > m_arena.Max.Y + ArenaBuilder.SkyHeight;
    }
}
