namespace Tumbloo.Bench;

/// <summary>
/// Who plays: how many matches a day, and how many of 100 end in victory. "matches:3 wins:67 -chests" is somebody good who
/// plays little and leaves free chests alone.
/// </summary>
/// <param name="Gems">The product that all gems but a reserve are spent on, as "gems:rare_chest".</param>
/// <param name="Money">The same for play money, as "money:gems_3", "money:glub_pass" or "money:offers".</param>
public sealed record PlayerKind(
    int Matches = 8, int Wins = 50, bool TakesFreeChests = true, bool TakesPart = true, string Gems = "", string Money = "")
{
    public static PlayerKind Parse(IEnumerable<string> words) => words.Aggregate(new PlayerKind(), (kind, word) => word.Split(':') switch
    {
        ["matches", var count] => kind with { Matches = int.Parse(count) },
        ["wins", var percent] => kind with { Wins = int.Parse(percent) },
        ["-chests"] => kind with { TakesFreeChests = false },
        ["-contests"] => kind with { TakesPart = false },
        ["gems", var product] => kind with { Gems = product },
        ["money", var product] => kind with { Money = product },
        _ => throw new ArgumentException($"\"{word}\" says nothing about a player."),
    });

    /// <summary>Those that the economy should please.</summary>
    public static IEnumerable<PlayerKind> All =>
        from takesFreeChests in new[] { true, false }
        from matches in new[] { 3, 8, 20 }
        from wins in new[] { 33, 50, 67 }
        select new PlayerKind(matches, wins, takesFreeChests);

    /// <summary>The matches of a day are spread over its visits.</summary>
    public int MatchesInVisit(int visit, int visits) => Matches * (visit + 1) / visits - Matches * visit / visits;

    public override string ToString() =>
        $"{Matches,2} matches a day, {Wins} % won, {(TakesFreeChests ? "free chests" : "no free chests")}{(TakesPart ? "" : ", no contests")}"
        + $"{(Gems == "" ? "" : $", {Gems}")}{(Money == "" ? "" : $", {Money}")}";
}
