namespace Tumbloo.Tutorial;

/// <summary>Guides the player through a match: while it is active, only the spells that it enabled can be cast.</summary>
public partial class BaseTutorialBattleProcessor : BaseTutorialProcessor
{
    readonly List<SpellID> m_enabledSpells = [];

    public override void Init()
    {
        base.Init();
        Run(KeepOverview());
        Run(RemindOfCasting());
    }

    /// <summary>The match is over, and the stage with it: also for those who lost.</summary>
    public void OnPlayerWin() => Complete();

    public bool IsEnabledForTutorial(SpellID spell) => m_enabledSpells.Contains(spell);

    public void EnableSpell(SpellID spell) => m_enabledSpells.Add(spell);

    public void DisableSpell(SpellID spell) => m_enabledSpells.Remove(spell);

    public void EnableAllSpells() => m_enabledSpells.AddRange(Enum.GetValues<SpellID>());

    public void DisableAllSpells() => m_enabledSpells.Clear();

    protected static PlayerManager? Human => GameManager.Instance?.HumanPlayer;

    protected static Glub? FirstGlubOf(int player) => GameManager.Instance?.GetPlayerManager(player)?.FirstGlub;

    /// <summary>Everybody stands in the arena, and the camera has arrived.</summary>
    protected static bool GameHasStarted() =>
        GUIManager.instance != null && CamController.instance != null && GameManager.Instance is { GameHasStarted: true, GameIsPreparing: false };

    protected IEnumerator<Wait> WaitForGameStart()
    {
        yield return Wait.Until(GameHasStarted);
        // The bars of the match come now; who wants to hide them has to do it afterwards.
        yield return Wait.NextFrame;
    }

    protected static void CameraLock(bool camLock) => CamController.instance?.SetEnableBlockMovement(camLock);

    /// <summary>The bars of the match make room for it.</summary>
    protected IEnumerator<Wait> ShowPopup<T>() where T : TutorialPopup, IPopup
    {
        GUIManager.instance?.HideUI();
        yield return Wait.For(LaunchPopupAndWaitForClosing<T>());
        GUIManager.instance?.ShowUI();
    }

    /// <summary>Points from the spell's button to the player's creature until the player has cast it. Nothing else can be cast meanwhile.</summary>
    protected IEnumerator<Wait> LaunchFingerAnimationAndWaitForSpellCasted(SpellID spellID)
    {
        DisableAllSpells();
        EnableSpell(spellID);
        var casted = ListenForCast(spellID);
        var button = GUIManager.instance!.GetSpellButton(spellID);
        var first = Human?.FirstGlub;
        first?.ToggleNoHealthGrowth(true);
        var light = new SpellLight((Control)button, dimsOthers: true);
        try
        {
            yield return Wait.For(LaunchFingerAnimation(button, () => Human?.FirstGlub?.Object, casted));
        }
        finally
        {
            light.PutOut();
            if (first is { Exists: true }) first.ToggleNoHealthGrowth(false);
        }

        EnableAllSpells();
    }

    /// <summary>Tells whether the player has cast it from now on.</summary>
    protected Func<bool> ListenForCast(SpellID spell)
    {
        var casted = false;
        this.Listen<SpellCasted>(cast => casted |= cast.spellID == spell && cast.playerIndex == Human?.index);
        return () => casted;
    }
}
