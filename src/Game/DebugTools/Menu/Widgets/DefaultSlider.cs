/*
 * Ties three things together: the slider control, its number and the page's value, which is read
 * through a getter or else remembered here. Dragging, changed ends and each frame all lead to
 * Synchronise, which clamps the value, reports it if the page holds something else and corrects
 * the control if it stands elsewhere. What is set before the start is only stored, and Started
 * hands it to the control. The two derived classes supply the text format and the typed callback.
 */
namespace UDM.UI;

/// <summary>Keeps a slider, the number beside it and the value of a page the same. A value outside its ends is written back.</summary>
public abstract class DefaultSlider : Component
{
    Slider m_slider = null!;
    Label m_valueText = null!;
    bool m_initialized;
    bool m_showsValue = true;
    float m_min;
    float m_max;
    float m_previousValue;
    Func<float>? m_valueGetter;

    /// <summary>
    /// The lower end stays 0 until MinMax is called; the derived class gives the upper one, 1 for
    /// fractions and 100 for whole numbers.
    /// </summary>
    private protected DefaultSlider(float max) => m_max = max;

    protected sealed override void Created()
    {
        m_slider = (Slider)Object.FindChild("Slider")!;
        m_valueText = (Label)Object.FindChild("Value")!;
        m_slider.Whole = this is IIntSlider;
        m_slider.Changed += value =>
        {
            // Until Started has set the ends, a change of the control must not reach the page as
            // if the user had made it.
            if (m_initialized) Synchronise(value, null);
        };
    }

    protected sealed override void Started()
    {
        (m_slider.Min, m_slider.Max) = (m_min, m_max);
        m_previousValue = Clamp(m_previousValue);
        m_initialized = true;
        m_slider.Show(m_valueGetter?.Invoke() ?? m_previousValue);
        m_valueText.Active = m_showsValue;
        m_valueText.Text = Write(m_slider.Value);
    }

    protected sealed override void Frame(float seconds)
    {
        // The page's value is passed twice: as the value to show and as the one the page is known
        // to have. So a change from elsewhere moves the slider without being reported back.
        var value = m_valueGetter?.Invoke() ?? m_slider.Value;
        Synchronise(value, value);
    }

    private protected void Follow(Func<float> getter) => m_valueGetter = getter;

    private protected void Begin(float value) => m_previousValue = value;

    private protected void ShowText(bool show)
    {
        m_showsValue = show;
        if (m_initialized) m_valueText.Active = show;
    }

    /// <summary>
    /// The ends may come in either order: 5 and 1 give a range from 1 to 5.
    /// </summary>
    private protected void SetEnds(float one, float other)
    {
        (m_min, m_max) = (Math.Min(one, other), Math.Max(one, other));
        if (!m_initialized) return;
        (m_slider.Min, m_slider.Max) = (m_min, m_max);
        m_previousValue = Clamp(m_previousValue);
        Synchronise(m_previousValue, null);
    }

    private protected abstract string Write(float value);

    private protected abstract void Report(float value);

    float Clamp(float value) => Math.Clamp(value, m_min, m_max);

    /// <param name="real">What the page's value is, when that is known already.</param>
    void Synchronise(float value, float? real)
    {
        var allowed = Clamp(value);
        // Without a known value the getter is asked, and without a getter the last value counts.
        // With ends 0 and 100, a getter answering 150 gets 100 reported back; a drag from 40 to 60
        // reports 60.
        if (!AreSame(real ?? m_valueGetter?.Invoke() ?? m_previousValue, allowed))
        {
            m_valueText.Text = Write(allowed);
            Report(allowed);
        }

        // True when the page's value moved or was clamped, not after a drag within the ends, where
        // the control already stands right.
        if (!AreSame(m_slider.Value, allowed))
        {
            m_valueText.Text = Write(allowed);
            m_slider.Show(allowed);
        }

        m_previousValue = allowed;
    }

    /// <summary>
    /// The tolerance grows with the numbers, so rounding in float doesn't count as a change: around
    /// 100, differences below 0.0001 are ignored. Near zero the tiny fixed floor takes over, so
    /// that 0 equals 0.
    /// </summary>
    static bool AreSame(float one, float other) =>
        MathF.Abs(other - one) < MathF.Max(1e-6f * MathF.Max(MathF.Abs(one), MathF.Abs(other)), 8 * float.Epsilon);
}

public sealed class DefaultFloatSlider() : DefaultSlider(max: 1), IFloatSlider
{
    int m_showValueDigits = 2;
    Action<float>? m_onChanged;

    public IFloatSlider SetValue(float value)
    {
        Begin(value);
        return this;
    }

    public IFloatSlider SetValue(Func<float> getter)
    {
        Follow(getter);
        return this;
    }

    public IFloatSlider ShowValue(bool show, int digits)
    {
        m_showValueDigits = digits;
        ShowText(show);
        return this;
    }

    public IFloatSlider OnValueChanged(Action<float> changed)
    {
        m_onChanged = changed;
        return this;
    }

    public IFloatSlider MinMax(float minValue, float maxValue)
    {
        SetEnds(minValue, maxValue);
        return this;
    }

    /// <summary>
    /// Rounds first, then drops trailing zeros: with two digits 0.456 gives 0.46 and 0.5 stays 0.5.
    /// Math.Round accepts 0 to 15 digits and throws for others.
    /// </summary>
    private protected override string Write(float value) =>
        Math.Round((double)value, m_showValueDigits).ToString("0.###############");

    private protected override void Report(float value) => m_onChanged?.Invoke(value);
}

public sealed class DefaultIntSlider() : DefaultSlider(max: 100), IIntSlider
{
    Action<int>? m_onChanged;

    public IIntSlider SetValue(int value)
    {
        Begin(value);
        return this;
    }

    public IIntSlider SetValue(Func<int> getter)
    {
        // Wrapped because the base class works in float, which holds whole numbers exactly only up
        // to 16,777,216.
        Follow(() => getter());
        return this;
    }

    public IIntSlider ShowValue(bool show)
    {
        ShowText(show);
        return this;
    }

    public IIntSlider OnValueChanged(Action<int> changed)
    {
        m_onChanged = changed;
        return this;
    }

    public IIntSlider MinMax(int minValue, int maxValue)
    {
        SetEnds(minValue, maxValue);
        return this;
    }

    private protected override string Write(float value) => ((int)value).ToString();

    private protected override void Report(float value) => m_onChanged?.Invoke((int)value);
}
