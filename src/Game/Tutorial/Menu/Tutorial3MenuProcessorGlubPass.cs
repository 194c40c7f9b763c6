namespace Tumbloo.Tutorial;

/// <summary>The first chest.</summary>
public sealed class Tutorial3MenuProcessorGlubPass() : CollectingLesson(fallsDark: true);
