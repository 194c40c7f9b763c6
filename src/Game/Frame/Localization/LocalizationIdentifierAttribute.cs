namespace KModules.Localization;

/// <summary>Marks a text that is one of the <see cref="Identifiers"/>.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class LocalizationIdentifierAttribute : Attribute;
