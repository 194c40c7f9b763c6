namespace Tumbloo;

/// <summary>
/// The energy that matches cost. One point comes back after each period; when the next one is due is an instant on the
/// device's clock, so time counts whether the game runs, sleeps or is closed.
/// </summary>
public sealed class EnergyManager : Singleton<EnergyManager>
{
    const string s_playPrefsEnergyKey = "energy";
    const string s_playPrefsSpentEnergyKey = "energy_spent_overall";
    const string s_playPrefsGainedEnergyKey = "energy_gained_overall";

    State m_stored = new();
    DateTimeOffset m_nextPointDue;

    public int currentEnergy { get; private set; }

    public int maxEnergy => Temp.Settings.energy?.maxEnergy ?? 0;

    public int energySpentOverall => Game.Preferences.ReadInt(s_playPrefsSpentEnergyKey);

    public int energyGainedOverall => Game.Preferences.ReadInt(s_playPrefsGainedEnergyKey);

    static double Period => Math.Max(1, Temp.Settings.energy?.energyReplenish.secondsValue ?? 0);

    public bool IsFull() => currentEnergy >= maxEnergy;

    public int EnergyMissing() => Math.Max(0, maxEnergy - currentEnergy);

    /// <summary>Seconds until the next point; 0 when full.</summary>
    public int ReplenishSeconds() => TimersManager.Instance.SecondsLeft(TimerId.Energy);

    public void AddEnergy(int energy, string reason) => AddEnergy(energy, reason, Game.Clock.LocalNow.AddSeconds(Period));

    public void Refill(string reason) => AddEnergy(maxEnergy, reason);

    public void SpendEnergy(int energy)
    {
        if (currentEnergy < energy)
        {
            Game.Log.Error("An attempt to spend unavailable energy");
            return;
        }

        if (IsFull()) m_nextPointDue = Game.Clock.LocalNow.AddSeconds(Period);
        Change(-energy);
        Game.Preferences.WriteInt(s_playPrefsSpentEnergyKey, energySpentOverall + energy);
    }

    /// <summary>Credits what time gave back. Harmless at any moment.</summary>
    public void RecalcAfterOffline()
    {
        if (StoredRecord.Read<State>(s_playPrefsEnergyKey) is not { } state)
        {
            AddEnergy(maxEnergy, "initial");
            return;
        }

        m_stored = state;
        currentEnergy = Math.Clamp(state.energy, 0, maxEnergy);
        // What can't be read is long past, which fills the energy.
        m_nextPointDue = StoredTime.Read(state.replenishTimestamp);
        CreditDuePoints();
    }

    public void ScheduleLocalNotifications()
    {
        NotificationsManager.Instance.CancelLocalNotification(LocalNotificationsId.FullEnergy);
        if (IsFull()) return;
        var seconds = ReplenishSeconds() + (EnergyMissing() - 1) * (int)Period;
        if (seconds > 0) NotificationsManager.Instance.ScheduleLocalNotification(LocalNotificationsId.FullEnergy, seconds);
    }

    protected override void Created()
    {
        this.Listen<TimerFired>(OnTimerFired);
        this.Listen<MatchPlayed>(OnMatchPlayed);
        RecalcAfterOffline();
    }

    void OnTimerFired(TimerFired fired)
    {
        if (fired.timerId == TimerId.Energy) CreditDuePoints();
    }

    void OnMatchPlayed(MatchPlayed match)
    {
        if (Temp.Settings.energy is not { } settings) return;
        if (match.isTutorial) AddEnergy(settings.matchEnergyCost, "tutorial_refund");
        else if (match.victory && settings.victoryReturn) AddEnergy(settings.matchEnergyCost, "match_refund");
    }

    void CreditDuePoints()
    {
        var now = Game.Clock.LocalNow;
        var late = (now - m_nextPointDue).TotalSeconds;
        if (IsFull() || late < 0)
        {
            if (late < -Period)
            {
                // Somebody who set the clock back waits no longer than anybody else.
                m_nextPointDue = now.AddSeconds(Period);
                SaveState();
            }

            Arm();
            return;
        }

        var points = (int)Math.Min(Math.Floor(late / Period) + 1, EnergyMissing());
        AddEnergy(points, "timer", now.AddSeconds(Period - late % Period));
    }

    void AddEnergy(int energy, string reason, DateTimeOffset nextPointDue)
    {
        if (energy == 0) return;
        if (IsFull())
        {
            Game.Log.Warn("An attempt to add energy while full");
            return;
        }

        m_nextPointDue = nextPointDue;
        var gained = Math.Min(energy, EnergyMissing());
        Change(gained);
        Game.Preferences.WriteInt(s_playPrefsGainedEnergyKey, energyGainedOverall + gained);
        AnalyticsController.Instance.OnEnergyGained(gained, reason);
    }

    void Change(int difference)
    {
        var old = currentEnergy;
        currentEnergy += difference;
        Arm();
        SaveState();
        ScheduleLocalNotifications();
        EventManager.Instance.Raise(new EnergyChanged { oldValue = old, newValue = currentEnergy });
    }

    void SaveState()
    {
        (m_stored.energy, m_stored.replenishTimestamp) = (currentEnergy, StoredTime.Write(IsFull() ? default : m_nextPointDue));
        StoredRecord.Write(s_playPrefsEnergyKey, m_stored);
    }

    void Arm()
    {
        if (IsFull()) TimersManager.Instance.StopTimer(TimerId.Energy);
        else TimersManager.Instance.SetupTimer(TimerId.Energy, (float)(m_nextPointDue - Game.Clock.LocalNow).TotalSeconds);
    }

    /// <summary>The points as they were, and when the next one was due; at full energy that is the beginning of all time.</summary>
    sealed class State : GrowingRecord
    {
        // Full where nothing is known, as with the time.
        public int energy = int.MaxValue;
        public string replenishTimestamp = "";
    }
}
