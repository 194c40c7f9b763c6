namespace Tumbloo;

/// <summary>Lets every button and toggle of the game be heard, and felt where the device can shake.</summary>
public static class ButtonFeedback
{
    public static void Connect(Runtime runtime)
    {
        runtime.Interface.ControlPressed += _ => Play("ButtonPress");
        runtime.Interface.ControlClicked += _ =>
        {
            Play("ButtonRelease");
            HapticsManager.Instance.TriggerLightImpact();
        };

        void Play(string name) => SoundManager.Instance.PlaySfx(new(runtime.Resources.Get($"Sounds/{name}.ogg", SoundClip.Read)));
    }
}
