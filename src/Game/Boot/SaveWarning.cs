using static KModules.Localization.Identifiers;

namespace Tumbloo;

/// <summary>Tells the player in the main menu that the game can't save, or that something of the save was lost; each once.</summary>
public sealed class SaveWarning : Component
{
    bool m_toldOfSaving;
    bool m_toldOfDamage;

    protected override void Frame(float seconds)
    {
        if (StageSelection.instance is not { IsBusy: false }) return;
        if (!m_toldOfSaving && Game.Preferences.CannotSave)
        {
            m_toldOfSaving = true;
            Tell(TB_STR_CANT_SAVE_TITLE, TB_STR_CANT_SAVE_TEXT);
        }

        if (!m_toldOfDamage && (Game.Preferences is { Unreadable: true, KeptAside: not null } || MetagameInfo.Instance.PlayerProgress.IsDamaged))
        {
            m_toldOfDamage = true;
            Tell(TB_STR_SAVE_DAMAGED_TITLE, TB_STR_SAVE_DAMAGED_TEXT);
        }
    }

    void Tell(string title, string text)
    {
        var folder = Game.Files.Folder.Replace($"{Path.DirectorySeparatorChar}", Path.DirectorySeparatorChar + "\u200B");
        SimpleTextPopup.Create(Localization.GetTranslation(title), $"{Localization.GetTranslation(text)}\n{folder}", Game.Scenes.Find("PopupCanvas"));
    }
}
