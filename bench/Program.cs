using Engine;
using Tumbloo;
using Tumbloo.Bench;
using Tumbloo.Desktop;

// Whatever plays many games at once takes half the time with DOTNET_gcServer=1 DOTNET_GCgen0size=0x8000000.

// "matches 100 7 uneven rating:1100-1200" plays so many with this seed: see MatchSetup.
// "matches 600 7 only:Offspring without:Grow" tells what these spells are worth, "matches 600 7 artefacts" the same of artefacts: see Habit.
if (args is ["matches", .. var rest])
{
    var count = rest is [var first, ..] ? int.Parse(first) : 40;
    var seed = rest is [_, var second, ..] ? int.Parse(second) : 0;
    var traitsOfMatches = rest.Skip(2).ToLookup(MatchSetup.Knows);
    return ManyMatches.Play(count, seed, MatchSetup.Parse(traitsOfMatches[true]), [.. traitsOfMatches[false]]) == 0 ? 0 : 1;
}

// "learn 4000 7 > bench/Matches/Expert.csv" makes the expert better, or fit for new numbers. Do it several times, with other seeds.
if (args is ["learn", var lessons, var lessonsSeed])
{
    Learning.Learn(int.Parse(lessons), int.Parse(lessonsSeed));
    return 0;
}

// "lives 20 7" follows so many players, of all skills, through their first 300 matches.
if (args is ["lives", var lives, var luck])
{
    LivesReport.Print(int.Parse(lives), int.Parse(luck));
    return 0;
}

// "walk 1280x720 FOLDER wait:5 shot:menu ..." plays by these words and takes pictures: see Walk.
if (args is ["walk", var size, var folder, .. var words])
{
    using var walk = new Walk(size, folder);
    foreach (var word in words) walk.Do(word);
    return 0;
}

// "screen GlubPass points=500" opens a screen of the menu in a window and tells how fast it is.
if (args is ["screen", var screen, .. var gifts])
{
    ScreenTimes.Measure(screen, gifts);
    return 0;
}

// "days count 96 7 > bench/Days/Matches.csv" plays the matches that "days" and "lives" repeat. Needed again when matches go another way.
if (args is ["days", "count", var played, var dice])
{
    PlayedMatch.Count(int.Parse(played), int.Parse(dice));
    return 0;
}

// "days 60 7" lets somebody live through so many days with this seed, "days 60 7 players:40 matches:20 -chests" many others: see PlayerKind.
// "days 30 7 players:40 all" compares all kinds.
if (args is ["days", var days, var daysSeed, .. var traits])
{
    const string playersWord = "players:";
    var players = traits.FirstOrDefault(word => word.StartsWith(playersWord, StringComparison.Ordinal)) is { } many ? int.Parse(many[playersWord.Length..]) : 1;
    var kind = PlayerKind.Parse(traits.Where(word => word != "all" && !word.StartsWith(playersWord, StringComparison.Ordinal)));
    var report = new DaysReport(int.Parse(days), int.Parse(daysSeed), players);
    if (traits.Contains("all")) report.Compare(PlayerKind.All);
    else report.Print(kind);
    return 0;
}

// "workshop" plays in a window with the debug menu, on data of its own that stays. Without "-c Release" all of its buttons work.
// "workshop SandboxScene" begins in the sandbox, "workshop MarketingScene" with one large creature to be cut out for pictures.
if (args is ["workshop", .. var scenes])
{
    Workshop.Open(scenes.FirstOrDefault());
    return 0;
}

// "contests 1000" lets players of nine kinds take part in so many contests each; "contests 1000 7 3" with this seed, in the third world.
if (args is ["contests", var contests, .. var contestOptions])
{
    var contestSeed = contestOptions is [var third, ..] ? int.Parse(third) : 1;
    var contestWorld = contestOptions is [_, var fourth] ? int.Parse(fourth) : 7;
    Contests.Compare(int.Parse(contests), contestSeed, contestWorld);
    return 0;
}

// "kills 60" kills a game so often while it saves, and looks for what was lost.
if (args is ["kills", var times]) return Kills.Survive(int.Parse(times)) ? 0 : 1;
if (args is [Kills.Child, var data])
{
    Kills.Play(data);
    return 0;
}

// Prints how fast the game is with a full arena: first without a window, then in one.
Console.WriteLine($"{Crowd.Size} creatures in one arena");
WithoutWindow.Measure();
try
{
    InWindow.Measure();
    ColdStart.Measure();
    return 0;
}
catch (NoDisplayException e)
{
    Console.WriteLine(e.Message);
    return 0;
}
