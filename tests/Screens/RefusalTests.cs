using System.Numerics;
using Engine;

namespace Tumbloo.Tests.Screens;

/// <summary>What is locked is neither dead nor mute.</summary>
public sealed class RefusalTests : IDisposable
{
    readonly TestGame m_game = new();

    public RefusalTests() => m_game.OpenMenu();

    Runtime Game => m_game.Runtime;

    public void Dispose() => m_game.Dispose();

    [Fact]
    public void Whatever_is_locked_says_what_is_missing()
    {
        m_game.Play(1);
        var artefacts = Find("Artefacts");
        Assert.StartsWith("Opens at level ", Press(artefacts));
        // The way of the hand over a list of locked things.
        Assert.Null(Press(artefacts, move: 100));

        var play = Find("Play");
        StageSelection.instance!.Carousel.SelectItem(1, animated: false);
        Assert.StartsWith("Still missing: <sprite=2> ", Press(play));
        // Only shut for a moment, as while a match begins.
        StageSelection.instance.Carousel.SelectItem(0, animated: false);
        ((Control)StageSelection.instance.Object).Enabled = false;
        Assert.Null(Press(play));

        Game.Scenes.Load(GameScenes.GlubInfo);
        m_game.Play(1);
        Assert.StartsWith("Still missing: <sprite=8> ", Press((Control)Game.Scenes.FindTagged("GlubUpgradeButton")!));
    }

    Control Find(string name) => Game.Scenes.All<Button>().Single(button => button.Name == name);

    /// <summary>What rises from it, if anything. It is back in its place afterwards.</summary>
    string? Press(Control control, float move = 0)
    {
        var (place, offset) = (control.WorldArea.Center, control.Offset);
        Game.Input.PressPointer(place);
        m_game.Frame();
        Game.Input.MovePointer(place + new Vector2(move, 0));
        m_game.Frame();
        Game.Input.ReleasePointer(place + new Vector2(move, 0));
        m_game.Play(0.1);
        var text = Game.Scenes.FindFirst<FadeOutUI>()?.Object.All<Label>().Single().Text;
        Assert.Equal(text != null, control.Offset != offset);
        m_game.Play(2);
        Assert.Equal(offset, control.Offset);
        return text;
    }
}
