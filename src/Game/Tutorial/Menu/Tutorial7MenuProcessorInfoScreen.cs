namespace Tumbloo.Tutorial;

/// <summary>The second new level.</summary>
public sealed class Tutorial7MenuProcessorInfoScreen() : LevelLesson(fadesIn: true);
