namespace Tumbloo;

/// <summary>Keeps what the player chose: music, sounds, vibration and language.</summary>
public sealed class SettingsDataManager
{
    SettingsData m_data;

    public SettingsDataManager()
    {
        m_data = StoredRecord.Read<SettingsData>(PreferenceKeys.SettingsData) ?? new();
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

    public void SaveToPrefs() => StoredRecord.Write(PreferenceKeys.SettingsData, m_data);

    public sealed class SettingsData : GrowingRecord
    {
        public bool musicOn = true;
        public bool soundOn = true;
        public bool vibratingOn = true;

        /// <summary>The place of the language in the list of languages.</summary>
        public int languageIndex;
    }
}
