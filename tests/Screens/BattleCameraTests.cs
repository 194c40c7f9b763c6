/*
 * Checks how the battle camera answers to drags, flicks, the wheel, two fingers, shakes and pans.
 * Each test steers a CamController through simulated input or direct calls, runs frames and
 * compares the position and size of the camera that shares its scene object. Drags count only
 * between SetCameraMovement(true) and SetCameraMovement(false), and a frame is run beforehand so
 * that the controller knows where the pointer starts. The constructor fixes the screen size, from
 * which the expected distances in metres follow.
 */
using System.Numerics;
using Engine;

namespace Tumbloo.Tests.Screens;

public sealed class BattleCameraTests : IDisposable
{
    readonly TestGame m_game = new();
    /// <summary>
    /// The size is half the visible height, so 5 shows 10 metres on a screen of 1000 pixels.
    /// </summary>
    readonly Camera m_camera = new() { Size = 5 };
    readonly CamController m_controller = new() { camSpeedWithoutAnimCurve = 20 };

    public BattleCameraTests()
    {
        // One metre is 100 pixels at a size of 5.
        m_game.Runtime.Device.ScreenSize = new(1000, 1000);
        // Read only so that the settings exist before the controller is added.
        _ = LocalSettings.instance;
        m_game.Add(new SceneObject("Camera") { Components = { m_camera, m_controller } });
    }

    float X => m_camera.Object.Position.X;

    public void Dispose() => m_game.Dispose();

    [Theory]
    [InlineData(30)]
    [InlineData(60)]
    [InlineData(240)]
    public void A_flick_glides_equally_far_on_every_screen(int framesPerSecond)
    {
        var (input, seconds) = (m_game.Runtime.Input, 1.0 / framesPerSecond);
        input.MovePointer(new(900, 500));
        m_game.Runtime.Frame(seconds);
        m_controller.SetCameraMovement(true);
        // Ten metres a second, for a fifth of one.
        for (var i = 1; i <= framesPerSecond / 5; i++)
        {
            // Moves left at 1000 pixels a second. After a fifth of a second that is 200 pixels,
            // which takes the camera 2 metres to the right at each frame rate.
            input.MovePointer(new(900 - 1000f * i / framesPerSecond, 500));
            m_game.Runtime.Frame(seconds);
        }

        // The last argument is a number of decimals here. Where a float is given, as in 0.02f, it
        // is a tolerance.
        Assert.Equal(2, X, 3);
        m_controller.SetCameraMovement(false);
        for (var i = 0; i < 2 * framesPerSecond; i++) m_game.Runtime.Frame(seconds);
        // The glide adds 10 / 6, about 1.67 metres, to the 2 of the drag. The total of 3.67 has to
        // come out alike for 30, 60 and 240 frames.
        Assert.Equal(2 + 10 / 6f, X, 0.02f);
    }

    [Fact]
    public void A_shake_ends_where_it_began()
    {
        m_controller.Shake(0.5f, 40);
        m_game.Play(0.3);
        Assert.NotEqual(0, X);
        // In the middle of the shake the camera is off its place, but by no more than 0.1.
        Assert.Equal(0, X, 0.1f);
        m_game.Play(0.5);
        Assert.Equal(0, X, 5);
    }

    [Fact]
    public void A_drag_moves_the_world_with_the_pointer()
    {
        var input = m_game.Runtime.Input;
        input.MovePointer(new(500, 500));
        m_game.Frame();
        m_controller.SetCameraMovement(true);
        foreach (var place in (float[])[450, 430])
        {
            input.MovePointer(new(place, 100));
            m_game.Frame();
        }

        // From 500 to 430 are 70 pixels, or 0.7 metres. The pointer also dropped by 400 pixels,
        // which at this size must not move the camera up or down.
        Assert.Equal(0.7f, X, 4);
        Assert.Equal(0, m_camera.Object.Position.Y);

        // Held, and let go somewhere else.
        m_controller.SetCameraMovement(false);
        m_controller.LockCameraMovement();
        m_game.Frame();
        m_controller.SetCameraMovement(true);
        // This move of 470 pixels happens under the lock. If the controller kept the old pointer
        // position, the camera would jump by 4.7 metres after unlocking.
        input.MovePointer(new(900, 100));
        m_game.Frame();
        m_controller.UnlockCameraMovement();
        m_game.Frame();
        Assert.Equal(0.7f, X, 4);
    }

