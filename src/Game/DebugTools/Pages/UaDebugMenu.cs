/*
 * Sets up a custom match from choices made on the page and starts it. Construct binds the controls
 * to the fields and to an EnemyInfo for the human and for each enemy, each with its own list of
 * artefacts. StartGame copies these into fresh match settings and hands LoadingController a
 * routine, LoadGameplayScene, which replaces the arena and loads the next scene. The choices live
 * as long as the page object, so a match can be started again with the same ones.
 */
using UDM;
using UDM.UI;

namespace Tumbloo.DebugPages;

/// <summary>Stages matches for pictures and trials: who plays, with what, and whether the interface is seen.</summary>
public sealed class UaDebugMenu : ADebugMenu
{
    /// <summary>
    /// Must not exceed the number of entries in m_enemies, which the sections and StartGame index
    /// up to this count.
    /// </summary>
    const int m_maxEnemiesCount = 2;

    readonly EnemyInfo m_player = new();
    /// <summary>
    /// The first enemy keeps the default race, Origin, and the second gets another, because
    /// StartGame asks for unique races.
    /// </summary>
    readonly List<EnemyInfo> m_enemies = [new(), new() { race = GlubRaceID.Balloon }];
    List<string> m_artefactIds = [];
    int m_enemiesCount = m_maxEnemiesCount;
    float m_multiplicationRate = 1;
    bool m_skipMatchmakingScreen;

    static ArtefactManager Artefacts => ArtefactManager.Instance;
    static MetagameInfo Metagame => MetagameInfo.Instance;

    public override string Name() => "UA Build Options";

    public override void Construct(IContainer container)
    {
        // Filled before the sections are set up, as the artefact rows take their choices from it.
        m_artefactIds = [.. Temp.Settings.artefacts.Select(row => row.id)];
        container.Button("Sandbox").OnClick(() => Runtime.Current.Scenes.Load(GameScenes.Sandbox)).HideMenuOnClick();
        container.Button("Toggle UI visibility").OnClick(InvisibleUI.ToggleInvisible);
        container.Separator();
        container.Section("Human player", section => ConstructEnemyInfoSettings(section, m_player, isHuman: true));
        for (var i = 0; i < m_maxEnemiesCount; i++)
        {
            // A copy per round is needed: the lambdas run later and would otherwise share i, which
            // is 2 after the loop and outside the list.
            var slot = i;
            // Lowering the count merely hides a section; the enemy's choices stay in m_enemies and
            // return when the count is raised.
            container.ShowIf(() => slot < m_enemiesCount, shown => shown.Section(
                $"Enemy #{slot + 1}", section => ConstructEnemyInfoSettings(section, m_enemies[slot], isHuman: false)));
        }

        container.Label("Glub multiplication rate:");
        container.FloatSlider(m_multiplicationRate).MinMax(0, 3).ShowValue(true, 2).OnValueChanged(rate => m_multiplicationRate = rate);
        container.Label("Enemies count:");
        container.IntSlider(m_enemiesCount).MinMax(0, m_maxEnemiesCount).OnValueChanged(count => m_enemiesCount = count);
        container.CheckBox("Skip matchmaking screen", m_skipMatchmakingScreen).OnValueChanged(skip => m_skipMatchmakingScreen = skip);
        container.Button("Start Game").OnClick(StartGame).HideMenuOnClick();
    }

    void ConstructEnemyInfoSettings(IContainer container, EnemyInfo participant, bool isHuman)
    {
        // The human gets no choice of race here, and StartGame takes races from the enemies only.
        if (!isHuman)
        {
            container.Dropdown(() => participant.race, [.. Enum.GetValues<GlubRaceID>().Where(race => race != GlubRaceID.Undefined).Order()])
                .OnValueChanged(race => participant.race = race);
        }

        container.CheckBox("With custom artefacts", () => participant.withCustomArtefacts).OnValueChanged(with => participant.withCustomArtefacts = with);
        container.ShowIf(() => participant.withCustomArtefacts, custom =>
        {
            custom.ShowForEach(participant.customArtefacts, (row, artefact) => ConstructEnemyArtefactSettings(row, participant, artefact), true)
                .ShowEverything(true);
            custom.Button("Add New Artefact").OnClick(() => participant.customArtefacts.Add(new()));
        });
    }

