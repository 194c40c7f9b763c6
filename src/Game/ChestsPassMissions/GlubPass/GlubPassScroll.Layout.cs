/*
 * Builds the scrolling strip of the pass in two stages. Build makes the fixed frame once: empty
 * layers, progress bar, creature, arrows and the component that holds them. CreatePoints fills the
 * layers for one season and runs on each Init, which must first empty the layers and the point
 * list, or everything would stand there twice. Horizontal places come from GlubPassRoad, so
 * scenery, checkpoints, bar and creature share one scale.
 */
using System.Numerics;

namespace Tumbloo;

// The strip from the ground up to the cards. Heights are measured from the lower edge of the window.
public sealed partial class GlubPassScroll
{
    /// <summary>The height of the road's middle.</summary>
    public const float RoadHeight = 174;

    /// <summary>
    /// Both the width of a ground picture and the step between two of them, so that they join
    /// without gaps.
    /// </summary>
    const float GroundWidth = 1020;
    const float GroundHeight = 330;

    // The strip can be pulled a little beyond its ends.
    const float Overhang = 900;

    /// <summary>Fills the screen behind its title.</summary>
    public static (ScrollView view, GlubPassScroll scroll) Build()
    {
        var (ground, points, rewards) = (Layer(), Layer(), Layer());
        var road = GlubPassProgressBar.Build();
        var status = new Label { Look = Looks.OnBar with { Size = 34 } };
        var pill = new Row { Anchors = Places.Bottom, Offset = new(0, -78), Plate = Looks.Bar, Padding = new(24, 8), Children = { status } };
        var glub = new Control { Size = new(168), Pivot = Places.Bottom };
        // Anchored at the lower left, so its horizontal offset is simply a place on the road. The
        // creature is a child of its own, so a hop lifts it and leaves the pill where it is.
        var walker = new Control
        {
            Name = "Walker", Anchors = Places.LowerLeft, Children = { pill, glub },
            Components = { new GlubPassRandomBack { GlubContainer = glub } },
        };
        // Later children are drawn over earlier ones: the creature passes in front of the
        // checkpoints but behind the cards.
        var strip = new Control { Name = "Strip", Anchors = Anchors.FillHeight(), Pivot = Places.Left, Children = { ground, road, points, walker, rewards } };
        var view = new ScrollView { Name = "GlubPassScroll", Anchors = Anchors.Fill, Content = strip, Vertical = false, ShowsBars = false };
        var (left, right) = (Arrow(Places.LowerLeft), Arrow(Places.LowerRight));
        view.Children.Add(left);
        view.Children.Add(right);
        var scroll = view.Components.Add(new GlubPassScroll
        {
            ScrollRect = view,
            Ground = ground,
            ProgressBar = road.Get<GlubPassProgressBar>(),
            PointsContainer = points,
            Walker = walker,
            GlubContainer = glub,
            RewardsContainer = rewards,
            StatusText = status,
            StatusPill = pill,
            LeftArrow = left,
            RightArrow = right,
        });
        return (view, scroll);

        static Control Layer() => new() { Anchors = Anchors.Fill };
    }

    void CreatePoints(GlubPassRoad road)
    {
        // Scrolling depends on this width. With five checkpoints and a repeated reward, the last
        // checkpoint is at 1660, the flag at 1880, the end at 2380 and the width is 2740.
        ScrollRect.Content!.Width = road.Length;
        LayGround(road);
        var checkpoints = road.Season.GetCheckpoints();
        // Keeps m_points in the order of the checkpoints, since the walk uses one index for both.
        for (var i = 0; i < checkpoints.Count; i++)
        {
            // Nothing is given at the start.
            var hasReward = i > 0 && !checkpoints[i].freeReward.IsEmpty;
            m_points.Add(AddPoint(GlubPassCheckPoint.Build(road.PlaceOfCheckpoint(i), hasReward, isRepeated: false, RewardsContainer)));
        }

        // Without a repeated step the road ends at the flag's place, and m_repeatingPoint stays
        // null.
        if (road.Season.GetRepeatedCheckpoint().pointsToReach <= 0) return;
        PointsContainer.Children.Add(new Image
        {
            Picture = Picture.At("Art/Pass/Flag.svg"), Anchors = Places.LowerLeft, Pivot = new(0.13f, 0), Size = new(148, 261),
            Offset = new(road.Flag, RoadHeight + 10),
        });
        var pays = !road.Season.GetRepeatedCheckpoint().freeReward.IsEmpty;
        m_repeatingPoint = AddPoint(GlubPassCheckPoint.Build(road.End, pays, isRepeated: true, RewardsContainer));
    }

