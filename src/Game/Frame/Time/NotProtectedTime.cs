namespace Tumbloo;

/// <summary>The device's own clock in the place of the protected one, for debugging.</summary>
public sealed class NotProtectedTime : Component, IProtectedTime
{
    public DateTime Now => Game.Clock.LocalNow.DateTime;
    public DateTime UtcNow => Game.Clock.UtcNow.DateTime;
    public bool IsProtected => true;

    public void Invalidate() { }

    public void Restart() { }

    public void Synchronise()
    {
        Run(Answer());

        static IEnumerator<Wait> Answer()
        {
            yield return Wait.EndOfFrame;
            EventManager.Instance.Raise(new ProtectedTimeSyncEvent(true));
        }
    }
}
