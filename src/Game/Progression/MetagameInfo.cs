using Engine;

namespace Tumbloo;

/// <summary>The centre of the game around the matches, which every screen can reach.</summary>
public sealed class MetagameInfo : Component
{
    /// <summary>Made on first use.</summary>
    public static MetagameInfo Instance => Runtime.Current.Managers.Find<MetagameInfo>() ?? LastingObject.Add(new MetagameInfo(), "Metagame Info");

    public static bool HasInstance => Runtime.Current.Managers.Find<MetagameInfo>() != null;

    public CurrencyManager CurrencyManager { get; } = new();

    public WorldsDataProxy WorldsData { get; } = new();

    public GlubsDataProxy GlubsData { get; } = new(new NewPlayerProgress());

    /// <summary>Counted from 0; as many as there are stages when the tutorial is finished.</summary>
    public int CurrentTutorialStage
    {
        get => Game.Preferences.ReadInt(PreferenceKeys.CurrentTutorialStageNumber);
        set => Game.Preferences.WriteInt(PreferenceKeys.CurrentTutorialStageNumber, Math.Max(0, value));
    }

    protected override void Created()
    {
        WorldsData.Init();
        GlubsData.Init();
        // A store without this counts as a new player's, and is emptied at the next start.
        Game.Preferences.WriteText(PreferenceKeys.PreferencesVersion, AppConfig.CurrentPreferencesVersion);
    }

    public bool TutorialStagesFinished => CurrentTutorialStage >= GlubAssetsDatabase.Instance.NumTutorialStages;

    /// <summary>None after the last stage.</summary>
    public TutorialSettings? CurrentTutorialEntry => GlubAssetsDatabase.Instance.tutorialDatabase.tutorials.ElementAtOrDefault(CurrentTutorialStage);
}
