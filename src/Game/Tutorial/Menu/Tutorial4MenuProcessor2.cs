namespace Tumbloo.Tutorial;

/// <summary>The first new level.</summary>
public sealed class Tutorial4MenuProcessor2() : LevelLesson(fadesIn: false);
