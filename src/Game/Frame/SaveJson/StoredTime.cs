using System.Globalization;

namespace Tumbloo;

/// <summary>Instants in stored records. They are texts there, since a date would take the machine's zone instead of that of the game's clock.</summary>
public static class StoredTime
{
    public const string Never = "0001-01-01T00:00:00";

    public static string Write(DateTimeOffset time) => time == default ? Never : time.ToString("O");

    /// <summary>Whatever can't be read is long past.</summary>
    public static DateTimeOffset Read(string text) =>
        DateTimeOffset.TryParse(text, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal, out var time) ? time : default;
}
