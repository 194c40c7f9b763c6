namespace KModules.Localization;

/// <summary>Every text of the game in the player's language. The first use of any member reads the files.</summary>
public static class Localization
{
    public const string DefaultLanguage = "English";

    /// <summary>After every change of language, when all texts are new.</summary>
    public static event Action onLanguageChanged
    {
        add => State.onLanguageChanged += value;
        remove => State.onLanguageChanged -= value;
    }

    /// <summary>In the order in which they are offered.</summary>
    public static IReadOnlyList<Language> languages => State.m_languages;

    public static Language language => State.m_translator.language;

    public static string m_localizationId => State.m_settings.remoteLocalizationKey;

    static LocalizationState State
    {
        get
        {
            var managers = Runtime.Current.Managers;
            if (managers.Find<LocalizationState>() is { } known) return known;
            var state = managers.Set(new LocalizationState());
            SetUp(state);
            return state;
        }
    }

    /// <summary>Reads the files now rather than at the first text.</summary>
    public static void Initialize() => _ = State;

    /// <summary>The text, or the identifier itself when there is none.</summary>
    public static string GetTranslation(string identifier) => State.m_translator.Translate(identifier);

    public static string GetSource(string identifier) => State.m_translator.GetSource(identifier);

    /// <summary>Speaks the first language whose name contains this one, and remembers it.</summary>
    public static void SetLanguage(string languageName)
    {
        LocalizationDebug.Log("Set Language: " + languageName);
        if (FindLanguageByName(languageName) is not { } found)
        {
            LocalizationDebug.LogError($"\"{languageName}\" is not a supported language");
            return;
        }

        LoadAndSetLanguage(found);
        Runtime.Current.Preferences.WriteText(FileController.PREFERENCES_LANGUAGE_KEY, found.name);
    }

    public static string GetSavedLanguage()
    {
        var preferences = Runtime.Current.Preferences;
        return preferences.Has(FileController.PREFERENCES_LANGUAGE_KEY)
            ? preferences.ReadText(FileController.PREFERENCES_LANGUAGE_KEY)
            : GetDefaultLanguage();
    }

    /// <summary>The system's language if the game speaks it, else English.</summary>
    public static string GetDefaultLanguage()
    {
        var system = Runtime.Current.Device.Language;
        LocalizationDebug.Log(system + " detected as System Language");
        if (FindLanguageByName(system) is { } found) return found.name;
        LocalizationDebug.LogWarning(system + " is not a supported System Language. Using English instead");
        return DefaultLanguage;
    }

    public static Language? FindLanguageByName(string text) =>
        State.m_languages.Find(language => language.name.Contains(text, StringComparison.OrdinalIgnoreCase));

    public static void RestoreSavedLanguage() => SetLanguage(GetSavedLanguage());

    public static void LoadAndSetLanguage(Language language)
    {
        var state = State;
        // By identity: a debug mode makes a new language each time, so that it always loads.
        if (ReferenceEquals(language, state.m_translator.language)) return;
        state.m_translator.language = language;
        if (Load(FileController.IDENTIFIERS_FILE_NAME, out var identifiers) && Load(language.name, out var texts))
        {
            for (var i = 0; i < identifiers.Length; i++)
            {
                state.m_translator.Learn(identifiers[i], i < texts.Length ? texts[i] : GetSource(identifiers[i]));
            }
        }

        state.onLanguageChanged?.Invoke();
    }

    /// <summary>Changes every text that shows the variable.</summary>
    public static void SetVariable(string name, string value) => State.m_translator.SetVariable(name, value);

    /// <summary>Calls back at once with the text, and again whenever the language or one of its variables changes.</summary>
    public static void StartListeningForChanges(string identifier, Action<string> callback) =>
        State.m_translator.StartListeningForChanges(identifier, callback);

    public static void StopListeningForChanges(string identifier, Action<string> callback) =>
        State.m_translator.StopListeningForChanges(identifier, callback);

    public static void StartDebugMode(DebugMode mode)
    {
        if (State.m_fileController.anyFileLoadedFromCache)
        {
            LocalizationDebug.LogWarning("Before using a DebugMode, please Delete the cached files: "
                + "Korva -> Localization -> Delete Cached Files or call Localization.ClearCacheFolder()");
            return;
        }

        LocalizationDebug.Log("Set Debug Mode: " + mode);
        LoadAndSetLanguage(new(mode.ToString()));
    }

    public static void StopDebugMode() => RestoreSavedLanguage();

    /// <summary>Would fetch newer texts, if there were a service for it.</summary>
    public static Task UpdateTranslations()
    {
        LocalizationDebug.LogWarning("The backend service module is absent. Nothing will be done.");
        return Task.CompletedTask;
    }

    public static void ClearCacheFolder() => FileController.ClearCacheFolder();

    static void SetUp(LocalizationState state)
    {
        LocalizationDebug.Log("Initializing");
        var path = LocalizationSettings.SETTINGS_RESOURCE_PATH + ".json";
        state.m_settings = Runtime.Current.Resources.Get(path, file => Json.Plain.Read<LocalizationSettings>(File.ReadAllText(file)) ?? new()) ?? new();
        if (!Load(FileController.LANGUAGES_FILE_NAME, out var languages))
        {
            LocalizationDebug.LogError("Please, setup the module first");
            return;
        }

        foreach (var text in languages)
        {
            if (Json.Plain.TryRead<Language>(text, out var language, out _)) state.m_languages.Add(language);
        }

        if (Load(FileController.IDENTIFIERS_FILE_NAME, out var identifiers))
        {
            // Sources that came with the game need not match downloaded identifiers.
            var sources = identifiers;
            if (!state.m_fileController.anyFileLoadedFromCache && Load(FileController.SOURCES_FILE_NAME, out var known)) sources = known;
            for (var i = 0; i < identifiers.Length; i++)
            {
                state.m_translator.Learn(identifiers[i], i < sources.Length ? sources[i] : identifiers[i]);
            }
        }

        RestoreSavedLanguage();
    }

    static bool Load(string fileName, out string[] values) => State.m_fileController.TryLoad(fileName, m_localizationId, out values);
}