    GlubPassCheckPoint AddPoint(Control point)
    {
        PointsContainer.Children.Add(point);
        return point.Get<GlubPassCheckPoint>();
    }

    /// <summary>A village on its meadows, and the road across them.</summary>
    void LayGround(GlubPassRoad road)
    {
        (string name, float height)[] distance = [("Cottage", 210), ("Bush", 90), ("Tree", 250), ("LogCabin", 190), ("Bush", 80), ("Fir", 270), ("Barn", 200)];
        (string name, float height)[] wayside = [("Flower1", 54), ("Flower2", 46), ("RedMushroom", 74), ("Flower3", 50)];
        var end = road.Length + Overhang;
        // Each stands between two poles, and one between the flag and the last of them.
        for (var (i, x) = (0, road.Flag + 290); x > -Overhang; i++, x -= 2 * GlubPassRoad.PointSpacing) Plant(distance[i % distance.Length], x, 245, isFar: true);
        // Laid after the distant scenery and before the wayside, so the road is drawn between the
        // two.
        for (var x = -GroundWidth; x < end; x += GroundWidth)
        {
            Ground.Children.Add(new Image
            {
                Picture = Picture.At("Art/Pass/Road.svg"), Anchors = Places.LowerLeft, Pivot = Places.Bottom, Offset = new(x, -40),
                Size = new(GroundWidth, GroundHeight),
            });
        }

        // The counter rises before the step is chosen, which gives pairs: -210 and -60, then 330
        // and 480, then 870 and 1020. Heights run through 22, 40 and 58.
        for (var (i, x) = (0, -210); x < end; i++, x += i % 2 == 0 ? 390 : 150) Plant(wayside[i % wayside.Length], x, 22 + 18 * (i % 3), isFar: false);

        // StandAt divides by this width and adds the same overhang, so the filled part ends at the
        // creature. Change the start or width only together with that sum, and set them before the
        // creature is placed.
        var bar = ProgressBar.Slider;
        (bar.Anchors, bar.Pivot, bar.Offset, bar.Size) = (Places.LowerLeft, Places.Left, new(-Overhang, RoadHeight), new(road.End + 72 + Overhang, 50));

        void Plant((string name, float height) thing, float x, float y, bool isFar) =>
            Ground.Children.Add(MenuScenery.Build(thing.name, thing.height, new(x, y), isFar));
    }

    /// <summary>
    /// Hidden until scrolling takes the creature out of view on that side. It belongs to the view,
    /// not the strip, so it stays put while the road moves.
    /// </summary>
    static Button Arrow(Vector2 side)
    {
        // The left side has X 0; the right arrow mirrors the same picture with a scale of -1.
        var isLeft = side.X == 0;
        return new()
        {
            Name = "Arrow", Look = Looks.Icon(Looks.Gold), Size = new(108, 100), Active = false,
            Place = side, Offset = new(isLeft ? 40 : -40, RoadHeight - 50),
            Components = { new Appearing() },
            Children = { new Image { Picture = Icons.Back, Size = new(64), LocalScale = new(isLeft ? 1 : -1, 1) } },
        };
    }
}
