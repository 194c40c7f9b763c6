/*
 * Builds a fruit bug out of its looks, an animator and the FruitBug element. The element sets the
 * flags Eaten and Empty, the animator changes state by them, and the clips of each state act on
 * this object: they stop the crawling, shake the bug or drop the cap. Crawl moves only the visible
 * parts under "Crawling"; the root with the sensor is their neighbour and stays where it is.
 */
using System.Numerics;

namespace Tumbloo;

/// <summary>A fruit that crawls about on four legs, trembles while it is eaten, and leaves only its cap.</summary>
sealed class FruitBugLook
{
    readonly SceneObject m_bug = new("Container");
    /// <summary>
    /// Lies beside the container, not in it, so it keeps its size when the bug has shrunk.
    /// </summary>
    readonly Sprite m_cap = Scenery.Part("BugHull", 0.3f);
    readonly Crawl m_crawl;

    FruitBugLook(string fruit, IReadOnlyList<Vector2> path)
    {
        var legs = new List<SceneObject>();
        foreach (var x in (float[])[-0.21f, -0.08f, 0.08f, 0.21f])
        {
            // Crawl turns the outer "Leg" object; the picture hangs a little below its middle, so
            // it swings from near its upper end.
            var leg = Scenery.Part("BugLeg", 0.19f);
            leg.Center = new(0, -0.06f);
            legs.Add(new SceneObject("Leg") { LocalPosition = new(x, 0.11f), Children = { leg } });
        }

        var body = Scenery.Standing(fruit, 0.86f);
        body.LocalPosition = new(0, 0.05f);
        foreach (var leg in legs) m_bug.Children.Add(leg);
        m_bug.Children.Add(body);
        m_cap.Active = false;
        m_crawl = new() { Path = path, Legs = legs, Body = body };
    }

    /// <param name="fruit">The picture of its body.</param>
    /// <param name="path">Along the ground, from its place.</param>
    public static SceneObject Build(string fruit, IReadOnlyList<Vector2> path)
    {
        var look = new FruitBugLook(fruit, path);
        // Eaten leads to Tremble and back again, but Empty has no way out: an eaten bug never
        // crawls again.
        var animator = new Animator
        {
            Target = look,
            States =
            [
                new("Crawl", new Clip().At<FruitBugLook>(0, bug => bug.Calm()), new AnimatorWay("Empty") { Flag = "Empty" },
                    new AnimatorWay("Tremble") { Flag = "Eaten" }),
                new("Tremble", Tremble(), new AnimatorWay("Empty") { Flag = "Empty" }, new AnimatorWay("Crawl") { Flag = "Eaten", FlagIs = false }),
                new("Empty", DropCap()),
            ],
        };
        var root = ElementLook.Root("FruitBug", new(1, 0.8f), (root, area) => new FruitBug
        {
            Root = root, ObjectContainer = look.m_bug, ColliderTriggerListener = area, Animator = animator,
            ShrinkSpeed = 1,
        });
        return new("FruitBug")
        {
            Components = { animator },
            Children = { new SceneObject("Crawling") { Components = { look.m_crawl }, Children = { look.m_bug, look.m_cap } }, root },
        };
    }

    /// <summary>
    /// Undoes what Tremble leaves behind, which may end in mid-shake with the bug tilted and the
    /// crawling off.
    /// </summary>
    void Calm()
    {
        m_crawl.Enabled = true;
        m_bug.LocalRotation = 0;
    }

    /// <summary>
    /// One shake takes 0.2 seconds and starts and ends upright, so the loop has no jump.
    /// </summary>
    static Clip Tremble() => new Clip { Wrap = ClipWrap.Loop }
        .At<FruitBugLook>(0, bug => bug.m_crawl.Enabled = false)
        .Change<FruitBugLook>(new Curve(new(0, 0), new(0.05f, 7), new(0.15f, -7), new(0.2f, 0)), (bug, angle) => bug.m_bug.LocalRotation = angle);

    /// <summary>
    /// The cap flies up to 1.1, lands at 0.1 after 0.6 seconds, hops once and rests from 0.85 on,
    /// leaning by 12 degrees (372 less a full turn). It fades between seconds 8 and 10, and holding
    /// the end keeps it unseen.
    /// </summary>
    static Clip DropCap() => new Clip { Wrap = ClipWrap.HoldEnd }
        .At<FruitBugLook>(0, bug => (bug.m_crawl.Enabled, bug.m_bug.Active, bug.m_cap.Active) = (false, false, true))
        .Change<FruitBugLook>(new Curve(new(0, 0.4f, 0, 5), new(0.3f, 1.1f), new(0.6f, 0.1f, -5, 3), new(0.72f, 0.24f), new(0.85f, 0.1f)),
            (bug, height) => bug.m_cap.LocalPosition = new(0, height))
        .Change<FruitBugLook>(new Curve(new(0, 0, 0, 500), new(0.6f, 330), new(0.85f, 372)), (bug, angle) => bug.m_cap.LocalRotation = angle)
        .Change<FruitBugLook>(new Curve(new(8, 1), new(10, 0)), (bug, alpha) => bug.m_cap.Shade = Color.White.WithAlpha(alpha));
}
