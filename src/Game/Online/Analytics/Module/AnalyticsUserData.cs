/*
 * Holds what is known of the player's install, device and sessions, and writes it into the data of
 * events. InitializeUserData fills a new record, and IsValid judges a stored one. At each session
 * start AnalyticsModuleTracker calls CountSession before it reports, so that the start event
 * carries the new counts. That tracker also sets idfa_gaid, timeSpentInGame, lastSeen and the end
 * of isNewUser, which this class only stores and hands out.
 */
using System.Globalization;

namespace KModules.Analytics;

/// <summary>When the player came, with which device, and how often since. Instants are kept in their binary form.</summary>
public sealed class AnalyticsUserData : AUserData
{
    /// <summary>
    /// In inches, as pixels are divided by dots per inch.
    /// </summary>
    const float SmallestTablet = 7;

    public string appName = "";
    public string deviceId = "";
    public string deviceType = "";
    public string attributionId = "";
    public string idfa_gaid = "";
    public long cohortDateTime;
    public string cohortDay = "";
    public int cohortDayNumber;
    public int cohortYearNumber;
    public int cohortWeekday;
    public int cohortWeekNumber;
    public string startVersion = "";
    public string appVersion = "";
    public int sessionCount;
    public int uninterruptedSessionCount;
    public int sessionDuringDayCount;
    public int daysAfterInstall;
    public int activeDaysAfterInstall;
    public int timeSpentInGame;
    /// <summary>
    /// In Unix seconds, unlike the two binary instants; 0 means not seen yet.
    /// </summary>
    public long lastSeen;
    public bool isNewUser;
    public long lastSessionDateTime;

    /// <summary>Monday is 1, Sunday 7.</summary>
    public static int GetWeekdayNumber(DateTime date) => date.DayOfWeek == DayOfWeek.Sunday ? 7 : (int)date.DayOfWeek;

    /// <summary>Weeks begin on Mondays; the first one holds 1 January.</summary>
    public static int GetWeekNumber(DateTime date) =>
        CultureInfo.InvariantCulture.Calendar.GetWeekOfYear(date, CalendarWeekRule.FirstDay, DayOfWeek.Monday);

    public static string GetDeviceType()
    {
        var device = Runtime.Current.Device;
        // Length gives the screen's diagonal: 1536 by 2048 pixels at 256 dpi are 6 by 8 inches, so
        // 10, a tablet. Exactly 7 is still a phone.
        return (device.ScreenSize / device.Dpi).Length() > SmallestTablet ? "tab" : "phone";
    }

    public override void InitializeUserData()
    {
        var device = Runtime.Current.Device;
        var now = Runtime.Current.Clock.UtcNow.UtcDateTime;
        appName = device.ProductName;
        deviceId = device.Id;
        deviceType = GetDeviceType();
        startVersion = appVersion = device.Version;
        // The last session is set to now although none was counted, so a first session on the same
        // day makes sessionDuringDayCount 1 and leaves activeDaysAfterInstall at 0.
        cohortDateTime = lastSessionDateTime = now.ToBinary();
        cohortDay = now.ToString("yyyy-MM-dd");
        cohortDayNumber = now.DayOfYear;
        cohortYearNumber = now.Year;
        cohortWeekday = GetWeekdayNumber(now);
        cohortWeekNumber = GetWeekNumber(now);
        isNewUser = true;
    }

    public void CountSession(DateTime now, bool isInterruption)
    {
        appVersion = Runtime.Current.Device.Version;
        sessionCount++;
        if (!isInterruption) uninterruptedSessionCount++;
        // Compares calendar days in the time it is given, which the tracker takes from UTC. A
        // session at 23:50 and the next at 00:10 lie on two days, so the active days grow and the
        // day's count restarts at 1.
        if (DateTime.FromBinary(lastSessionDateTime).Date == now.Date)
        {
            sessionDuringDayCount++;
        }
        else
        {
            activeDaysAfterInstall++;
            sessionDuringDayCount = 1;
        }

        // Counts full spans of 24 hours, not dates: installed at 23:50, the player is still at 0
        // days at 00:10. A missing install date also gives 0.
        daysAfterInstall = cohortDateTime >= 1 ? (now - DateTime.FromBinary(cohortDateTime)).Days : 0;
        // Must follow the comparison above, which needs the previous session's date.
        lastSessionDateTime = now.ToBinary();
    }

    public override bool IsValid()
    {
        // The first fault found decides and is the only one logged. Counters may be 0, as in a new
        // record, but the day and year of install may not.
        var fault =
            IsBlank(appName) ? "appName is invalid"
            : IsBlank(deviceId) ? "deviceId is invalid"
            : IsBlank(cohortDay) ? "cohortDay is invalid"
            : IsBlank(startVersion) ? "startVersion is invalid"
            : cohortDayNumber <= 0 ? "cohortDayNumber is invalid"
            : cohortYearNumber <= 0 ? "cohortYearNumber is invalid"
            : IsBlank(appVersion) ? "appVersion is invalid"
            : IsBlank(deviceType) ? "deviceType is invalid"
            : sessionCount < 0 ? $"session is invalid :: {sessionCount}"
            : uninterruptedSessionCount < 0 ? $"uninterrupted session is invalid :: {uninterruptedSessionCount}"
            : timeSpentInGame < 0 ? $"timeSpentInGame is invalid :: {timeSpentInGame}"
            : lastSeen < 0 ? $"lastSeen is invalid :: {lastSeen}"
            : null;
        if (fault != null) AnalyticsDebug.LogError(fault);
        return fault == null;

        static bool IsBlank(string text) => string.IsNullOrWhiteSpace(text);
    }

    public override void Populate(Dictionary<string, object?> data)
    {
        // Several keys differ from their fields, such as uuid for deviceId and session for
        // sessionCount. Assignment replaces what an earlier tracker wrote under the same key.
        data["app"] = appName;
        data["uuid"] = deviceId;
        data["attribution_id"] = attributionId;
        // Whoever refuses ads of their own isn't to be recognised by advertisers.
        data["idfa_gaid"] = UserConsent.UserConsent.allowPersonalizedAds ? idfa_gaid : AnalyticsModule.EMPTY_IDFA_GAID;
        data["cohort_day"] = cohortDay;
        data["cohort_day_number"] = cohortDayNumber;
        data["cohort_year_number"] = cohortYearNumber;
        data["cohort_weekday"] = cohortWeekday;
        data["cohort_week_number"] = cohortWeekNumber;
        data["start_version"] = startVersion;
        data["device_type"] = deviceType;
        data["app_version"] = appVersion;
        data["session"] = sessionCount;
        data["days_after_install"] = daysAfterInstall;
        data["active_days_after_install"] = activeDaysAfterInstall;
        data["time_spent_in_game"] = timeSpentInGame;
        data["session_uninterrupted"] = uninterruptedSessionCount;
        data["last_seen"] = lastSeen;
        data["analytics_module_version"] = "2.5.1";
    }

    /// <summary>For the log, which players show to others: without the ids, since the server knows the player by them.</summary>
    public override string ToString() =>
        $"appName:{appName} | cohortDay:{cohortDay} | startVersion:{startVersion}\n"
        + $"appVersion:{appVersion} | deviceType:{deviceType} | session:{sessionCount} | "
        + $"daysAfterInstall:{activeDaysAfterInstall} | timeSpentInGame:{timeSpentInGame}";
}
