namespace Tumbloo;

/// <summary>The server did not do what it was asked for.</summary>
/// <param name="code">A short name or the number of what went wrong.</param>
public sealed class BackendException(string code, string message) : Exception(message)
{
    public const string NoAnswer = "NO_ANSWER";
    public const string NotFound = "NOT_FOUND";
    public const string Unusable = "UNUSABLE";

    public string Code => code;

    /// <summary>What went wrong in a word, whoever noticed it.</summary>
    public static string CodeOf(Exception exception) => exception is BackendException backend ? backend.Code : exception.GetType().Name;
}
