namespace Tumbloo.Settings;

/// <summary>Data files name the members of enumerations as the code does.</summary>
public static class Helper
{
    /// <summary>Costs no memory for a value that has a name.</summary>
    public static string EnumToKeyId<T>(T value) where T : struct, Enum => Enum.GetName(value) ?? value.ToString();

    /// <exception cref="ArgumentException">No member has this name.</exception>
    public static T EnumFromValue<T>(string value) where T : struct, Enum =>
        TryGetEnum<T>(value, out var member) ? member : throw new ArgumentException($"{typeof(T).Name} has no \"{value}\".", nameof(value));

    /// <summary>For names that come from outside and may be newer than this game.</summary>
    public static bool TryGetEnum<T>(string value, out T member) where T : struct, Enum =>
        // TryParse alone would accept numbers as well.
        Enum.TryParse(value, out member) && Enum.GetName(member) == value;
}
