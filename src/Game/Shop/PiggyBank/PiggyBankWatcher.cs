namespace Tumbloo;

/// <summary>Lets whatever shows the jar follow it: each second of its countdown, and when the next one begins.</summary>
sealed class PiggyBankWatcher(Action changed) : Component
{
    protected override void Created()
    {
        this.Listen<TimerSecondsChanged>(OnTimer);
        this.Listen<PiggyReset>(OnReset);
    }

    void OnTimer(TimerSecondsChanged news)
    {
        if (news.timerId == TimerId.PiggyBank) changed();
    }

    void OnReset(PiggyReset reset) => changed();
}
