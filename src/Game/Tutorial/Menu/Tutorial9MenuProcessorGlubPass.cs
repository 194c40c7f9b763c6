namespace Tumbloo.Tutorial;

/// <summary>The third chest: by now a pointing hand is enough.</summary>
public sealed class Tutorial9MenuProcessorGlubPass() : CollectingLesson(fallsDark: false);
