/*
 * Shows and changes the settings of one participant at a time. Setup has to run before the
 * controls are used, since it sets the index and the player manager that the handlers act on.
 * Level, behaviour and killing go straight to that player, while the human switch and deletion go
 * through the sandbox, because they also affect slots and other participants.
 */
using Tumbloo.AI;

namespace Tumbloo;

/// <summary>What can be set about one participant.</summary>
public sealed class SandboxGlubSettings : Component
{
    static readonly TextStyle s_text = Looks.OnBar with { Size = 26 };

    /// <summary>
    /// Shows levels from 1, whereas the game counts them from 0. Setup adds 1 and
    /// OnLevelSliderChanged takes it off again.
    /// </summary>
    readonly Slider m_levelSlider = new() { Anchors = Anchors.FillWidth(), Height = 44, Whole = true, Min = 1 };
    readonly Label m_levelLabel = new() { Look = s_text };
    readonly Toggle m_humanToggle = new();
    /// <summary>
    /// The index of an option is cast to AIBehaviour and back, which holds only while the enum's
    /// values run from 0 without gaps.
    /// </summary>
    readonly Dropdown m_behavioursDropDown = new() { Anchors = Anchors.FillWidth(), Height = 60, Options = Enum.GetNames<AIBehaviour>() };
    PlayerManager? m_playerManager;

    /// <summary>The participant that is shown.</summary>
    public int index { get; private set; } = -1;

    public static Control Build()
    {
        var settings = new SandboxGlubSettings();
        var (kill, delete) = (Button("Kill all", Looks.Orange), Button("Delete", Looks.Danger));
        settings.m_levelSlider.Changed += _ => settings.OnLevelSliderChanged();
        settings.m_humanToggle.Changed += _ => settings.OnHumanToggle();
        settings.m_behavioursDropDown.Changed += _ => settings.OnBehaviourSelected();
        kill.Clicked += settings.OnKillAllButtonPressed;
        delete.Clicked += () => Sandbox.instance!.OnDeletingRequested();
        return new Column
        {
            Name = "Settings", Plate = Looks.Bar with { Corner = 24 }, Width = 380, Padding = 20, Spacing = 14,
            Place = Places.Right, Offset = new(-230, 0),
            Components = { settings },
            Children =
            {
                settings.m_levelLabel, settings.m_levelSlider,
                new Row { Spacing = 20, Children = { new Label { Look = s_text, Text = "Human" }, settings.m_humanToggle } },
                settings.m_behavioursDropDown, kill, delete,
            },
        };
    }

    public void Setup(PlayerManager player)
    {
        (index, m_playerManager) = (player.index, player);
        m_humanToggle.Show(player.playerInfo.human);
        // Set before the value, so that the value is within the range of this race. With a highest
        // level of 9 the slider ends at 10.
        m_levelSlider.Max = MetagameInfo.Instance.GlubsData.GetMaxLevel(player.GlubRaceID) + 1;
        m_levelSlider.Show(player.playerInfo.mmrInfo.glubLevel + 1);
        // A participant without an AI, such as the human, shows the behaviour with the value 0.
        m_behavioursDropDown.Show((int)(player.AIAgent?.behaviour ?? default));
        ShowState();
    }

    static TextButton Button(string text, ButtonLook look) => new()
    {
        Anchors = Anchors.FillWidth(), Height = 64, Text = text, Look = look with { Text = look.Text with { Size = 30 } },
    };

    void ShowState()
    {
        m_levelLabel.Text = $"Glub level: {m_levelSlider.Value:0}";
        // A human has no AI to set, so the list is locked as long as the switch is on.
        m_behavioursDropDown.Interactable = !m_humanToggle.IsOn;
    }

    void OnLevelSliderChanged()
    {
        // Slider value 5 becomes level 4. SetLevel also recreates the AI with its behaviour, so
        // the list stays right.
        Sandbox.SetLevel(m_playerManager!, (int)m_levelSlider.Value - 1);
        ShowState();
    }

    void OnHumanToggle()
    {
        // The chosen behaviour goes along because a participant that stops being human gets an AI
        // with it at once.
        Sandbox.instance!.OnHumanValueChanged(index, m_humanToggle.IsOn, (AIBehaviour)m_behavioursDropDown.Index);
        ShowState();
    }

    void OnBehaviourSelected()
    {
        if (m_playerManager?.AIAgent is { } mind) mind.behaviour = (AIBehaviour)m_behavioursDropDown.Index;
    }

    /// <summary>
    /// Unlike deletion, this leaves the slot in the panel and the settings open.
    /// </summary>
    void OnKillAllButtonPressed() => GameManager.KillPlayer(m_playerManager!);
}
