/*
 * Feeds pointer, wheel, keys and fingers into Input and checks which controls answer. Input is
 * queued and takes effect in the next frame, so several acts before one m_game.Frame() arrive
 * together. The screen is fixed at 1920 by 1080 with y growing upwards, which puts a control
 * without offset at (960, 540). Handlers write into m_heard, and Expect compares that list in
 * order and empties it.
 */
using System.Numerics;
using Engine;

namespace Tumbloo.Tests.Screens;

public sealed class PointerTests : IDisposable
{
    readonly TestGame m_game = new();
    readonly List<string> m_heard = [];
    readonly Canvas m_canvas;
    readonly Input m_input;

    public PointerTests()
    {
        m_game.Runtime.Device.ScreenSize = new(1920, 1080);
        m_canvas = m_game.Add(new Canvas());
        m_input = m_game.Runtime.Input;
    }

    public void Dispose() => m_game.Dispose();

    [Theory]
    [InlineData("", 1)]
    [InlineData("button not enabled", 0)]
    [InlineData("button not interactable", 0)]
    [InlineData("group not enabled", 0)]
    [InlineData("covered by a card", 0)]
    [InlineData("covered by a label", 1)]
    [InlineData("covered by a canvas above", 0)]
    [InlineData("beside it", 0)]
    [InlineData("below an object without a rectangle", 1)]
    [InlineData("below an object without a rectangle, group not enabled", 0)]
    [InlineData("seen by a camera", 1)]
    [InlineData("seen by a camera, covered by a canvas without one", 0)]
    public void A_click_goes_where_a_person_clicks_and_only_with_both_switches_on(string hindrance, int clicks)
    {
        // Its centre lies at (960, 540 + 300 = 840), which is where the click goes.
        var button = new Button { Size = new(200, 100), Offset = new(0, 300) };
        // The group fills the canvas and is the button's parent, so that its switch can be seen to
        // reach the button.
        var group = m_game.Runtime.Scenes.Add(new Control { Anchors = Anchors.Fill, Children = { button } }, m_canvas);
        var count = 0;
        button.Clicked += () => count++;
        // The plate is what makes the cover catch the pointer. The label below fills the canvas as
        // well but has none, and lets the click through.
        var cover = new Control { Anchors = Anchors.Fill, Plate = Looks.Card };
        switch (hindrance)
        {
            case "button not enabled": button.Enabled = false; break;
            case "button not interactable": button.Interactable = false; break;
            case "group not enabled": group.Enabled = false; break;
            case "covered by a card": m_canvas.Children.Add(cover); break;
            case "covered by a label": m_canvas.Children.Add(new Label { Anchors = Anchors.Fill, Text = "" }); break;
            case "covered by a canvas above":
                // The cover's canvas has the highest Order, though another is added after it: the
                // number decides, not the order of adding.
                m_game.Add(new Canvas { Order = 5, Children = { cover } });
                m_game.Add(new Canvas { Order = -5 });
                break;
            case "seen by a camera":
                LookFromAfar();
                break;
            case "seen by a camera, covered by a canvas without one":
                LookFromAfar();
                // Even with the lower Order this canvas lies on top, since one without a camera
                // comes before one that a camera sees.
                m_game.Add(new Canvas { Order = -5, Children = { cover } });
                break;
            case "below an object without a rectangle":
                // Moves the button out of the group and under an object that has no area of its
                // own. The group's switch must still reach it through that object, as the next
                // case shows.
                group.Children.Add(new SceneObject { Children = { button } });
                break;
            case "below an object without a rectangle, group not enabled":
                group.Children.Add(new SceneObject { Children = { button } });
                group.Enabled = false;
                break;
            // The button is 100 high, so its lower edge moves from 790 to 891, above the click at
            // 840.
            case "beside it": button.Offset += new Vector2(0, 101); break;
        }

        // Press and release arrive in one frame.
        m_input.PressPointer(new(960, 840));
        m_input.ReleasePointer(new(960, 840));
        m_game.Frame();
        Assert.Equal(clicks, count);
    }

