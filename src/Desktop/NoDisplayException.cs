namespace Tumbloo.Desktop;

/// <summary>There is nothing to open a window on; the message is written for the player.</summary>
public sealed class NoDisplayException(string details) : Exception($"Tumbloo needs a display to open its window, and found none ({details}).");
