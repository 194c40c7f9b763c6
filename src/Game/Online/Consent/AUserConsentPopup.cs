using Tumbloo;

namespace KModules.UserConsent;

/// <summary>A popup that asks for the player's consent. Whoever closes it in any other way answers nothing.</summary>
public abstract class AUserConsentPopup : SimplePopup
{
    // The answer is worked on in the next frame, not while the popup is taken away.
    readonly TaskCompletionSource<EConsent> m_taskCompletion = new(TaskCreationOptions.RunContinuationsAsynchronously);

    public EConsent consent { get; private set; } = EConsent.CANCEL;

    /// <summary>The answer, once the popup is gone, be it with its scene.</summary>
    public Task<EConsent> WaitUntilClosed() => m_taskCompletion.Task;

    /// <summary>The first answer counts.</summary>
    protected void Close(EConsent consent)
    {
        if (IsClosing) return;
        this.consent = consent;
        Close();
    }

    protected override void Destroyed() => m_taskCompletion.TrySetResult(consent);
}
