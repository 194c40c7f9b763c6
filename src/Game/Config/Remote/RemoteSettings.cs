/*
 * Fetches replacement values from the server and writes them over those in LocalSettings. First
 * use of the instance starts Fetch, which sends the player's stored dice roll to a server script
 * and passes the answer to ApplyToLocalSettings. There each value is converted to the kind already
 * held, and goes through LocalSettings.Update, which also clears the cached answer. The loaded
 * flag turns true only after the values are applied.
 */
using System.Text.Json;
using System.Text.Json.Nodes;
using Tumbloo.Settings;
using Tumbloo.Settings.Keys;
using Type = Tumbloo.Settings.Keys.Type;

namespace Tumbloo;

/// <summary>Lets the server change the designers' values for a share of the players. Nothing asks for it yet.</summary>
public sealed class RemoteSettings
{
    public const string userDiceRollKey = "remote_settings_user_dice_roll";

    /// <summary>Made on first use, which also asks the server.</summary>
    public static RemoteSettings instance
    {
        get
        {
            var managers = Runtime.Current.Managers;
            if (managers.Find<RemoteSettings>() is { } found) return found;
            var settings = managers.Set(new RemoteSettings());
            // Not awaited, so the caller gets the object while the request is still running;
            // loaded tells when it is done. The backend client must be registered among the
            // managers before this first use.
            _ = settings.Fetch(managers.Find<IBackendClient>()!);
            return settings;
        }
    }

    /// <summary>
    /// Stays false when the request fails or the answer isn't a JSON object.
    /// </summary>
    public bool loaded { get; private set; }

    /// <summary>Changes the values that exist already, each as the kind it has; adds none.</summary>
    public void ApplyToLocalSettings(JsonObject values)
    {
        foreach (var (id, value) in values)
        {
            // GetRawValue reads only the id, so the kind given here has no effect. Unknown keys
            // and kinds such as curves or pictures are skipped without a log line.
            if (LocalSettings.GetRawValue(new(Type.Entry, id)) is not { } held || !Entry.TypeIsRemoteEditable(held)) continue;
            var type = Entry.GetType(held);
            var kind = value?.GetValueKind();
            // Each arm must box exactly the held kind, because Update takes no int for a float.
            // JSON of another kind gives empty text, 0 or false. Whole numbers go through double,
            // so 3.0 is read as 3 and 2.9 is cut to 2.
            object changed = type switch
            {
                Type.String => kind == JsonValueKind.String ? (string)value! : "",
                Type.Float => kind == JsonValueKind.Number ? (float)value! : 0f,
                Type.Int => kind == JsonValueKind.Number ? (int)(double)value! : 0,
                _ => kind == JsonValueKind.True,
            };
            LocalSettings.Update(new(type, id), changed, LocalSettings.UpdateMode.OnlyUpdate);
        }
    }

    async Task Fetch(IBackendClient client)
    {
        var game = Runtime.Current;
        var isKnown = game.Preferences.Has(userDiceRollKey);
        // Rolled once and stored, so that a player sends the same number on each start and stays
        // in the same share.
        if (!isKnown) game.Preferences.WriteInt(userDiceRollKey, game.Random.Range(0, 99));
        var roll = game.Preferences.ReadInt(userDiceRollKey);
        game.Log.Write(isKnown ? $"Remote config: there is an existing dice roll {roll}" : $"Remote config: a new dice roll happened {roll}");
        try
        {
            // An answer that isn't a JSON object ends the fetch quietly and leaves the local
            // values as they were.
            if (await client.RunScript("REMOTE_SETTINGS", new() { ["dice"] = roll }).Within(BackendSettings.Current.timeoutSeconds) is not JsonObject values)
                return;
            ApplyToLocalSettings(values);
            loaded = true;
        }
        catch (BackendException e)
        {
            game.Log.Warn($"Remote config: {e.Message}");
        }
    }
}