    [Fact]
    public void The_picture_stands_still_where_a_drag_cannot_go_on()
    {
        var arena = new Arena { ArenaID = "Slope", StartingSpots = new("Spots") };
        // The upper edge rises from 0 on the left to 10 on the right, so any sideways movement
        // would change the height of the ground as well.
        var slope = new PolygonCollider { Outlines = [[new(-20, -10), new(20, -10), new(20, 10), new(-20, 0)]] };
        m_game.Add(new SceneObject("Slope") { Components = { arena, slope } });
        m_controller.SetBounds(-20, 20, -40, 40);
        m_controller.FollowGround(arena);
        m_camera.Object.Position = new(20, 0);
        // Lets the controller bring the camera within the bounds first, so that only the drag is
        // compared below.
        m_game.Frame();
        var before = m_camera.Object.Position;
        m_controller.SetCameraMovement(true);
        m_game.Runtime.Input.MovePointer(new(-400, 0));
        m_game.Frame();
        Assert.Equal(before, m_camera.Object.Position);
    }

    [Fact]
    public void The_wheel_keeps_the_place_under_the_pointer_until_the_limit()
    {
        var (input, pointer) = (m_game.Runtime.Input, new Vector2(700, 500));
        input.TurnWheel(pointer, new(0, 2));
        m_game.Play(1);
        Assert.InRange(m_camera.Size, 3.9f, 4.1f);
        // The pointer is 200 pixels right of the centre, which was 2 metres at size 5. Zooming in
        // moves the camera so that the same place stays there.
        Assert.Equal(2, m_camera.ToWorld(pointer).X, 0.1f);

        input.TurnWheel(pointer, new(0, 100));
        m_game.Play(1);
        var atLimit = X;
        input.TurnWheel(pointer, new(0, 5));
        m_game.Play(1);
        // Once the size has reached its limit of 3, more turning must not push the camera sideways
        // either.
        Assert.Equal((3, atLimit), (m_camera.Size, X));
    }

    /// <summary>
    /// At size 3 only 6 of the 10 metres are visible, which leaves the camera 2 metres to either
    /// side of its middle height. The pointer near one edge takes it there, the drag across takes
    /// it to the other end, and zooming out brings it back to 0.
    /// </summary>
    [Theory]
    [InlineData(20, -2)]
    [InlineData(980, 2)]
    public void Whoever_zoomed_into_earth_or_sky_gets_back_by_dragging_or_going_away(float pointer, float height)
    {
        var input = m_game.Runtime.Input;
        input.TurnWheel(new(500, pointer), new(0, 10));
        m_game.Play(1);
        Assert.Equal(height, m_camera.Object.Position.Y, 0.01f);

        input.MovePointer(new(500, 1000 - pointer));
        m_game.Frame();
        m_controller.SetCameraMovement(true);
        input.MovePointer(new(500, pointer));
        m_game.Play(0.1);
        Assert.Equal(-height, m_camera.Object.Position.Y, 0.01f);
        m_controller.SetCameraMovement(false);

        input.TurnWheel(new(500, pointer), new(0, -10));
        m_game.Play(1);
        Assert.Equal(0, m_camera.Object.Position.Y, 0.01f);
    }

    [Fact]
    public void Two_fingers_that_part_go_nearer()
    {
        var input = m_game.Runtime.Input;
        input.PutFinger(1, new(400, 500));
        input.PutFinger(2, new(600, 500));
        // Both fingers have to be seen at their first distance of 200 pixels before they part to
        // 300.
        m_game.Frame();
        input.MoveFinger(1, new(350, 500));
        input.MoveFinger(2, new(650, 500));
        m_game.Frame();
        m_game.Frame();
        Assert.Equal(4, m_camera.Size, 4);
    }

    /// <summary>
    /// The camera shows 5 metres to each side, so with an edge at 10 it stops at 5. In the last
    /// case the limits cross, -3 + 5 = 2 on the left and 3 - 5 = -2 on the right, and the left one
    /// wins.
    /// </summary>
    [Theory]
    [InlineData(-10, 10, 30, 5)]
    [InlineData(-10, 10, 2, 2)]
    // Narrower than what is seen.
    [InlineData(-3, 3, 30, 2)]
    public void A_pan_ends_at_its_place_or_where_the_arena_does(float left, float right, float to, float expected)
    {
        m_controller.SetBounds(left, right, -20, 20);
        m_camera.Object.Position = new(left, 0);
        m_controller.AnimateTo(new(to, 7), useAnimationCurve: false);
        m_game.Play(2);
        Assert.False(m_controller.IsCameraAnimating);
        // The height of 7 in the target is ignored, as a pan goes only sideways.
        Assert.Equal(new(expected, 0), m_camera.Object.Position);
        // The same has to come to an end with the animation curve too, or the camera would count
        // as animating for ever.
        m_controller.AnimateTo(new(0, 7), useAnimationCurve: true);
        m_game.Play(2);
        Assert.False(m_controller.IsCameraAnimating);
    }
}
