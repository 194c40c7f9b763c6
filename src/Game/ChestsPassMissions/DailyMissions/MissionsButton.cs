using System.Numerics;

namespace Tumbloo;

/// <summary>Tells on the menu's button how many missions wait to be collected, and when the next ones come.</summary>
public sealed class MissionsButton : Component
{
    public required AttentionMark AttentionMark { get; init; }

    /// <summary>Hidden as long as nothing replaces the missions.</summary>
    public required Label ResetTimer { get; init; }

    static DailyMissionsManager Missions => DailyMissionsManager.instance;

    public static void AddTo(Button button)
    {
        var mark = WidgetTemplates.AttentionMark();
        var timer = new Label { Look = Looks.Small, Floats = true, Anchors = Places.Bottom, Pivot = Places.Top, Offset = new Vector2(0, -14) };
        button.Children.Add(mark);
        button.Children.Add(timer);
        button.Components.Add(new MissionsButton { AttentionMark = mark.Get<AttentionMark>(), ResetTimer = timer });
        button.Clicked += () => StageSelection.instance?.OnDailyMissionsClicked();
    }

    protected override void OnEnabled()
    {
        this.Listen<TimerSecondsChanged>(OnTimerTicked);
        this.Listen<DailyMissionCollected>(OnCollected);
        this.Listen<DailyMissionCompleted>(OnCompleted);
        this.Listen<DailyMissionPopupShown>(OnShown);
        Show();
    }

    /// <summary>Players who never saw the list are told how many missions there are.</summary>
    void Show()
    {
        var count = Missions.CompletedDailyMissionsCount();
        if (count == 0 && !Missions.AreDailyMissionsIntroduced()) count = Missions.GetTotalAvailableMissions();
        AttentionMark.SetActive(count > 0);
        AttentionMark.SetContent(count);
        ResetTimer.Active = Missions.IsMissionTimerActivated();
        ResetTimer.Text = CountdownText.Of(Missions.GetResetSeconds(), withIcon: true);
    }

    void OnTimerTicked(TimerSecondsChanged changed)
    {
        if (changed.timerId == TimerId.DailyMissionsReset) Show();
    }

    void OnCollected(DailyMissionCollected collected) => Show();

    void OnCompleted(DailyMissionCompleted completed) => Show();

    void OnShown(DailyMissionPopupShown shown) => Show();
}
