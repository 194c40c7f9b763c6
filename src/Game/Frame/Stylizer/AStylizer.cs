namespace KModules.Stylizer;

/// <summary>Gives a control the look of whatever style it is handed.</summary>
public abstract class AStylizer<T> : Component where T : AStyle
{
    T? m_style;

    public event Action? OnStyleChanged;

    /// <summary>Setting the same one applies it again; none changes nothing.</summary>
    public T? style
    {
        get => m_style;
        set
        {
            m_style = value;
            OnStyleChangedMethod();
        }
    }

    public void OnStyleChangedMethod()
    {
        if (m_style == null) return;
        ApplyStyle(m_style);
        OnStyleChanged?.Invoke();
    }

    protected abstract void ApplyStyle(T style);
}

/// <summary>The base of styles: what a kind of control can look like.</summary>
public abstract record AStyle;
