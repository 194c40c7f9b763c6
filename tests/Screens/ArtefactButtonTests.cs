using Engine;

namespace Tumbloo.Tests.Screens;

public sealed class ArtefactButtonTests : IDisposable
{
    readonly TestGame m_game = new();

    public void Dispose() => m_game.Dispose();

    [Fact]
    public void A_tap_uses_the_artefact_once_it_is_ready()
    {
        m_game.OpenMenu();
        var game = m_game.Runtime;
        MatchPreparer.Prepare();
        MatchInfo.instance.GetPlayerInfo(0).installedArtefacts =
        [
            new() { artefactId = "Tranquility", effectId = "Tranquility", isActive = true, customParam1 = 2, numberOfUses = 2, initialCooldownSeconds = 1, repeatedCooldownSeconds = 4 },
        ];
        game.Scenes.Load(GameScenes.Gameplay);
        m_game.PlayUntil(() => GameManager.Instance is { GameHasStarted: true, GameIsPreparing: false });
        m_game.Play(0.7);
        var (player, rival) = (GameManager.Instance!.HumanPlayer!, GameManager.Instance.GetPlayerManager(1)!);
        var button = game.Scenes.All<ArtefactButton>().Single();
        Tap(button);
        Assert.True(rival.spellsCastingEnabled);

        m_game.Play(0.6);
        Tap(button);
        Assert.Equal((true, false, "1"), (player.spellsCastingEnabled, rival.spellsCastingEnabled, button.UsesText.Text));
        m_game.Play(2.5);
        Tap(button);
        Assert.Equal((1, true), (player.ArtefactsUsed, rival.spellsCastingEnabled));
    }

    void Tap(ArtefactButton button)
    {
        var place = ((Control)button.Object).WorldArea.Center;
        m_game.Runtime.Input.MovePointer(place);
        m_game.Runtime.Input.PressPointer(place);
        m_game.Frame();
        m_game.Runtime.Input.ReleasePointer(place);
        m_game.Play(0.1);
    }
}
