namespace Tumbloo.Tutorial;

/// <summary>The second chest brought shards, too, and the player knows what for.</summary>
public sealed class Tutorial7MenuProcessor2 : CreaturesLesson;
