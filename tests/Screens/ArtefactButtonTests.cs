/*
 * Plays a real match with one artefact installed and checks its button, the hint beside it and the
 * signs at the status bars. The constructor prepares the match, installs the artefact and only
 * then loads the gameplay scene, and each test starts once the match is running. Input goes
 * through the simulated pointer by Press and Tap, and the times played are chosen around the
 * artefact's cooldowns.
 */
using Engine;

namespace Tumbloo.Tests.Screens;

public sealed class ArtefactButtonTests : IDisposable
{
    readonly TestGame m_game = new();

    public ArtefactButtonTests()
    {
        m_game.OpenMenu();
        MatchPreparer.Prepare();
        // Has to happen between preparing the match and loading the scene, so that the match
        // starts with the artefact.
        MatchInfo.instance.GetPlayerInfo(0).installedArtefacts =
        [
            new()
            {
                artefactId = "Tranquility", effectId = "Tranquility", isActive = true, customParam1 = 2,
                numberOfUses = 2, initialCooldownSeconds = 1, repeatedCooldownSeconds = 4,
            },
        ];
        m_game.Runtime.Scenes.Load(GameScenes.Gameplay);
        m_game.PlayUntil(() => GameManager.Instance is { GameHasStarted: true, GameIsPreparing: false });
    }

    public void Dispose() => m_game.Dispose();

    [Fact]
    public void A_tap_uses_the_artefact_once_it_is_ready()
    {
        // Still within the initial cooldown of 1 second, so the first tap does nothing. The 0.6
        // seconds further down lead past it.
        m_game.Play(0.7);
        var (player, rival) = (GameManager.Instance!.HumanPlayer!, GameManager.Instance.GetPlayerManager(1)!);
        var button = m_game.Runtime.Scenes.All<ArtefactButton>().Single();
        Tap(button);
        Assert.True(rival.spellsCastingEnabled);

        m_game.Play(0.6);
        Tap(button);
        Assert.Equal((true, false, "1"), (player.spellsCastingEnabled, rival.spellsCastingEnabled, button.UsesText.Text));
        // Less than the repeated cooldown of 4 seconds, so the third tap is ignored and one use
        // remains counted. By now the rival can cast again.
        m_game.Play(2.5);
        Tap(button);
        Assert.Equal((1, true), (player.ArtefactsUsed, rival.spellsCastingEnabled));
    }

    [Fact]
    public void Who_pulls_it_instead_is_told_to_tap_until_the_next_press()
    {
        m_game.Play(1.5);
        var (button, input) = (m_game.Runtime.Scenes.All<ArtefactButton>().Single(), m_game.Runtime.Input);
        Press(button);
        Assert.False(button.TutorialTooltip.Active);
        // Letting go away from the button makes this a pull instead of a tap, which shows the hint
        // and uses nothing up.
        input.MovePointer(m_game.Runtime.Device.ScreenSize / 2);
        m_game.Frame();
        input.ReleasePointer(input.Pointer);
        m_game.Play(0.5);
        Assert.Equal((true, 0), (button.TutorialTooltip.Active, GameManager.Instance!.HumanPlayer!.ArtefactsUsed));
        Tap(button);
        Assert.Equal((false, 1), (button.TutorialTooltip.Active, GameManager.Instance.HumanPlayer!.ArtefactsUsed));
    }

    [Fact]
    public void Its_hint_and_its_signs_leave_with_the_match()
    {
        var match = GameManager.Instance!;
        // Far longer than the test plays, so the sign can only leave because the match ends.
        match.GetPlayerManager(1)!.DisableSpellCasting(60);
        m_game.Play(1.5);
        var scenes = m_game.Runtime.Scenes;
        Control[] all = [scenes.All<ArtefactButton>().Single().TutorialTooltip, (Control)scenes.All<PlayerStatusBarEffect>().Single().Object];
        var window = new Rect(default, m_game.Runtime.Device.ScreenSize);
        Assert.All(all, control => Assert.True(control.IsActive && window.Contains(control.WorldArea.Center)));
        match.ForceLoseByAmount();
        m_game.Play(3);
        // The window starts at zero, so an area whose maximum is negative lies wholly outside it.
        Assert.All(all, control => Assert.True(control.WorldArea.Max.X < 0 || control.WorldArea.Max.Y < 0));
    }

    [Fact]
    public void A_sign_at_a_bar_stays_for_the_longest_time_it_was_given()
    {
        var bar = GUIManager.instance!.GetPlayerStatusBar(1)!;
        bar.ShowArtefact("Flood", 2);
        m_game.Play(1);
        // Would end at 1.5 seconds, but the first call lasts until 2. The sign is therefore still
        // there at 1.7 and gone at 2.2.
        bar.ShowArtefact("Flood", 0.5f);
        m_game.Play(0.7);
        Assert.NotNull(bar.GetArtefactEffect("Flood"));
        m_game.Play(0.5);
        Assert.Null(bar.GetArtefactEffect("Flood"));
    }

    void Tap(ArtefactButton button)
    {
        Press(button);
        m_game.Runtime.Input.ReleasePointer(m_game.Runtime.Input.Pointer);
        m_game.Play(0.1);
    }

    /// <summary>
    /// Leaves the pointer down, so that the caller decides where it is released. The frame lets the
    /// button notice the press first.
    /// </summary>
    void Press(ArtefactButton button)
    {
        var place = ((Control)button.Object).WorldArea.Center;
        m_game.Runtime.Input.MovePointer(place);
        m_game.Runtime.Input.PressPointer(place);
        m_game.Frame();
    }
}
