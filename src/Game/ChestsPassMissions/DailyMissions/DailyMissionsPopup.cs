/*
 * Builds the popup and keeps one plate for each place in the list, from the top down. Events about
 * missions lead to Refresh, which updates the time at once but leaves the plates to LateFrame,
 * except on opening. RefreshPlates then asks the manager for the sorted keys, matches them with
 * the plates it has and moves these to their places. The popup holds no mission data of its own.
 */
using static KModules.Localization.Identifiers;

namespace Tumbloo;

/// <summary>The list of missions: what can be collected comes first, what is done last, and below it when the next ones come.</summary>
public sealed class DailyMissionsPopup : SimplePopup, IPopup
{
    const float Gap = 26;

    /// <summary>
    /// The index is the place in the list, 0 at the top. Plates are swapped and added here but not
    /// removed.
    /// </summary>
    readonly List<DailyMissionPlate> m_plates = [];
    bool m_mustRefreshPlates;
    /// <summary>
    /// Closing on request and being destroyed both call TellClosed, and this lets the event out
    /// only once.
    /// </summary>
    bool m_closed;

    /// <summary>Grows with each plate.</summary>
    public required Control Container { get; init; }

    /// <summary>Hidden as long as nothing replaces the missions.</summary>
    public required Control BottomTimerPanel { get; init; }
    public required Label TimerText { get; init; }

    public static string Path => "Popups/StageSelection/DailyMissionsPopup";

    static DailyMissionsManager Missions => DailyMissionsManager.instance;

    public static Control Build()
    {
        var plates = new Control { Name = "Plates", Size = new(DailyMissionPlate.Width, 0) };
        var time = new Label { Look = Looks.OnBar with { Size = 32 } };
        var clock = new Image { Picture = Icons.Clock, Size = new(38) };
        var pill = new Row { Plate = Looks.Bar, Padding = new(16, 6, 28, 6), Spacing = 12, Children = { clock, time } };
        var caption = new Label { Look = Looks.OnCard with { Size = 32 }, Components = { new LocalizedText(TB_STR_NEW_MISSIONS_IN) } };
        var timer = new Row { Spacing = 16, Children = { caption, pill } };
        var card = new PopupCard(TB_STR_MISSIONS)
        {
            Padding = new(54, 46, 54, 0),
            Spacing = 30,
            Children = { plates, timer },
        };
        var close = card.AddCloseButton();
        close.Tag = "MissionCloseButton";
        return PopupMotion.OnVeil(new DailyMissionsPopup { Area = card, CloseButton = close, Container = plates, BottomTimerPanel = timer, TimerText = time });
    }

    public void Refresh(bool instant)
    {
        if (IsClosing) return;
        BottomTimerPanel.Active = Missions.IsMissionTimerActivated();
        ShowTime();
        // Waiting for the late frame also lets the manager answer the same event first, so that
        // the plates show what it stored.
        if (instant) RefreshPlates(instant);
        else m_mustRefreshPlates = true;
    }

    protected override void Opened()
    {
        AnalyticsController.Instance.OnDailyMissionPopupShown();
        Missions.DailyMissionsAreIntroduced();
        // Fills the list before any event can arrive, with the plates in place rather than
        // gliding.
        Refresh(instant: true);
        this.Listen<TimerSecondsChanged>(OnTimerSecondsChanged);
        this.Listen<TimerFired>(OnTimerFired);
        this.Listen<DailyMissionCollected>(OnCollected);
        this.Listen<DailyMissionRefreshed>(OnRefreshed);
        this.Listen<DailyMissionCompleted>(OnCompleted);
        this.Listen<GlubPassPremiumChanged>(OnPremiumChanged);
        EventManager.Instance.Raise(new DailyMissionPopupShown());
    }

    protected override void CloseRequested()
    {
        TellClosed();
        Close();
    }

    // Also when it goes with its scene.
    protected override void Destroyed() => TellClosed();