    [Fact]
    public void Handlers_run_in_order_and_a_release_outside_is_no_click()
    {
        var button = m_game.Runtime.Scenes.Add(new Button { Size = new(200, 100) }, m_canvas);
        button.Clicked += () => m_heard.Add("first");
        button.Clicked += () => m_heard.Add("second");
        m_input.PressPointer(new(960, 540));
        m_game.Frame();
        Assert.True(button.IsHeld);
        m_input.ReleasePointer(new(100, 100));
        m_game.Frame();
        // Without arguments Expect demands that nothing was heard.
        Expect();

        // Nor is a press that came before the button took any.
        button.Enabled = false;
        // The button is switched on again before the release, so press and release both lie on it.
        // The press met a button that was off, and that settles it.
        m_input.PressPointer(new(960, 540));
        m_game.Frame();
        button.Enabled = true;
        m_input.ReleasePointer(new(960, 540));
        m_game.Frame();
        Expect();

        // Calls the handlers directly, with neither pointer nor frame, in the order in which they
        // were added.
        button.Click();
        Expect("first", "second");
        button.RemoveAllHandlers();
        button.Click();
        Expect();
    }

    [Fact]
    public void A_drag_stays_with_the_pressed_control_until_its_receiver_is_switched_off()
    {
        // The spell covers x from 910 to 1010 and the slot from 1210 to 1310, so the first move
        // ends between them and the second on the slot.
        var events = Listen(new Control { Size = new(100) }, "spell");
        Listen(new Control { Size = new(100), Offset = new(300, 0) }, "slot");

        m_input.PressPointer(new(960, 540));
        m_input.MovePointer(new(1100, 540));
        m_input.MovePointer(new(1260, 540));
        m_input.ReleasePointer(new(1260, 540));
        m_game.Frame();
        // The order is part of the rule: the spell is left before its drag begins, and the slot
        // hears of the drop before the drag ends. Up goes to the spell, which was pressed,
        // although the pointer is over the slot by then.
        Expect(
            "spell Entered", "spell Down", "spell Left", "spell DragBegan", "spell Dragged",
            "slot Entered", "spell Dragged", "spell Up", "slot Dropped", "spell DragEnded");

        m_input.PressPointer(new(960, 540));
        m_game.Frame();
        // Drops what the press itself caused, so that only events after the switch-off would
        // remain.
        m_heard.Clear();
        events.Enabled = false;
        m_input.MovePointer(new(960, 800));
        m_input.ReleasePointer(new(960, 800));
        m_game.Frame();
        Expect();
    }

    [Fact]
    public void A_list_dragged_by_a_button_moves_and_comes_back_from_beyond_its_ends()
    {
        var content = new Column { Anchors = Anchors.FillWidth() };
        // Ten rows of 100 are more than the 400 of the view and leave about 600 to scroll.
        // Position 1 is the upper end, 0 the lower.
        for (var i = 0; i < 10; i++) content.Children.Add(new Button { Size = new(300, 100) });
        ((Button)content.Children[2]).Clicked += () => m_heard.Add("clicked");
        var view = m_game.Runtime.Scenes.Add(new ScrollView { Size = new(400), Content = content }, m_canvas);
        m_game.Frame();
        Assert.Equal(1, view.ScrollPosition.Y);

        m_input.TurnWheel(new(960, 540), new(0, -1));
        m_game.Play(1);
        Assert.InRange(view.ScrollPosition.Y, 0.7f, 0.8f);
        view.ScrollPosition = new(0, 1);

        // Downwards beyond the upper end: it gives way, but less than the hand moves.
        m_input.PressPointer(new(960, 680));
        m_input.MovePointer(new(960, 480));
        m_game.Frame();
        // The hand moved 200 of about 600, which followed in full would give about 1.33. Staying
        // below 1.3 shows the resistance.
        Assert.InRange(view.ScrollPosition.Y, 1.01f, 1.3f);
        m_input.ReleasePointer(new(960, 480));
        m_game.Play(1);
        Assert.Equal(1, view.ScrollPosition.Y, 3);

        // This press meets the third row, the one with a handler, and the content carries that row
        // along under the pointer. The release is therefore over the same button, and the empty
        // Expect at the end shows that it still is no click.
        m_input.PressPointer(new(960, 480));
        m_input.MovePointer(new(960, 680));
        m_input.ReleasePointer(new(960, 680));
        m_game.Frame();
        Assert.InRange(view.ScrollPosition.Y, 0.3f, 0.9f);

        // Far more than the list is long: it has to come to rest at the lower end and not beyond.
        m_input.TurnWheel(new(960, 540), new(0, -50));
        m_game.Play(2);
        Assert.Equal(0, view.ScrollPosition.Y, 3);
        Expect();
    }

