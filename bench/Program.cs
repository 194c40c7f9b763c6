using Engine;
using Tumbloo;
using Tumbloo.Bench;
using Tumbloo.Desktop;

// "matches 100" plays so many of them at random; a third word is the seed.
if (args is ["matches", .. var rest])
{
    var numbers = Array.ConvertAll(rest, int.Parse);
    return ManyMatches.Play(numbers.ElementAtOrDefault(0) is > 0 and var count ? count : 20, numbers.ElementAtOrDefault(1)) == 0 ? 0 : 1;
}

// "walk 1280x720 FOLDER wait:5 shot:menu ..." plays by these words and takes pictures: see Walk.
if (args is ["walk", var size, var folder, .. var words])
{
    using var walk = new Walk(size, folder);
    foreach (var word in words) walk.Do(word);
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
