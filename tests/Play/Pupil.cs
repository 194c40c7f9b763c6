using System.Numerics;
using Engine;
using Tumbloo.Tutorial;

namespace Tumbloo.Tests.Play;

/// <summary>Somebody who understands nothing: uses whatever can be used at the moment, by pointer and keyboard, in any order.</summary>
sealed class Pupil(TestGame game, Random dice)
{
    Runtime Game => game.Runtime;

    /// <summary>Whether the whole tutorial lies behind them, and the menu is theirs.</summary>
    public bool IsFree => MetagameInfo.Instance.TutorialStagesFinished && Game.Scenes.Active.Name == GameScenes.StageSelect
        && StageSelection.instance is { PlayButton.TakesInput: true };

    /// <summary>For whoever wants to know why it goes no further.</summary>
    public string Situation => string.Join(", ", [
        Game.Scenes.Active.Name, .. Game.Scenes.All<BaseTutorialProcessor>().Select(script => script.GetType().Name),
        .. Game.Scenes.All<SimplePopup>().Select(popup => popup.GetType().Name), .. Buttons().Select(button => button.Name),
    ]);

    /// <summary>Does one thing, and watches for a moment what comes of it.</summary>
    public void Act()
    {
        // Loading takes real time, however much of the game's passes.
        if (Game.Scenes.Active.Name is GameScenes.Boot or GameScenes.Loading)
            game.PlayUntil(() => Game.Interface.Focus is TextInput || Game.Scenes.Active.Name is not (GameScenes.Boot or GameScenes.Loading));
        if (Game.Interface.Focus is TextInput) SayName();
        else if (GameManager.Instance is { GameHasStarted: true, GameHasEnded: false, IsPaused: false } && dice.Next(4) > 0) Cast();
        else if (Buttons() is { Count: > 0 } buttons) Tap(buttons[dice.Next(buttons.Count)].WindowArea.Center);
        else if (Game.Scenes.All<CarouselHand>().FirstOrDefault(hand => ((Control)hand.Object).TakesInput) is { } carousel) Swipe((Control)carousel.Object);
        else Tap(Game.Device.ScreenSize / 2);
        game.Play(0.2 + dice.NextDouble());
    }

    /// <summary>Presses, drags and keys that mean nothing.</summary>
    public void Fumble()
    {
        var (from, to) = (AnyPlace(), AnyPlace());
        switch (dice.Next(5))
        {
            case 0: Drag(from, to); break;
            case 1: Press(Key.Escape); break;
            case 2: Press(dice.Next(2) == 0 ? Key.Enter : Key.Right); break;
            case 3: Game.Device.ScreenSize = dice.Next(2) == 0 ? new(1280, 720) : new(900, 700); break;
            default: game.Minimise(5); break;
        }

        game.Play(dice.NextDouble() / 2);
    }

    /// <summary>All that a click in the window would reach. Nobody wants to leave the game for good.</summary>
    List<Control> Buttons()
    {
        var exit = Game.Scenes.FindFirst<ExitAppPopup>();
        return
        [
            .. Game.Scenes.All<Button>().Where(button => button.TakesInput && IsInWindow(button)
                && Game.Interface.At(button.WindowArea.Center)?.FindAbove<Button>() == button && (exit == null || button.Find<BackButton>() != null)),
        ];
    }

    bool IsInWindow(Control control) =>
        control.WindowArea.Center is var place && Vector2.Clamp(place, Vector2.Zero, Game.Device.ScreenSize) == place;

    void SayName()
    {
        Game.Input.Type("Mia7");
        Press(Key.Enter);
    }

    void Cast()
    {
        var ready = Game.Scenes.All<SpellButton>().Where(button => button.state == SpellButton.State.Ready).ToList();
        if (ready.Count == 0 || Camera.Main is not { } camera || NearestGlub(camera) is not { } glub) return;
        Drag(((Control)ready[dice.Next(ready.Count)].Object).WindowArea.Center, camera.ToWindow(glub.Object.Position));
    }

    /// <summary>The first one may have jumped out of the picture.</summary>
    static Glub? NearestGlub(Camera camera) =>
        GameManager.Instance?.HumanPlayer?.GetAliveGlubs.MinBy(glub => Vector2.DistanceSquared(glub.Object.Position, camera.Object.Position));

    void Swipe(Control control)
    {
        var middle = control.WindowArea.Center;
        Drag(middle, middle + new Vector2(dice.Next(2) == 0 ? 300 : -300, 0));
    }

    void Tap(Vector2 place)
    {
        Game.Input.MovePointer(place);
        game.Frame();
        Game.Input.PressPointer(place);
        game.Frame();
        Game.Input.ReleasePointer(place);
        game.Frame();
    }

    void Drag(Vector2 from, Vector2 to)
    {
        Game.Input.PressPointer(from);
        game.Frame();
        for (var i = 1; i <= 4; i++)
        {
            Game.Input.MovePointer(Vector2.Lerp(from, to, i / 4f));
            game.Frame();
        }

        game.Frame();
        Game.Input.ReleasePointer(to);
        game.Frame();
    }

    void Press(Key key)
    {
        Game.Input.PressKey(key);
        game.Frame();
        Game.Input.ReleaseKey(key);
        game.Frame();
    }

    Vector2 AnyPlace() => new Vector2(dice.NextSingle(), dice.NextSingle()) * Game.Device.ScreenSize;
}
