namespace Tumbloo;

/// <summary>A clock for what must not be sped up by setting the device's clock.</summary>
public interface IProtectedTime
{
    DateTime Now { get; }
    DateTime UtcNow { get; }

    /// <summary>Whether it runs on the server's time already.</summary>
    bool IsProtected { get; }

    /// <summary>Back to the device's time until the next answer.</summary>
    void Invalidate();

    /// <summary>Forgets all it learned, also from earlier starts.</summary>
    void Restart();

    /// <summary>Asks the server; a <see cref="ProtectedTimeSyncEvent"/> tells when that is over.</summary>
    void Synchronise();
}