    protected override void LateFrame()
    {
        // One collected mission raises several events.
        if (m_mustRefreshPlates) RefreshPlates(instant: false);
        m_mustRefreshPlates = false;
    }

    void RefreshPlates(bool instant)
    {
        var keys = Missions.GetActiveMissions(sorted: true).normalMissions;
        // Places beyond the player's missions show locked plates: with 2 missions and a table that
        // goes up to 5, plates 3 to 5 are locked.
        var count = Math.Max(keys.Count, MetagameInfo.Instance.MissionsData.GetNormalMissionsAmount());
        for (var i = 0; i < count; i++)
        {
            // Places before i are settled, so only later plates are swapped in. Plates A, B, C for
            // the keys C, A, B become C, B, A and then C, A, B.
            if (i < keys.Count && FindPlate(keys, i) is var found && found > i) (m_plates[i], m_plates[found]) = (m_plates[found], m_plates[i]);
            var (plate, isNew) = GetPlate(i);
            if (i < keys.Count) plate.SetupUnlocked(keys[i], isGlubPass: false);
            else plate.SetupLocked(i + 1);
            // A new plate has no former place to glide from, so it is put down at once.
            plate.PlaceAt(new(0, -i * (DailyMissionPlate.Height + Gap)), instant || isNew);
        }
    }

    /// <summary>A mission keeps its plate, which glides to its new place; a new one takes that of a mission that is gone.</summary>
    int FindPlate(List<MissionKey> keys, int index)
    {
        // GetPlate adds a plate whenever one is lacking, so index is at most the number of plates
        // and a valid start for the search.
        var known = m_plates.FindIndex(index, plate => plate.Shows(keys[index]));
        // If this finds none either, the result is -1, and the caller uses the plate at that place
        // or builds one.
        return known >= 0 ? known : m_plates.FindIndex(index, plate => !keys.Exists(plate.Shows));
    }

    (DailyMissionPlate plate, bool isNew) GetPlate(int index)
    {
        if (index < m_plates.Count) return (m_plates[index], false);
        var item = DailyMissionPlate.Build();
        item.Components.Add(new Appearing { Delay = 0.06 * index });
        // There is one gap fewer than plates: three plates take three heights and 2 * 26.
        Container.Height = (index + 1) * (DailyMissionPlate.Height + Gap) - Gap;
        Container.Children.Add(item);
        m_plates.Add(item.Get<DailyMissionPlate>());
        return (m_plates[index], true);
    }

    /// <summary>
    /// The seconds are below 0 when the reset is overdue or the missions are those of beginners,
    /// hence the lower limit.
    /// </summary>
    void ShowTime() => TimerText.Text = TimersManager.Format(Math.Max(0, Missions.GetResetSeconds()), 3);

    void TellClosed()
    {
        if (m_closed) return;
        m_closed = true;
        EventManager.Instance.Raise(new DailyMissionPopupClosed());
    }

    void OnTimerSecondsChanged(TimerSecondsChanged changed)
    {
        if (changed.timerId == TimerId.DailyMissionsReset) ShowTime();
    }

    /// <summary>
    /// The manager answers this event too, with new missions or, if the clock says it is too early,
    /// a new countdown.
    /// </summary>
    void OnTimerFired(TimerFired fired)
    {
        if (fired.timerId == TimerId.DailyMissionsReset) Refresh(instant: false);
    }

    /// <summary>
    /// A collected mission now sorts behind the others, so its plate moves down.
    /// </summary>
    void OnCollected(DailyMissionCollected collected) => Refresh(instant: false);

    void OnRefreshed(DailyMissionRefreshed refreshed) => Refresh(instant: false);

    /// <summary>
    /// A completed mission sorts first, so its plate moves up.
    /// </summary>
    void OnCompleted(DailyMissionCompleted completed) => Refresh(instant: false);

    void OnPremiumChanged(GlubPassPremiumChanged changed) => Refresh(instant: false);
}
