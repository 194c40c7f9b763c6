namespace Tumbloo;

/// <summary>A value that lies disguised in memory and moves to another place with every change.</summary>
public class Elusive<T>
{
    readonly IConcealer<T>? m_concealer;
    ValueObjectWrapper m_value = null!;

    public Elusive(IConcealer<T>? concealer) : this(default!, concealer) { }

    public Elusive(T newValue, IConcealer<T>? concealer)
    {
        m_concealer = concealer;
        Set(newValue);
    }

    public T Value
    {
        get => Get();
        set => Set(value);
    }

    public void Set(T newValue)
    {
        m_concealer?.Refresh();
        m_value = new(m_concealer == null ? newValue : m_concealer.Conceal(newValue));
    }

    public T Get() => m_concealer == null ? m_value.value : m_concealer.Reveal(m_value.value);

    sealed class ValueObjectWrapper(T value)
    {
        public readonly T value = value;
    }
}

/// <summary>A disguised whole number; in JSON it is a plain one.</summary>
public sealed class ElusiveInt : Elusive<int>
{
    public ElusiveInt() : base(new IntConcealer()) { }

    public ElusiveInt(int newValue) : base(newValue, new IntConcealer()) { }
}
