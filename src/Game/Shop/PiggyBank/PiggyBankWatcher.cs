namespace Tumbloo;

/// <summary>Lets whatever shows the jar follow it: each second of its countdown, and when the next one begins.</summary>
sealed class PiggyBankWatcher(Action changed) : Component
{
    protected override void Created()
    {
        EventManager.Instance.AddListener<TimerSecondsChanged>(OnTimer);
        EventManager.Instance.AddListener<PiggyReset>(OnReset);
    }

    protected override void Destroyed()
    {
        EventManager.Instance.RemoveListener<TimerSecondsChanged>(OnTimer);
        EventManager.Instance.RemoveListener<PiggyReset>(OnReset);
    }

    void OnTimer(TimerSecondsChanged news)
    {
        if (news.timerId == TimerId.PiggyBank) changed();
    }

    void OnReset(PiggyReset reset) => changed();
}
