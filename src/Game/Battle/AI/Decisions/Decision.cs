using System.Numerics;

namespace Tumbloo.AI;

/// <summary>Something that an opponent could do to one end of one of its blobs.</summary>
public abstract class Decision(PlayerManager playerManager, Blob blob, CastingSide castingSide)
{
    /// <summary>A person needs this long to aim, too.</summary>
    protected const float ShortestAiming = 0.5f;
    protected const float LongestAiming = 1;

    public Blob blob { get; } = blob;
    public CastingSide castingSide { get; } = castingSide;

    /// <summary>Never below 0.</summary>
    public float score { get; private set; }

    /// <summary>False for what works wherever it is cast.</summary>
    public virtual bool IsAimed => true;

    /// <summary>Says in the log what it does.</summary>
    public bool m_aiLoggingEnabled { get; set; }

    protected PlayerManager playerManager { get; } = playerManager;

    /// <summary>Aims, waits, and casts.</summary>
    public abstract IEnumerator<Wait> Apply();

    public void AddScore(float value) => score = Math.Max(0, score + value);

    public Glub GetGlubFromCastingSide() => castingSide == CastingSide.Right ? blob.RightmostGlub : blob.LeftmostGlub;

    public Vector2 GetCastingPoint() => GetGlubFromCastingSide().Object.Position;

    public float GetCastingX() => GetCastingPoint().X;

    protected static Wait Aim() => Wait.Seconds(Runtime.Current.Random.Range(ShortestAiming, LongestAiming));

    protected void LogAiMessage(string message)
    {
        if (m_aiLoggingEnabled) Runtime.Current.Log.Write($"AI #{playerManager.index}: {message}");
    }
}