    [Fact]
    public void A_list_grows_at_its_end_and_forgets_a_drag_when_it_is_hidden()
    {
        var rows = new Column { Anchors = Anchors.FillWidth() };
        for (var i = 0; i < 10; i++) rows.Children.Add(new Control { Size = new(300, 100) });
        var view = m_game.Runtime.Scenes.Add(new ScrollView { Size = new(400), Content = rows }, m_canvas);
        m_game.Frame();
        view.ScrollPosition = new(0, 0.5f);
        var place = rows.Children[0].Position;
        rows.Children.Add(new Control { Size = new(300, 100) });
        // Checked without a frame in between. What the player sees must stay where it is, so the
        // position, a share of the whole height, has to give way when the content grows.
        Assert.Equal(place, rows.Children[0].Position);

        m_input.PressPointer(new(960, 540));
        m_input.MovePointer(new(960, 640));
        m_game.Frame();
        Assert.True(view.IsDragged);
        // Hidden while the finger is still down. The release that follows must not leave the view
        // believing that it is being dragged.
        view.Active = false;
        m_input.ReleasePointer(new(960, 640));
        m_game.Frame();
        Assert.False(view.IsDragged);
    }

    [Fact]
    public void A_link_in_a_text_is_clicked_where_it_stands()
    {
        var label = new Label { Text = "Read <link=terms>the terms</link>" };
        label.LinkClicked += m_heard.Add;
        m_canvas.Children.Add(label);
        // At a tenth of the width stands \"Read\", at eight tenths the link. Only the second click
        // may be heard, and it brings the link's id, not its text.
        foreach (var part in (float[])[0.1f, 0.8f])
        {
            m_input.PressPointer(label.WorldArea.At(new(part, 0.5f)));
            m_input.ReleasePointer(label.WorldArea.At(new(part, 0.5f)));
        }

        m_game.Frame();
        Expect("terms");
    }

    [Fact]
    public void Keys_go_from_control_to_control_and_write_into_the_focused_one()
    {
        var input = new TextInput { Limit = 5 };
        var button = new Button { Size = new(100) };
        button.Clicked += () => m_heard.Add("clicked");
        input.Changed += m_heard.Add;
        // Comes first among the children but lies beyond the right edge, so Tab has to pass over
        // it to reach the input.
        var outOfSight = new Button { Size = new(100), Offset = new(2000, 0) };
        m_canvas.Children.Add(outOfSight);
        m_canvas.Children.Add(new Column { Children = { input, button } });

        m_input.PressKey(Key.Tab);
        m_input.Type("Gluboo");
        m_input.PressKey(Key.Left);
        m_input.PressKey(Key.Backspace);
        m_input.PressKey(Key.SelectAll);
        m_input.PressKey(Key.Copy);
        m_input.PressKey(Key.Delete);
        m_input.PressKey(Key.Paste);
        m_input.PressKey(Key.Tab);
        m_input.PressKey(Key.Enter);
        m_input.PressKey(Key.Escape);
        m_game.Frame();
        // \"Gluboo\" is cut to 5 letters and reported once. Left and Backspace take the b out,
        // Delete empties the selected text and Paste brings the copy back. Tab then leads to the
        // button, which Enter clicks.
        Expect("Glubo", "Gluo", "", "Gluo", "clicked");
        // Nobody had a use for Escape here, so it stays free for others, such as a back button.
        Assert.False(m_game.Runtime.Interface.Took(Key.Escape));

        // Covers the button, which had the focus. Enter must no longer reach it.
        m_canvas.Children.Add(new Control { Size = new(900), Plate = new() });
        m_game.Frame();
        m_input.PressKey(Key.Enter);
        m_game.Frame();
        Expect();
    }

