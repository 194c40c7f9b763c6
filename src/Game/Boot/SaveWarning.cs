using static KModules.Localization.Identifiers;

namespace Tumbloo;

/// <summary>Tells the player that the game can't save, or what of the save was lost: in the main menu, or before a name is asked for.</summary>
public sealed class SaveWarning : Singleton<SaveWarning>
{
    // The text that tells of a loss. It comes again at each start until it was read.
    const string UnreadKey = "UnreadSaveWarning";

    bool m_toldOfSaving;
    SimpleTextPopup? m_popup;

    /// <summary>True while there is something to be read.</summary>
    public bool Tell()
    {
        if (m_popup is { Exists: true }) return true;
        if (!m_toldOfSaving && Game.Preferences.CannotSave)
        {
            m_toldOfSaving = true;
            m_popup = Open(TB_STR_CANT_SAVE_TITLE, TB_STR_CANT_SAVE_TEXT);
            return true;
        }

        if (StoredRecord.TakeDamage()) Game.Preferences.WriteText(UnreadKey, TB_STR_SAVE_DAMAGED_TEXT);
        if (Game.Preferences.ReadText(UnreadKey) is not { Length: > 0 } text) return false;
        m_popup = Open(TB_STR_SAVE_DAMAGED_TITLE, text);
        m_popup.AddCloseOrOkClickedAction(() => Game.Preferences.Delete(UnreadKey));
        return true;
    }

    protected override void Created()
    {
        if (Game.Preferences is { Unreadable: true, KeptAside: not null }) Game.Preferences.WriteText(UnreadKey, TB_STR_SAVE_LOST_TEXT);
    }

    protected override void Frame(float seconds)
    {
        if (StageSelection.instance is { IsBusy: false }) Tell();
    }

    SimpleTextPopup Open(string title, string text)
    {
        var folder = Game.Files.Folder.Replace($"{Path.DirectorySeparatorChar}", Path.DirectorySeparatorChar + "\u200B");
        var popup = Popup.Open<SimpleTextPopup>();
        popup.Setup(Localization.GetTranslation(title), $"{Localization.GetTranslation(text)}\n{folder}");
        return popup;
    }
}
