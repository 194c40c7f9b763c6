namespace Tumbloo.Tutorial;

/// <summary>The way to the second new level.</summary>
public sealed class Tutorial7MenuProcessorGlubUpgrade : RacePageLesson;
