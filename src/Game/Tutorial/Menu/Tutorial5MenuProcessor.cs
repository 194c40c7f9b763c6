namespace Tumbloo.Tutorial;

/// <summary>With the first level that the player bought.</summary>
public sealed class Tutorial5MenuProcessor : PlayLesson;
