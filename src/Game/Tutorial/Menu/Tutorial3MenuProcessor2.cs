namespace Tumbloo.Tutorial;

/// <summary>The first chest brought shards.</summary>
public sealed class Tutorial3MenuProcessor2() : CreaturesLesson(Identifiers.TB_STR_TOOLTIP_UPGRADES);
