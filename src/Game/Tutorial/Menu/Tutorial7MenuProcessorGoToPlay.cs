namespace Tumbloo.Tutorial;

/// <summary>With the second one.</summary>
public sealed class Tutorial7MenuProcessorGoToPlay : PlayLesson;
