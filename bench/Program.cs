using Engine;
using Tumbloo;
using Tumbloo.Bench;
using Tumbloo.Desktop;

// Prints how fast the game is with a full arena: first without a window, then in one.
Console.WriteLine($"{Crowd.Size} creatures in the first arena");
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
