namespace Tumbloo;

/// <summary>Disguises values in memory, where tools for cheating look for them.</summary>
public interface IConcealer<T>
{
    T Conceal(T value);
    T Reveal(T value);

    /// <summary>From now on another disguise; what was concealed before must be concealed anew.</summary>
    void Refresh();
}
