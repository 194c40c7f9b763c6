/*
 * Runs clips and animators on a test game and checks the values they set, the calls they make and
 * the states they reach after a given time. A ClipPlayer or Animator is put on a scene object with
 * a target, and the game's frames drive it. Lamp records what a clip does to its target.
 */
using System.Numerics;
using Engine;

namespace Tumbloo.Tests.Play;

public class ClipTests
{
    /// <summary>
    /// Stands in as a clip's target: Light takes the moved value, and Calls keeps the order and
    /// number of calls.
    /// </summary>
    sealed class Lamp
    {
        public float Light;
        public readonly List<string> Calls = [];
    }

    [Theory]
    [InlineData(ClipWrap.Once, 1f, false, "start middle end")]
    [InlineData(ClipWrap.HoldEnd, 1f, true, "start middle end")]
    [InlineData(ClipWrap.Loop, 0.5f, true, "start middle end start middle end start middle")]
    [InlineData(ClipWrap.BackAndForth, 0.5f, true, "start middle end start middle end start middle")]
    public void A_clip_moves_values_and_makes_each_call_once_a_round(ClipWrap wrap, float light, bool plays, string calls)
    {
        using var game = new TestGame();
        var lamp = new Lamp();
        // A round lasts 0.4 seconds, so one second is 2.5 rounds. Loop is then halfway through its
        // third round, with light 0.5 and "start middle" called again. BackAndForth went up, down
        // and half up, which gives the same.
        var clip = new Clip { Wrap = wrap }
            .Change<Lamp>(Curve.Line(0, 1, 0.4f), (target, value) => target.Light = value)
            .At<Lamp>(0, target => target.Calls.Add("start"))
            .At<Lamp>(0.2f, target => target.Calls.Add("middle"))
            .AtEnd<Lamp>(target => target.Calls.Add("end"));
        var player = new ClipPlayer { Target = lamp, Clips = { ["glow"] = clip }, PlaysFirst = "glow" };
        game.Add(new SceneObject { Components = { player } });

        game.Play(1);

        Assert.Equal(light, lamp.Light, 0.01f);
        Assert.Equal(plays, player.IsPlaying);
        Assert.Equal(calls, string.Join(' ', lamp.Calls));
    }

    [Fact]
    public void A_clip_that_starts_itself_again_keeps_its_pace()
    {
        using var game = new TestGame();
        var rounds = 0;
        var player = new ClipPlayer { Target = game };
        // Starts itself again from its own end. Frames are 0.02 seconds long, so 0.09 seconds take
        // five of them, and 2 seconds hold 20 rounds. If the time left over were carried into the
        // next round, there would be 22.
        player.Clips["step"] = new Clip().Lasting(0.09f).AtEnd<TestGame>(_ =>
        {
            rounds++;
            player.Play("step");
        });
        game.Add(new SceneObject { Components = { player } });
        player.Play("step");
        // Five frames a round.
        game.Play(2);
        Assert.Equal(20, rounds);
    }

    [Fact]
    public void An_animator_follows_flags_triggers_and_ends()
    {
        using var game = new TestGame();
        var clip = new Clip().Lasting(0.1f);
        var animator = new Animator
        {
            Target = game,
            States =
            [
                new("Idle", null, new("Glow") { Flag = "Glow" }, new("Hit") { Trigger = "Hit" }),
                new("Glow", clip, new AnimatorWay("Idle") { Flag = "Glow", FlagIs = false }),
                new("Hit", clip, new AnimatorWay("Idle") { AtEnd = true }),
            ],
        };
        game.Add(new SceneObject { Components = { animator } });
        // Makes a change and plays one frame, in which the animator has to take its way to the
        // next state.
        string After(Action change)
        {
            change();
            game.Frame();
            return animator.State;
        }

        Assert.Equal("Idle", After(() => { }));
        Assert.Equal("Glow", After(() => animator.SetFlag("Glow", true)));
        Assert.Equal("Idle", After(() => animator.SetFlag("Glow", false)));
        Assert.Equal("Hit", After(() => animator.Trigger("Hit")));
        // 0.2 seconds outlast the clip of 0.1, so the way marked AtEnd opens without a flag or
        // trigger.
        Assert.Equal("Idle", After(() => game.Play(0.2)));
    }

    [Fact]
    public void What_is_shown_again_while_it_appears_still_reaches_its_full_size()
    {
        using var game = new TestGame();
        var card = game.Add(new Control { Components = { new Appearing() } });
        game.Play(0.1);
        // Hiding and showing the card after 0.1 seconds restarts its appearance halfway. If the
        // size and shade of that moment were taken as the goal, it would never get back to full.
        card.Active = false;
        card.Active = true;
        game.Play(1);
        Assert.Equal((Vector2.One, Color.White), (card.LocalScale, card.Shade));
    }
}
