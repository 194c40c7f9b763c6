namespace Tumbloo;

/// <summary>Remembers that the last phase of the match has begun.</summary>
public abstract class SuddenDeathController : Component
{
    public bool IsStarted { get; private set; }

    protected sealed override void OnEnabled() => this.Listen<SuddenDeathStarted>(OnSuddenDeathStarted);

    void OnSuddenDeathStarted(SuddenDeathStarted _) => IsStarted = true;
}