    [Fact]
    public void A_dropdown_tells_the_choice_once_and_keeps_its_keys_from_what_it_covers()
    {
        var dropdown = new Dropdown { Options = ["Origin", "Spike", "Ghost"], Offset = new(0, 200) };
        dropdown.Changed += index => m_heard.Add(dropdown.Options[index]);
        // Reaches from 290 to 590 in height, so it lies under the third option at 520 and under
        // the place beside the list at 440.
        var covered = new Button { Size = new(1800, 300), Offset = new(0, -100) };
        covered.Clicked += () => m_heard.Add("covered");
        m_canvas.Children.Add(covered);
        m_canvas.Children.Add(dropdown);
        var (itself, third, beside) = (new Vector2(960, 740), new Vector2(960, 520), new Vector2(200, 440));

        Click(itself);
        Click(third);
        Expect("Ghost");
        Assert.False(dropdown.IsOpen);
        Click(itself);
        // An open list takes this click for itself and closes; the button underneath hears
        // nothing.
        Click(beside);
        Assert.False(dropdown.IsOpen);
        Click(itself);
        m_input.PressKey(Key.Escape);
        m_game.Frame();
        Assert.True(m_game.Runtime.Interface.Took(Key.Escape));
        Assert.False(dropdown.IsOpen);
        Expect();
        // The chosen index 2 no longer exists and falls back to 0. That is no choice by the
        // player, so nothing is told.
        dropdown.Options = ["Origin"];
        Assert.Equal(0, dropdown.Index);
        // The same place as before, but with the list closed the click goes through.
        Click(beside);
        Expect("covered");

        void Click(Vector2 place)
        {
            m_input.PressPointer(place);
            m_input.ReleasePointer(place);
            m_game.Frame();
        }
    }

    [Fact]
    public void Each_finger_tells_how_far_it_moved_in_this_frame()
    {
        m_input.PutFinger(7, new(100, 100));
        m_input.PutFinger(9, new(300, 100));
        m_input.MoveFinger(9, new(310, 100));
        m_input.MoveFinger(9, new(330, 120));
        m_game.Frame();
        // The two moves of finger 9 add up to one for the frame: 10 and 20 to the right, 20
        // upwards. A finger that rests is listed with no movement.
        Assert.Equal([new(7, new(100, 100), default), new(9, new(330, 120), new(30, 20))], m_input.Fingers);
        m_input.LiftFinger(7);
        m_game.Frame();
        Assert.Equal([new(9, new(330, 120), default)], m_input.Fingers);
    }

    /// <summary>
    /// Seen by a camera that is neither at the origin nor sized in pixels, the canvas no longer
    /// matches the screen. A click meets the button only if its place is converted through that
    /// camera.
    /// </summary>
    void LookFromAfar() => m_canvas.Camera = m_game.Add(new SceneObject { Position = new(70, -30) }).Components.Add(new Camera { Size = 8 });

    PointerEvents Listen(Control control, string name)
    {
        var events = control.Components.Add<PointerEvents>();
        void Hear(PointerEvent happened) => m_heard.Add($"{name} {happened.Act}");
        events.Entered += Hear;
        events.Left += Hear;
        events.Down += Hear;
        events.Up += Hear;
        // The slot listens for drops and the spell for drags, so the expected lists hold just what
        // matters for each part.
        if (name == "slot") events.Dropped += Hear;
        if (name == "spell")
        {
            events.DragBegan += Hear;
            events.Dragged += Hear;
            events.DragEnded += Hear;
        }

        m_canvas.Children.Add(control);
        return events;
    }

    /// <summary>
    /// Emptying the list makes each call cover what happened since the one before.
    /// </summary>
    void Expect(params string[] heard)
    {
        Assert.Equal(heard, m_heard);
        m_heard.Clear();
    }
}
