namespace Tumbloo;

/// <summary>All that lies over a match: who has how many creatures, the player's mana and spells, and the banner at the end.</summary>
public sealed class GUIManager : OnlyOne<GUIManager>
{
    GameManager? m_match;
    bool m_isShown;

    public static GUIManager? instance => Runtime.Current.Managers.Find<GUIManager>();

    public required PlayerStatusBarPanel playerStatusBarPanel { get; init; }
    public required ManaBar ManaBar { get; init; }
    public required SpellsPanel SpellsPanel { get; init; }
    public required MatchNews News { get; init; }
    public required WayBack WayBack { get; init; }

    /// <summary>Slides the spells and the mana in and out.</summary>
    public required InOutHUDTransition BottomContainerInOutTransition { get; init; }

    /// <summary>The same for the time that is left, which some matches don't have.</summary>
    public required InOutHUDTransition CountdownTransition { get; init; }
    public required InOutHUDTransition PauseTransition { get; init; }

    /// <summary>The frame rate, which only debug builds show by themselves.</summary>
    public required Control FPS { get; init; }

    public bool fpsActive
    {
        get => FPS.Active;
        set => FPS.Active = value;
    }

    public void OnBGTouch()
    {
        if (!SpellsPanel.HasCastingButton) CamController.instance?.SetCameraMovement(true);
    }

    public void OnBGTouchUp() => CamController.instance?.SetCameraMovement(false);

    public void ShowUI()
    {
        playerStatusBarPanel.PlayShowAnimations();
        BottomContainerInOutTransition.PlayIn();
        PauseTransition.PlayIn();
        if (CountdownTransition.Exists) CountdownTransition.PlayIn();
    }

    public void HideUI()
    {
        playerStatusBarPanel.PlayHideAnimations();
        BottomContainerInOutTransition.PlayOut();
        PauseTransition.PlayOut();
        if (CountdownTransition.Exists) CountdownTransition.PlayOut();
    }

    /// <summary>Cancels the spell that is being aimed. Only when there is none, it opens the question.</summary>
    public void PauseGamePopup()
    {
        if (!SpellsPanel.StopAiming()) Popup.Open<PauseGamePopup>();
    }

    public PlayerStatusBar? GetPlayerStatusBar(int index) => playerStatusBarPanel.GetStatusBar(index);

    public SceneObject? GetHumanPlayerStatusBar() => m_match?.HumanPlayer is { } human ? GetPlayerStatusBar(human.index)?.Object : null;

    public SceneObject GetSpellButton(SpellID spell) => SpellsPanel.GetSpellButton(spell);

    public void ToggleManaRateBonusFeedback(bool toggle) => ManaBar.ToggleManaRateBonusFeedback(toggle);

    protected override void Begun() => fpsActive = AppConfig.IsDebugBuild;

    /// <summary>The match was made before, but runs its first frame afterwards: it can be over by then.</summary>
    protected override void Started()
    {
        if (GameManager.Instance is { GameHasStarted: true } match) Setup(match);
    }

    protected override void Frame(float seconds)
    {
        ManaBar.Reserved = SpellsPanel.CastingButton?.castCost ?? 0;
        // While the camera shows the arena, nothing lies over it.
        if (m_isShown || m_match is not { GameIsPreparing: false, GameHasEnded: false }) return;
        m_isShown = true;
        ShowUI();
    }

    /// <summary>Cancels what is held: a player in another window lets go of the mouse unseen.</summary>
    protected override void OnFocusChanged(bool focused)
    {
        if (focused) return;
        SpellsPanel.StopAiming();
        OnBGTouchUp();
    }

    Control PauseButton => (Control)PauseTransition.Object;

    void Setup(GameManager match)
    {
        m_match = match;
        match.OnMatchEnded += OnGameEnd;
        playerStatusBarPanel.Setup(match.GetPlayerManagerList);
        News.Setup(match.GetPlayerManagerList);
        if (match.HumanPlayer is { } human)
        {
            SpellsPanel.Setup(human);
            WayBack.Setup(human);
            ManaBar.Setup(human, human.maxManaPoints);
        }

        var bottom = (Control)BottomContainerInOutTransition.Object;
        PutOut(BottomContainerInOutTransition, -bottom.Height - (bottom.Canvas?.CoveredEdges.Bottom ?? 0) - InOutHUDTransition.Distance);
        PutOut(PauseTransition, InOutHUDTransition.Distance);
        if (CountdownTransition.Exists) PutOut(CountdownTransition, InOutHUDTransition.Distance + Countdown.BallSize);
        PauseButton.Active = !match.IsTutorial;
    }

    /// <summary>It waits above or below the screen.</summary>
    static void PutOut(InOutHUDTransition transition, float height)
    {
        var place = ((Control)transition.Object).Offset;
        transition.SetPositions(place, place with { Y = height });
        transition.PutOut();
    }

    void OnGameEnd(int humanPlayerRank, bool byAmount) => Run(EndRoutine(humanPlayerRank, byAmount));

    /// <summary>Shows who won, then how the player did.</summary>
    IEnumerator<Wait> EndRoutine(int humanPlayerRank, bool byAmount)
    {
        var match = m_match!;
        // Too late to give up.
        PauseButton.Enabled = false;
        Game.Scenes.FindFirst<PauseGamePopup>()?.ContinueGame();
        if (!MatchInfo.instance.forfeitedGame)
        {
            var winner = FindWinner(match);
            foreach (var player in match.GetPlayerManagerList)
            {
                foreach (var glub in player.GetAliveGlubs)
                {
                    if (player == winner) glub.GetVisual.Celebrate();
                    else glub.GetVisual.Despair();
                }
            }

            HideUI();
            CamController.instance?.LockCameraMovement();
            yield return Wait.Seconds(0.5);
            if (winner is { GetAliveGlubs.Count: > 0 }) CamController.instance?.AnimateTo(winner.MedianGlubsPosition, useAnimationCurve: true);
            if (GoesOnAtOnce(match)) Cheer();
            yield return Wait.Seconds(1);
        }

        if (GoesOnAtOnce(match))
        {
            Game.Scenes.Load(GameScenes.Boot);
            yield break;
        }

        var banner = Popup.Open<EndGamePopup>(Object);
        banner.AddCloseOrOkClickedAction(() => Game.Scenes.Load(GameScenes.Result));
        banner.StartAnimationRoutine(humanPlayerRank, byAmount);
    }

    /// <summary>After the first lesson, without any result.</summary>
    static bool GoesOnAtOnce(GameManager match) => match.IsTutorial && MetagameInfo.Instance.PreviousTutorialEntry is { ignoreResultScreen: true };

    void Cheer()
    {
        PopupMotion.Sound("Victory");
        Object.Children.Add(Confetti.Build());
    }

    /// <summary>The one with the most creatures, of equals the first. Nobody's creatures grow any more.</summary>
    static PlayerManager? FindWinner(GameManager match)
    {
        var (winner, best) = (match.HumanPlayer, 0);
        foreach (var player in match.GetPlayerManagerList)
        {
            player.reproductionActive = false;
            if (player.GetAliveGlubs.Count > best) (winner, best) = (player, player.GetAliveGlubs.Count);
        }

        return winner;
    }
}
