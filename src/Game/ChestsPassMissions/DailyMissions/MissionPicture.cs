using DailyMissionId = Tumbloo.DailyMissionsSettings.DailyMissionId;

namespace Tumbloo;

/// <summary>Who does a mission, or what is counted: a living creature that looks out of its frame, or a sign.</summary>
public sealed class MissionPicture : Control
{
    readonly Control m_place = new() { Size = new(160), Place = Places.Bottom, Offset = new(0, -4) };
    (GlubRaceID race, Picture? sign)? m_shown;
    GlubIcon? m_glub;

    public MissionPicture()
    {
        Size = new(150, 132);
        Touchable = false;
        Children.Add(m_place);
    }

    /// <summary>How large the creature is beside its usual size.</summary>
    public float Growth
    {
        set => m_place.LocalScale = new(value);
    }

    public void Show(MissionKey mission)
    {
        var shown = Choose(mission);
        if (m_shown == shown) return;
        m_shown = shown;
        foreach (var old in m_place.Children) old.Destroy();
        m_glub = null;
        if (shown.sign != null) m_place.Children.Add(new Image { Picture = shown.sign, Size = new(116) });
        else m_glub = GlubFactory.CreateUIGlub(shown.race, m_place);
    }

    public void Cheer() => m_glub?.PlayCelebration();

    /// <summary>The race that the mission is about, the glutton for all that is eaten, and else the player's own.</summary>
    static (GlubRaceID race, Picture? sign) Choose(MissionKey mission)
    {
        if (mission.GetGlubRaceIDFromKeyValue() is var race && race != GlubRaceID.Undefined) return (race, null);
        return mission.GetDailyMissionIdFromKeyValue() switch
        {
            DailyMissionId.EatGlubs or DailyMissionId.EatTreesBushes => (GlubRaceID.Glutton, null),
            DailyMissionId.EatDistinctEnemies or DailyMissionId.WinMatchesAteAllEnemies => (GlubRaceID.Glutton, null),
            DailyMissionId.OpenChests => (race, Picture.At("Art/Chests/Standard.svg")),
            DailyMissionId.SpendCoins => (race, Icons.Coin),
            _ => (MetagameInfo.Instance.PlayerGlubSelected, null),
        };
    }
}
