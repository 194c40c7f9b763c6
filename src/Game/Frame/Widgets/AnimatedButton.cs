namespace Tumbloo;

/// <summary>Lets a button play a press animation, and take no other press until that ends.</summary>
public sealed class AnimatedButton : Component
{
    bool m_isAnimating;

    /// <summary>The button and the player on the same object unless set.</summary>
    public Button? Button { get; set; }
    public ClipPlayer? Animation { get; set; }
    public string PressAnimationName { get; init; } = WidgetClips.ButtonPress;

    public void OnPress()
    {
        if (Animation == null) return;
        Animation.Play(PressAnimationName);
        // Not greyed: for such a short time that would look like a flicker.
        Button?.Enabled = false;
        m_isAnimating = true;
    }

    protected override void Created()
    {
        Button ??= Object as Button;
        Animation ??= Object.Find<ClipPlayer>();
        Button?.Clicked += OnPress;
    }

    protected override void Frame(float seconds)
    {
        if (!m_isAnimating || Animation is { IsPlaying: true }) return;
        m_isAnimating = false;
        Button?.Enabled = true;
    }
}
