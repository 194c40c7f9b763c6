namespace Tumbloo;

/// <summary>Lets every button and toggle of the game be heard.</summary>
public static class ButtonSounds
{
    public static void Connect(Runtime runtime)
    {
        runtime.Interface.ControlPressed += _ => Play("ButtonPress");
        runtime.Interface.ControlClicked += _ => Play("ButtonRelease");

        void Play(string name) => SoundManager.Instance.PlaySfx(new(runtime.Resources.Get($"Sounds/{name}.ogg", SoundClip.Read)));
    }
}
