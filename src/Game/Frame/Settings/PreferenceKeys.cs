/*
 * Collects the keys of stored preferences, so that the code writing a value and the code reading
 * it use the same text. That text is what finds a saved value: change it, and what was stored
 * under the old one is no longer found.
 */
namespace Tumbloo;

/// <summary>The names under which several parts of the game find the same stored values.</summary>
public static class PreferenceKeys
{
    public const string CurrentTutorialStageNumber = "CurrentTutorialStageNumber";
    public const string MainMenuPopupShown = "MainMenuPopupShown";
    public const string PlayerProgressData = "PlayerProgressData";
    public const string PlayerGlubSelected = "PlayerGlubSelected";
    public const string SelectedWorldIndex = "SelectedWorldIndex";
    public const string LastWorldSelectedIndex = "LastWorldSelectedIndex";
    public const string LastGlubsNumSeenInGlubSelectionScreen = "LastGlubsNumSeenInGlubSelectionScreen";
    /// <summary>
    /// The stored text differs from the constant's name, and only the text matters for saved data.
    /// </summary>
    public const string PreferencesVersion = "PlayerPrefsVersion";
    public const string OffersReceived = "OffersReceived";
    public const string OffersPurchased = "OffersPurchased";
    public const string OnlinePersistentData = "OnlinePersistentData";
    /// <summary>
    /// SettingsDataManager keeps its record here; a damaged one is copied to
    /// "SettingsData.unreadable-1".
    /// </summary>
    public const string SettingsData = "SettingsData";
    public const string HasDislikedTheGame = "DislikedTheGame";
    public const string PlayerNickname = "PlayerNickname";
    public const string LastUnlockedWorldIndex = "LastUnlockedWorldIndex";
    public const string WaterExplained = "WaterExplained";
    public const string LastSelectedGlubInSelectionScreen = "LastSelectedGlubInSelectionScreen";
}
