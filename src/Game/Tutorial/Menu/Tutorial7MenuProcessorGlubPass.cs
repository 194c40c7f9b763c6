namespace Tumbloo.Tutorial;

/// <summary>The second chest.</summary>
public sealed class Tutorial7MenuProcessorGlubPass() : CollectingLesson(fallsDark: true);
