using KModules.Logger;

namespace Tumbloo.Tutorial;

// Which controls the player can use. Only what the script switched off is switched on again: others have reasons of their own.
public partial class BaseTutorialProcessor
{
    const string DebugTag = "Debug";

    // With the directions in which a view could be scrolled.
    readonly Dictionary<Control, (bool horizontal, bool vertical)> m_switchedOff = [];

    SimplePopup? OpenPopup => Game.Managers.Get<OpenPopups>().Top;

    /// <summary>What comes later is on, popups above all.</summary>
    protected void SetUIEnabled(bool enabled)
    {
        if (enabled)
        {
            foreach (var control in m_switchedOff.Keys.ToArray()) SwitchOn(control);
            return;
        }

        var controls = Game.Scenes.All<Control>().Where(IsUsable).ToList();
        foreach (var control in controls)
        {
            // Whoever asked whether to leave the game has to be able to answer.
            if (!IsForDebugging(control) && (control.FindAbove<SimplePopup>() is not { } popup || IsAbout(popup))) SwitchOff(control);
        }
    }

    void Refuse(Control control)
    {
        if (m_switchedOff.ContainsKey(control)) Refusal.Show(control, Localization.GetTranslation(Identifiers.TB_STR_TUTORIAL_FOLLOW_HAND), Layer);
    }

    static bool IsForDebugging(Control control) => control.Tag == DebugTag || control.Canvas?.Tag == DebugTag;

    /// <summary>Lets the player use the control with this tag, and all below it.</summary>
    protected void ToggleUiObject(string buttonTag)
    {
        if (Game.Scenes.FindTagged(buttonTag) is { } found) ToggleUiObject(found, true);
        else KDebug.LogError("can't find object with name " + buttonTag);
    }

    protected void ToggleUiObject(SceneObject go, bool toggle)
    {
        foreach (var control in go.All<Control>(alsoInactive: false).Where(IsUsable).ToArray())
        {
            if (toggle) SwitchOn(control);
            else SwitchOff(control);
        }
    }

    protected void DisableAllUiObjects(string uiTag)
    {
        foreach (var item in Game.Scenes.AllTagged(uiTag).ToArray()) ToggleUiObject(item, false);
    }

    static bool IsUsable(Control control) => control is Button or ScrollView || control.Find<CarouselHand>() != null;

    /// <summary>Whether the script points at something in it.</summary>
    bool IsAbout(SimplePopup popup) =>
        popup.Object.All<SceneObject>().Any(item => item.Tag.Length > 0 && m_handTargets.Exists(hand => hand.referenceSceneObjectTag == item.Tag));

    void SwitchOff(Control control)
    {
        if (control is ScrollView { Horizontal: var horizontal, Vertical: var vertical } view)
        {
            if (horizontal || vertical) m_switchedOff[view] = (horizontal, vertical);
            view.Horizontal = view.Vertical = false;
        }
        else if (control.Enabled)
        {
            m_switchedOff[control] = default;
            control.Enabled = false;
        }
    }

    void SwitchOn(Control control)
    {
        if (!m_switchedOff.Remove(control, out var directions)) return;
        if (control is ScrollView view) (view.Horizontal, view.Vertical) = directions;
        else control.Enabled = true;
    }
}
