/*
 * Builds a wall, or only its half-transparent picture as a ghost, and takes it down again.
 * DestroyAfter starts a countdown that Frame runs; at its end the collider goes off and the
 * "Disappear" clip destroys the whole object. Until then TouchBegan dazes creatures that hit the
 * wall hard.
 */
using System.Numerics;

namespace Tumbloo;

/// <summary>A wall of canes that shoots up, stands for a while, wobbles and sinks. Its place is its foot.</summary>
public sealed class ValloWall : Component
{
    const float Width = 0.7f;
    const float CaneHeight = 0.55f;

    // In metres a second. Who comes slower only leans on it.
    const float HardBump = 3.5f;

    /// <summary>
    /// Infinity means no countdown: taking seconds from it leaves it infinite.
    /// </summary>
    float m_destroyAfterSeconds = float.PositiveInfinity;

    public required Collider? Collider { get; init; }
    public required ClipPlayer Animation { get; init; }

    /// <param name="isGhost">Shows where the wall would come, and stops nobody.</param>
    public static SceneObject Template(float height, bool isGhost)
    {
        var look = new SceneObject("Look");
        // Whole canes, stretched to fill the height: a height of 2 gives 3.64, so 4 canes of 0.5
        // each. At least one, or the divisions below would be by zero.
        var canes = Math.Max(1, (int)MathF.Round(height / CaneHeight));
        for (var i = 0; i < canes; i++) look.Children.Add(Part("WallCanes", new(1.15f * Width, height / canes), (i + 0.5f) * height / canes));
        look.Children.Add(Part("WallBinding", new(1.5f * Width, 0.41f), height / 2));
        look.Children.Add(Part("WallLeaves", new(1.8f * Width, 0.63f), height + 0.2f));
        // Returns before collider and ValloWall are made, so a ghost has no countdown either.
        if (isGhost) return new("Ghost") { Depth = -100, Shade = Color.White.WithAlpha(0.5f), Components = { new FingerCircle() }, Children = { look } };

        var animation = new ClipPlayer
        {
            Target = look, PlaysFirst = "Appear",
            Clips =
            {
                ["Appear"] = new Clip().Change<SceneObject>(new(new(0, 0), new(0.15f, 1.1f), new(0.25f, 1)), (item, up) => item.LocalScale = new(1, up)),
                ["Disappear"] = new Clip()
                    .Change<SceneObject>(new(new(0, 0), new(0.1f, 5), new(0.25f, -5), new(0.4f, 0)), (item, lean) => item.LocalRotation = lean)
                    .Change<SceneObject>(new(new(0, 1), new(0.4f, 1), new(0.9f, 0)), (item, up) => item.LocalScale = new(1, up))
                    .AtEnd<SceneObject>(item => item.Parent!.Destroy()),
            },
        };
        // Raised by half its height, so that its bottom is at the wall's foot.
        var collider = new BoxCollider { Size = new(Width, height), Center = new(0, height / 2) };
        return new("Wall") { Components = { collider, animation, new ValloWall { Collider = collider, Animation = animation } }, Children = { look } };
    }

    /// <summary>
    /// A second call replaces the time left. Pauses don't count towards it.
    /// </summary>
    public void DestroyAfter(float delaySeconds) => m_destroyAfterSeconds = delaySeconds;

    protected override void Frame(float seconds)
    {
        if (GameManager.Instance is { IsPaused: true }) return;
        m_destroyAfterSeconds -= seconds;
        if (m_destroyAfterSeconds > 0) return;
        // Back to infinity, so that the clip isn't started anew each frame while the wall sinks.
        m_destroyAfterSeconds = float.PositiveInfinity;
        Collider?.Enabled = false;
        Animation.Play("Disappear");
    }

    protected override void TouchBegan(Touch touch)
    {
        // Only the speed straight into the surface counts: with a normal of (1, 0), a velocity of
        // (5, 1) dazes, while (1, 5) merely slides along.
        if (Math.Abs(Vector2.Dot(touch.RelativeVelocity, touch.Normal)) < HardBump || touch.Other.Body?.Object.Find<Glub>() is not { } glub) return;
        glub.Daze(ArtefactEffects.Straw);
        GlubSounds.Play("Boing", touch.Point);
    }

    static Sprite Part(string name, Vector2 size, float height) =>
        new(name) { Picture = Picture.At($"Art/Effects/{name}.svg"), Size = size, LocalPosition = new(0, height) };
}
