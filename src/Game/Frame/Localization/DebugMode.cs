namespace KModules.Localization;

/// <summary>What can be shown in place of the texts; each is also the name of a file.</summary>
public enum DebugMode { IDENTIFIERS, SOURCES, EMPTY, LONGEST }
