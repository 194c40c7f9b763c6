using System.Text;

namespace Engine;

/// <summary>A request on its way, and its answer once it is done.</summary>
public sealed class HttpRequest
{
    HttpAnswer? m_answer;

    public bool IsDone => Volatile.Read(ref m_answer) != null;

    /// <summary>No answer came: no connection, a wrong address, too late.</summary>
    public bool IsNetworkError => m_answer is { Status: 0 };

    /// <summary>An answer came, but says that something is wrong.</summary>
    public bool IsHttpError => m_answer is { Status: >= 400 };

    public int Status => m_answer?.Status ?? 0;

    /// <summary>What went wrong; empty when nothing did.</summary>
    public string Error => m_answer?.Error ?? "";

    public byte[] Body => m_answer?.Body ?? [];

    public string Text => Encoding.UTF8.GetString(Body);

    internal void Finish(HttpAnswer answer) => Volatile.Write(ref m_answer, answer);
}

sealed record HttpAnswer(int Status, string Error, byte[] Body);