    void ConstructEnemyArtefactSettings(IContainer container, EnemyInfo participant, EnemyArtefact artefact)
    {
        // The dropdown is made first to stand above the slider, but its handler is attached only
        // after the slider exists, since it adjusts the slider's range to the newly chosen
        // artefact.
        var choice = container.Dropdown(() => artefact.id, m_artefactIds);
        var slider = container.IntSlider(() => artefact.level)
            .OnValueChanged(level => artefact.level = level)
            .MinMax(0, Artefacts.GetMaxLevel(artefact.id))
            .ShowValue(false);
        choice.OnValueChanged(id =>
        {
            artefact.id = id;
            slider.MinMax(0, Artefacts.GetMaxLevel(id));
        });
        // Levels are stored from 0 and shown from 1, which is why the slider hides its raw value:
        // a stored 4 reads 5.
        container.LabelValue("Level", () => artefact.level + 1);
        container.Horizontal(row =>
        {
            // Empty labels take up room in the row ahead of the button.
            for (var i = 0; i < 3; i++) row.Label("");
            row.Button("X").OnClick(() => participant.customArtefacts.Remove(artefact));
        });
    }

    void StartGame()
    {
        var settings = Trials.CustomMatch();
        settings.numEnemies = m_enemiesCount;
        settings.glubPointMultiplicationRate = m_multiplicationRate;
        settings.enemiesPool = [.. m_enemies.Take(m_enemiesCount).Select(enemy => enemy.race)];
        settings.forceUniqueRaces = true;
        AddCustomArtefacts(settings, 0, m_player);
        // Index 0 belongs to the human, so enemy 0 is player 1 and enemy 1 is player 2.
        for (var i = 0; i < m_enemiesCount; i++) AddCustomArtefacts(settings, i + 1, m_enemies[i]);
        Metagame.SetIsLeaderboardMatch(false);
        LoadingController.Instance.SetLoadRoutine(() => LoadGameplayScene(settings));
        LoadingController.Instance.Load();
    }

    /// <summary>
    /// With the box unticked nothing is equipped, even if rows were filled in before; they are kept
    /// for the next time it is ticked.
    /// </summary>
    static void AddCustomArtefacts(MatchSettings settings, int playerIndex, EnemyInfo participant)
    {
        // A row that was never seen has no artefact yet.
        if (participant.withCustomArtefacts) Trials.Equip(settings, playerIndex, participant.customArtefacts.Select(artefact => (artefact.id, artefact.level)));
    }

    /// <summary>
    /// Waits for the end of the frame before touching the arena, then clears the old one before
    /// creating the new. Prepare runs after that, and only when matchmaking is skipped and Gameplay
    /// is loaded directly.
    /// </summary>
    IEnumerator<Wait> LoadGameplayScene(MatchSettings settings)
    {
        yield return Wait.EndOfFrame;
        Metagame.CleanCurrentArena();
        Metagame.CreateArena(settings);
        if (m_skipMatchmakingScreen) MatchPreparer.Prepare();
        yield return Wait.For(Runtime.Current.Scenes.LoadSoon(m_skipMatchmakingScreen ? GameScenes.Gameplay : GameScenes.MatchMaking));
    }

    sealed class EnemyInfo
    {
        public GlubRaceID race = GlubRaceID.Origin;
        public bool withCustomArtefacts;
        public readonly List<EnemyArtefact> customArtefacts = [];
    }

    sealed class EnemyArtefact
    {
        public string id = "";
        public int level;
    }
}
