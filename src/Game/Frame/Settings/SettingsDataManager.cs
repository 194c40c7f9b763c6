namespace Tumbloo;

/// <summary>Keeps what the player chose: music, sounds, vibration and language.</summary>
public sealed class SettingsDataManager
{
    SettingsData m_data;

    public SettingsDataManager()
    {
        var stored = Runtime.Current.Preferences.ReadText(PreferenceKeys.SettingsData);
        if (Json.Plain.TryRead<SettingsData>(stored, out var data, out _))
        {
            m_data = data;
            return;
        }

        m_data = new();
        SaveToPrefs();
    }

    public static SettingsDataManager Instance => Runtime.Current.Managers.Get<SettingsDataManager>();

    public bool IsMusicOn => m_data.musicOn;
    public bool IsSoundOn => m_data.soundOn;
    public bool IsVibrationsOn => m_data.vibratingOn;

    /// <summary>The record itself, not a copy: changes hold at once and are stored with the next save.</summary>
    public SettingsData GetData() => m_data;

    public void UpdateAndSaveData(SettingsData data)
    {
        m_data = data;
        SaveToPrefs();
    }

    public void SaveToPrefs() => Runtime.Current.Preferences.WriteText(PreferenceKeys.SettingsData, Json.Plain.Write(m_data));

    public sealed class SettingsData
    {
        public bool musicOn = true;
        public bool soundOn = true;
        public bool vibratingOn = true;

        /// <summary>The place of the language in the list of languages.</summary>
        public int languageIndex;
    }
}
