using System.Numerics;

namespace Tumbloo;

/// <summary>The board of a contest: the first three on a podium, the others in a list, and the player's plate always in sight.</summary>
public sealed class LeaderboardVisual : Component
{
    const string Entrance = "entrance";
    const float RowGap = 8;
    const float Pitch = LeaderboardEntry.RowHeight + RowGap;

    // The player's plate is higher than a row, and must not hide the next one when it is the first or last.
    const float Edge = (LeaderboardEntry.PlayerRowHeight - LeaderboardEntry.RowHeight) / 2;

    // The third step rises first.
    const float BetweenSteps = 0.12f;
    const float BetweenRows = 0.03f;
    const int RowsInSight = 10;

    readonly ClipPlayer m_animation = new() { Target = new object(), Unscaled = true };
    Control? m_playerPlate;
    Control? m_targetPlate;

    /// <summary>The champion's first.</summary>
    public required IReadOnlyList<Control> TopPlates { get; init; }
    public required ScrollView List { get; init; }

    /// <summary>Holds the player's plate; lies over the list.</summary>
    public required Control ParentContainer { get; init; }

    Control Container => List.Content!;

    public void Init(LeaderboardManager.LeaderboardState state)
    {
        var clip = new Clip();
        foreach (var (place, plate) in TopPlates.Index())
        {
            plate.Active = place < state.data.Count;
            if (!plate.Active) continue;
            plate.Get<LeaderboardEntry>().Init(state.data[place]);
            Rise(clip, plate, place);
        }

        Container.Height = Math.Max(0, state.data.Count - LeaderboardEntry.Podium) * Pitch - RowGap + 2 * Edge;
        foreach (var entry in state.data.Skip(LeaderboardEntry.Podium)) AddPlate(clip, entry);
        if (m_targetPlate != null) AddPlayerPlate(clip, state.data[state.playerPosition]);
        m_animation.Clips[Entrance] = clip;
        m_animation.Play(Entrance);
    }

    protected override void Created()
    {
        Object.Components.Add(m_animation);
        List.Moved += _ => UpdatePlayerPlatePos();
    }

    protected override void LateFrame() => UpdatePlayerPlatePos();

    /// <summary>The player's own row stays empty: the golden plate lies over it.</summary>
    void AddPlate(Clip clip, LeaderboardManager.LeaderboardEntryData entry)
    {
        var index = entry.place - LeaderboardEntry.Podium;
        var row = entry.isPlayer ? new Control { Size = new(LeaderboardEntry.RowWidth, LeaderboardEntry.RowHeight) } : LeaderboardEntry.Row();
        (row.Place, row.Offset) = (Places.Top, new(0, -Edge - index * Pitch));
        Container.Children.Add(row);
        if (entry.isPlayer) m_targetPlate = row;
        else row.Get<LeaderboardEntry>().Init(entry);
        if (index >= RowsInSight) return;
        clip.From(0.1f + index * BetweenRows, new Curve(new(0, 900, 0, -5000), new(0.25f, 0)), x => row.Offset = new(x, row.Offset.Y));
    }

    void AddPlayerPlate(Clip clip, LeaderboardManager.LeaderboardEntryData entry)
    {
        m_playerPlate = LeaderboardEntry.PlayerRow();
        ParentContainer.Children.Add(m_playerPlate);
        m_playerPlate.Get<LeaderboardEntry>().Init(entry);
        var plate = m_playerPlate;
        clip.From(0.55f, new Curve(new(0, 1100, 0, -6000), new(0.22f, 0)), x => plate.Offset = new(x, plate.Offset.Y))
            .From(0.77f, new Curve(new(0, 1), new(0.07f, 1.06f), new(0.18f, 1)), scale => plate.LocalScale = new(scale))
            .Once(0.77f, () => PopupMotion.Sound("Pop"));
    }

    /// <summary>In its place in the list, but never beyond the upper or lower edge.</summary>
    void UpdatePlayerPlatePos()
    {
        if (m_playerPlate == null || m_targetPlate == null) return;
        var middle = Container.LocalPosition.Y + m_targetPlate.LocalPosition.Y - LeaderboardEntry.RowHeight / 2;
        var reach = (List.Height - m_playerPlate.Height) / 2;
        m_playerPlate.Offset = new(m_playerPlate.Offset.X, Math.Clamp(middle, -reach, reach));
    }

    /// <summary>Out of the grass, with a little swing; then its creature drops onto it.</summary>
    static void Rise(Clip clip, Control step, int place)
    {
        var turn = LeaderboardEntry.Podium - 1 - place;
        var at = 0.05f + turn * BetweenSteps;
        var glub = step.Get<LeaderboardEntry>().Glub!;
        var ground = glub.Offset;
        clip.From(at, new Curve(new(0, 0, 0, 6), new(0.22f, 1.05f), new(0.34f, 1)), height => step.LocalScale = new(1, height))
            .Once(at, () => PopupMotion.Sound("Pop", 0.7f + 0.1f * turn))
            .From(at + 0.15f, new Curve(new(0, 700, 0, -1000), new(0.2f, 0, -5000, 0)), height => glub.Offset = ground + new Vector2(0, height))
            .From(at + 0.35f, new Curve(new(0, 1), new(0.06f, 0.82f), new(0.14f, 1.07f), new(0.22f, 1)), height => glub.LocalScale = new(2 - height, height));
        if (place == 0) clip.Once(at + 0.6f, () => glub.All<GlubIcon>(alsoInactive: false).FirstOrDefault()?.PlayCelebration());
    }
}
