using Tumbloo;

namespace KModules.GameConfiguration;

/// <summary>
/// Brings the game's configuration into memory: the last download while the server has nothing newer, else a new one,
/// else the copy that comes with the game. What can't be used gives way to the next source and is not kept.
/// </summary>
public sealed class BackendDataLoader(IBackendClient client, BackendSettings settings)
{
    public const string CACHED_GAME_CONFIG_KEY = "DIRUVE_CACHED_GAME_CONFIG";
    public const string CACHED_CATALOG_VERSION_KEY = "DIRUVE_CATALOG_VERSION_CONFIG";
    public const string CACHED_GAME_CONFIG_KEY_KEY = "DIRUVE_CACHED_GAME_CONFIG_KEY";

    BackendLogin? m_login;

    /// <summary>Logged in; the configuration follows.</summary>
    public event Action<IBackendClient>? OnBackendLogin;

    /// <summary>No source had a usable document.</summary>
    public event Action? OnConfigDataLoadError;

    static Runtime Game => Runtime.Current;

    /// <summary>How the server names the player; empty before the log-in.</summary>
    public string GetUserId() => m_login?.PlayerId ?? "";

    /// <summary>Starts the search; neither the callback nor an event comes before the next frame.</summary>
    /// <param name="onConfigDataLoaded">Answers whether it takes the document.</param>
    public void LoadAsync(Func<ConfigData, bool> onConfigDataLoaded) => _ = Load(onConfigDataLoaded);

    /// <summary>The copy that comes with the game. Any thread may ask.</summary>
    public static ConfigData? ReadDefaultConfig(Resources resources) =>
        resources.Get("GameConfiguration/GameConfig.json", file => ConfigReader.Read(File.ReadAllText(file)));

    public void ClearCache()
    {
        Game.Preferences.Delete(CACHED_GAME_CONFIG_KEY);
        Game.Preferences.Delete(CACHED_CATALOG_VERSION_KEY);
        Game.Preferences.Delete(CACHED_GAME_CONFIG_KEY_KEY);
    }

    async Task Load(Func<ConfigData, bool> onConfigDataLoaded)
    {
        await Task.Yield();
        if (await TryLogIn())
        {
            if (IsCacheCurrent() && await TryLoadCachedConfig(onConfigDataLoaded)) return;
            if (await TryLoadConfigFromBackend(onConfigDataLoaded)) return;
        }

        if (!await TryLoadCachedConfig(onConfigDataLoaded)) OnConfigDataLoadError?.Invoke();
    }

    async Task<bool> TryLogIn()
    {
        try
        {
            m_login = await client.LogIn(Game.Device.Id).Within(settings.timeoutSeconds);
        }
        catch (Exception e)
        {
            BackendDebug.LogError($"Couldn't login to diruve connect: errorCode = {BackendException.CodeOf(e)} :: {e.Message}");
            return false;
        }

        try
        {
            OnBackendLogin?.Invoke(client);
        }
        catch (Exception e)
        {
            // The game needs its configuration, whatever the listeners do.
            Game.Report(e);
        }

        return true;
    }

    bool IsCacheCurrent()
    {
        var (version, key) = (Game.Preferences.ReadText(CACHED_CATALOG_VERSION_KEY), Game.Preferences.ReadText(CACHED_GAME_CONFIG_KEY_KEY));
        var wanted = m_login!.CatalogVersion;
        BackendDebug.Log($"Cached Catalog Version: {version} :: Wanted Catalog Version: {wanted} :: "
            + $"Cached Game Config Key: {key} :: Wanted Game Config Key: {settings.gameConfigKey}");
        return version == wanted && key == settings.gameConfigKey;
    }

    async Task<bool> TryLoadConfigFromBackend(Func<ConfigData, bool> onConfigDataLoaded)
    {
        try
        {
            var text = await Download();
            BackendDebug.Log("Returning Diruve config");
            if (!await ParseAndReport(text, onConfigDataLoaded)) return false;
            Game.Preferences.WriteText(CACHED_GAME_CONFIG_KEY, text);
            Game.Preferences.WriteText(CACHED_CATALOG_VERSION_KEY, m_login!.CatalogVersion);
            Game.Preferences.WriteText(CACHED_GAME_CONFIG_KEY_KEY, settings.gameConfigKey);
            return true;
        }
        catch (Exception e)
        {
            BackendDebug.LogError($"Couldn't load game config from diruve connect: errorCode = {BackendException.CodeOf(e)} :: {e.Message}");
            return false;
        }
    }

    async Task<string> Download()
    {
        var key = settings.gameConfigKey;
        var items = await client.GetZipPackages(key).Within(settings.timeoutSeconds);
        var item = First(items, "result", $"No results were found for key '{key}'");
        var package = First(item.Packages, "package", $"No package found inside item for key '{key}'");
        var file = First(package.Files, "file", $"No files found inside itemPackage for key '{key}'");
        var texts = await ZipPackage.Download(package.Url, settings.downloadTimeoutSeconds, text => BackendDebug.Log(text));
        return texts.GetValueOrDefault(file) ?? throw new BackendException(BackendException.Unusable, $"The package holds no {file}.");

        T First<T>(IReadOnlyList<T> found, string what, string otherwise)
        {
            if (found.Count == 0) throw new BackendException(BackendException.NotFound, otherwise);
            if (found.Count > 1) BackendDebug.LogWarning($"More than 1 {what} was found for key '{key}'. Returning first.");
            return found[0];
        }
    }

    async Task<bool> TryLoadCachedConfig(Func<ConfigData, bool> onConfigDataLoaded)
    {
        if (Game.Preferences.Has(CACHED_GAME_CONFIG_KEY))
        {
            BackendDebug.Log("Returning Cached config");
            if (await ParseAndReport(Game.Preferences.ReadText(CACHED_GAME_CONFIG_KEY), onConfigDataLoaded)) return true;
            // Fetched afresh at the next start.
            ClearCache();
        }

        BackendDebug.Log("Returning Default config");
        var resources = Game.Resources;
        return await Task.Run(() => ReadDefaultConfig(resources)) is { } data && Report(data, onConfigDataLoaded);
    }

    static async Task<bool> ParseAndReport(string text, Func<ConfigData, bool> onConfigDataLoaded)
    {
        try
        {
            // On another thread, or the loading screen would stand still.
            var data = await Task.Run(() => ConfigReader.Read(text));
            if (!MatchBounds.Allow(data)) throw new BackendException(BackendException.Unusable, "No match can be played with its numbers.");
            return Report(data, onConfigDataLoaded);
        }
        catch (Exception e)
        {
            BackendDebug.LogError($"The configuration is unusable: {e.Message}");
            return false;
        }
    }

    static bool Report(ConfigData data, Func<ConfigData, bool> onConfigDataLoaded)
    {
        // A document makes itself known to the game of its thread, but this one was read on a thread without a game.
        Game.Managers.Set<AConfigData>(data);
        if (!onConfigDataLoaded(data)) return false;
        Game.Managers.Get<GameConfigurationTracker>().SetCurrentConfig(data.variant);
        return true;
    }
}
