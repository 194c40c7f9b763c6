namespace Tumbloo;

/// <summary>The names of opponents and competitors.</summary>
public sealed class PlayerNames
{
    readonly string[] m_names = (Runtime.Current.Resources.Text("Settings/PlayerNames.txt") ?? "")
        .Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);

    /// <summary>May come again.</summary>
    public static string GetRandomName()
    {
        var game = Runtime.Current;
        var names = game.Managers.Get<PlayerNames>().m_names;
        return names.Length == 0 ? "" : names[game.Random.Range(0, names.Length)];
    }

    /// <summary>All different, and so no more than there are.</summary>
    public static List<string> GetRandomNames(int count) => [.. Runtime.Current.Managers.Get<PlayerNames>().m_names.Shuffle().Take(count)];
}
