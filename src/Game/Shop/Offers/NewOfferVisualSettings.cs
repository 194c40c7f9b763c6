namespace Tumbloo;

/// <summary>How the server's offers can look. They choose by id.</summary>
public sealed class NewOfferVisualSettings
{
    public List<OfferLayoutSettings> m_layoutSettings = [];

    /// <summary>For layouts that this version of the game doesn't know.</summary>
    public int m_defaultLayoutInd;

    /// <summary>The folder of all backgrounds. Each is cut to the shape of the card it is on.</summary>
    public string m_backgroundImgPath = "";
    public List<OfferBackgroundSettings> m_backgroundSettings = [];

    public static NewOfferVisualSettings Current => SettingsFile.Read<NewOfferVisualSettings>("Settings/NewOfferVisualSettings");

    public OfferLayoutSettings GetLayoutSetting(string? layoutId)
    {
        if (m_layoutSettings.Find(layout => layout.layoutId == layoutId) is { } found) return found;
        LogChannels.Offers.Error($"can't find layout {layoutId}");
        return m_layoutSettings.ElementAtOrDefault(m_defaultLayoutInd) ?? new();
    }

    public OfferVisualBackgroundSetting GetBackground(string? backgroundId, string defaultId)
    {
        if (Find(backgroundId) is { } found) return new(found, isDefault: false);
        LogChannels.Offers.Error($"can't find background {backgroundId}, searching for default {defaultId}");
        return new(Find(defaultId), isDefault: true);
    }

    // For developers, who look at one after the other.

    public string GetNextDebugLayout(string? current) =>
        m_layoutSettings[(m_layoutSettings.FindIndex(layout => layout.layoutId == current) + 1) % m_layoutSettings.Count].layoutId;

    public string GetNextDebugBack(string? current) =>
        m_backgroundSettings[(m_backgroundSettings.FindIndex(background => background.backgroundId == current) + 1) % m_backgroundSettings.Count].backgroundId;

    Picture? Find(string? id) =>
        m_backgroundSettings.Find(background => background.backgroundId == id) is { } found ? Picture.At(m_backgroundImgPath + found.bgName) : null;

    public sealed class OfferLayoutSettings
    {
        public string layoutId = "";
        public bool showRewardsGroup;

        /// <summary>Only the first thing in it, and that large.</summary>
        public bool showSingleReward;
        public bool showDescription;

        /// <summary>In the shop, where there is less room.</summary>
        public bool showSmallDescription;

        /// <summary>With so many rewards there is no room for it in the shop; 0 for any number.</summary>
        public int hideSmallDescriptionOnRewardCount = 3;
        public string defaultBackgroundId = "";
    }

    public sealed class OfferBackgroundSettings
    {
        public string backgroundId = "";
        public string bgName = "";
    }

    /// <param name="isDefault">It stands in for one that isn't known: the offer's colours were made for another.</param>
    public readonly record struct OfferVisualBackgroundSetting(Picture? sprite, bool isDefault);
}
