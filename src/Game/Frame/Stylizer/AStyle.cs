namespace KModules.Stylizer;

/// <summary>The base of styles: what a kind of control can look like.</summary>
public abstract record AStyle;
