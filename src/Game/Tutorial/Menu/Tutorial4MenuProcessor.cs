namespace Tumbloo.Tutorial;

/// <summary>The way to the first new level.</summary>
public sealed class Tutorial4MenuProcessor : RacePageLesson;
