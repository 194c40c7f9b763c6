using System.Diagnostics.CodeAnalysis;
using System.Text.Json.Serialization;

namespace Tumbloo;

/// <summary>The one way in which the game's own records become text and back.</summary>
public static class TumblooJson
{
    public static JsonConverter[] GetProjectCustomConverters() => Shared.Converters;

    public static string SerializeObject<T>(T value) => Json.Write(value);

    /// <exception cref="System.Text.Json.JsonException">The text is no such record.</exception>
    public static T? DeserializeObject<T>(string value) => Json.Read<T>(value);

    /// <summary>False for a text that is no such record.</summary>
    public static bool TryDeserializeObject<T>(string value, [NotNullWhen(true)] out T? record) => Json.TryRead(value, out record, out _);

    internal static Json Json => Shared.Json;

    static SharedJson Shared => Runtime.Current.Managers.Get<SharedJson>();

    /// <summary>Made once for each game: preparing it takes long.</summary>
    sealed class SharedJson
    {
        public readonly JsonConverter[] Converters = [new ElusiveIntJsonConverter()];
        public readonly Json Json;

        public SharedJson() => Json = new(Converters) { IgnoresNull = true };
    }
}
