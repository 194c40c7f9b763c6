namespace KModules.Localization;

/// <summary>Finds the files of texts: downloaded ones in the player's own folder first, then those that came with the game.</summary>
public sealed class FileController
{
    public const string FOLDER = "Localization";
    public const string LANGUAGES_FILE_NAME = "Languages";
    public const string IDENTIFIERS_FILE_NAME = "IDENTIFIERS";
    public const string SOURCES_FILE_NAME = "SOURCES";
    public const string EMPTY_FILE_NAME = "EMPTY";
    public const string LONGEST_FILE_NAME = "LONGEST";
    public const string FILES_EXTENSION = ".txt";
    public const string LOCALIZATION_ID_KEY = "LocalizationModule_SavedId";
    public const string PREFERENCES_LANGUAGE_KEY = "Localization/Language";
    public const string NO_IDENTIFIER = "NO_IDENTIFIER";

    /// <summary>Set for good once any file came from the player's own folder.</summary>
    public bool anyFileLoadedFromCache { get; private set; }

    /// <summary>Only from what came with the game.</summary>
    public bool TryLoad(string fileName, out string[] values) => TryLoad(fileName, null, out values);

    /// <param name="localizationId">Downloaded files count when they were stored under this id.</param>
    public bool TryLoad(string fileName, string? localizationId, out string[] values)
    {
        if (TryLoadFromCache(fileName, localizationId, out values))
        {
            LocalizationDebug.Log($"Returning '{fileName}' from saved cache.");
            anyFileLoadedFromCache = true;
            return true;
        }

        if (TryReadFileFromResources(fileName, out values))
        {
            LocalizationDebug.Log($"Returning '{fileName}' from built in resources.");
            return true;
        }

        LocalizationDebug.LogError($"Couldn't load file [{fileName}] wiht localization id [{localizationId}]. "
            + "it was not cached in file system and also not found in resources");
        return false;
    }

    public bool TryLoadFromCache(string fileName, string? localizationId, out string[] values)
    {
        values = [];
        var game = Runtime.Current;
        if (localizationId == null || localizationId != game.Preferences.ReadText(LOCALIZATION_ID_KEY) || !IsPlain(fileName)) return false;
        try
        {
            var path = GetFilePath(fileName) + FILES_EXTENSION;
            if (game.Files.FileExists(path)) values = GenerateFileContentsArray(game.Files.ReadText(path));
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            LocalizationDebug.LogWarning(e.Message);
        }

        return values.Length > 0;
    }

    public static bool TryReadFileFromResources(string fileName, out string[] values)
    {
        var path = $"{FOLDER}/{fileName}{FILES_EXTENSION}";
        var resources = Runtime.Current.Resources;
        var text = IsPlain(fileName) && resources.Exists(path) ? resources.Text(path) : null;
        values = text == null ? [] : GenerateFileContentsArray(text);
        return text != null;
    }

    public static string[] GenerateFileContentsArray(string text) => new CsvReader(text).ReadAll();

    /// <summary>Within the player's own folder, without extension.</summary>
    public static string GetFilePath(string fileName) => $"{FOLDER}/{fileName}";

    /// <summary>Replaces all downloaded files; when that fails, none are left and the game's own texts hold.</summary>
    /// <param name="files">Names, with or without extension, and contents.</param>
    public static void SaveFiles(string localizationId, IReadOnlyDictionary<string, string> files)
    {
        if (files.Keys.FirstOrDefault(name => !IsPlain(name)) is { } wrong) throw new ArgumentException($"\"{wrong}\" is no file name.", nameof(files));
        var game = Runtime.Current;
        try
        {
            PrepareFolder();
            game.Preferences.WriteText(LOCALIZATION_ID_KEY, localizationId);
            foreach (var (name, content) in files) game.Files.WriteText(Path.ChangeExtension(GetFilePath(name), FILES_EXTENSION), content);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            LocalizationDebug.LogError(e.Message);
            ClearCacheFolder();
        }
    }

    public static void PrepareFolder()
    {
        ClearCacheFolder();
        Runtime.Current.Files.CreateFolder(FOLDER);
    }

    public static void ClearCacheFolder() => Runtime.Current.Files.Delete(FOLDER);

    // Names come from data, which must not lead out of the folder.
    static bool IsPlain(string fileName) => fileName is not ("" or "." or "..") && fileName.AsSpan().IndexOfAny('/', '\\', ':') < 0;
}
