namespace UDM.UI;

/// <summary>Behind check boxes, toggle buttons and the titles of sections: whatever holds a label and a toggle.</summary>
public sealed class DefaultCheckBox(Label title, Toggle toggle) : Component, ICheckBox
{
    Action<bool>? m_onChanged;
    Func<bool>? m_valueGetter;
    bool m_value;

    /// <summary>It was switched off, itself or with what it lies in.</summary>
    public event Action? Hidden;

    public DefaultCheckBox SetTitle(string text)
    {
        title.Text = text;
        return this;
    }

    public DefaultCheckBox SetValue(bool value)
    {
        m_value = value;
        return this;
    }

    public DefaultCheckBox SetValue(Func<bool> getter)
    {
        m_valueGetter = getter;
        return this;
    }

    public ICheckBox OnValueChanged(Action<bool> changed)
    {
        m_onChanged = changed;
        return this;
    }

    protected override void Created() => toggle.Changed += OnToggleValueChanged;

    protected override void Started()
    {
        m_value = m_valueGetter?.Invoke() ?? m_value;
        toggle.Show(m_value);
    }

    protected override void Frame(float seconds)
    {
        if (m_valueGetter == null || m_valueGetter() is var value && value == m_value) return;
        toggle.Show(value);
        OnToggleValueChanged(value);
    }

    protected override void OnDisabled() => Hidden?.Invoke();

    void OnToggleValueChanged(bool value)
    {
        m_value = value;
        m_onChanged?.Invoke(value);
    }
}
