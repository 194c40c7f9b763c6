/*
 * Checks which card a carousel settles on after a tap, drag, flick, wheel turn, key or call. The
 * constructor builds the carousel inside a view, attaches the hand that takes the input, and
 * records reported selections in m_heard. A test first calls Setup with the number of cards and
 * the starting one, plays a frame so that the cards have places, then acts and lets the movement
 * run out before reading the selection.
 */
using System.Numerics;
using Engine;

namespace Tumbloo.Tests.Screens;

public sealed class CarouselTests : IDisposable
{
    readonly TestGame m_game = new();
    readonly Canvas m_canvas;
    readonly Carousel m_carousel;
    /// <summary>
    /// Selections in the order in which they were reported, so a repeated or skipped report shows
    /// up as well as a wrong one.
    /// </summary>
    readonly List<(int position, bool comingSoon)> m_heard = [];
    /// <summary>
    /// The carousel asks for this through a lambda, so a test can still change it after the
    /// constructor has run.
    /// </summary>
    bool m_movesStepwise;

    public CarouselTests()
    {
        Game.Interface.Theme = Looks.Theme;
        Game.Device.ScreenSize = new(1920, 1080);
        m_canvas = m_game.Add(new Canvas());
        var content = new Control { Pivot = Places.Left, Size = new(0, 620) };
        var view = new Control { Anchors = Anchors.FillWidth(0.55f), Size = new(0, 700), Children = { content } };
        m_carousel = view.Components.Add(new Carousel
        {
            Content = content, Viewport = view, ItemHolder = CarouselHand.Holder,
            ItemTemplate = () => World("Sunny Hollow"),
            Padding = 20, MovesStepwise = () => m_movesStepwise,
        });
        view.Components.Add(new CarouselHand { Carousel = m_carousel });
        m_canvas.Children.Add(view);
        m_carousel.Subscribe((position, comingSoon) => m_heard.Add((position, comingSoon)));
    }

    Runtime Game => m_game.Runtime;

    public void Dispose() => m_game.Dispose();

    [Fact]
    public void Comes_to_rest_with_one_card_in_the_middle_that_is_tapped_dragged_or_reached_by_the_wheel()
    {
        // Five cards take positions 0 to 4, and the card for what is coming soon follows at 5. The
        // start is at 1.
        m_carousel.Setup(5, () => 1, () => World("Coming soon"));
        m_game.Frame();
        Assert.Equal([(1, false)], m_heard);
        Pictures.Save(Game, "carousel-1080");

        Tap(2);
        // One for being added to the carousel and one for coming to rest as the selected card.
        Assert.Equal(2, ((Card)m_carousel.items[2]!).Arrivals);
        Assert.Equal(Game.Device.ScreenSize.X / 2, m_carousel.itemContainers[2].rect.Position.X, 1f);

        // A little more than half a card to the left.
        Game.Input.PressPointer(new(1200, 600));
        m_game.Frame();
        Game.Input.MovePointer(new(1200 - 400, 600));
        m_game.Frame();
        Assert.False(m_carousel.IsInIdle());
        // The selection already changes under the finger, before it is let go.
        Assert.Equal((3, false), m_heard[^1]);
        Pictures.Save(Game, "carousel-dragged");
        // The finger rests before it lets go, so the distance decides here and not the speed of a
        // flick.
        m_game.Play(0.3);
        Game.Input.ReleasePointer(new(1200 - 400, 600));
        m_game.Play(2);
        Assert.Equal(Game.Device.ScreenSize.X / 2, m_carousel.itemContainers[3].rect.Position.X, 1f);

        // Down or to the right is the same here.
        foreach (var notches in new Vector2[] { new(0, -0.5f), new(0, -0.5f), new(1, 0), new(0, -1) })
        {
            Game.Input.TurnWheel(new(1200, 600), notches);
            m_game.Play(2);
        }

        // The turns add up to three notches, but after 3 only positions 4 and 5 are left. What
        // goes beyond the end must not report 5 a second time.
        Assert.Equal([(1, false), (2, false), (3, false), (4, false), (5, true)], m_heard);
        Assert.True(m_carousel.IsInIdle());
        // Card 2 is three places from the middle and fully faded out. The much wider screen brings
        // it into view, so it must reappear without any movement.
        Assert.Equal(0, m_carousel.itemContainers[2].rect.Shade.A);
        Game.Device.ScreenSize = new(4400, 1080);
        m_game.Frame();
        Assert.Equal(1, m_carousel.itemContainers[2].rect.Shade.A);
    }

    [Fact]
    public void A_short_flick_and_an_arrow_key_go_on_to_the_next_card()
    {
        m_carousel.Setup(5, null, 1);
        m_game.Frame();
        Game.Input.PressPointer(new(1200, 600));
        // Five quick steps of 30, from 1200 to 1080, with the release at 1050. These 150 are well
        // short of the half card a slow drag needs, so the speed must carry it on.
        for (var x = 1200; x > 1050; x -= 30)
        {
            Game.Input.MovePointer(new(x, 600));
            m_game.Frame();
        }

        Game.Input.ReleasePointer(new(1050, 600));
        m_game.Play(2);
        Assert.Equal(2, m_carousel.GetSelectedIndex());

        Game.Input.PressKey(Key.Right);
        m_game.Play(2);
        Assert.Equal(3, m_carousel.GetSelectedIndex());
    }

    [Fact]
    public void Can_go_card_by_card()
    {
        m_movesStepwise = true;
        m_carousel.Setup(5, null, 0);
        m_game.Frame();
        // Asked to go from 0 to 3, it moves by a single card and stops at 1.
        m_carousel.SelectItem(3, animated: true);
        m_game.Play(2);
        Assert.Equal(1, m_carousel.GetSelectedIndex());
        Tap(1);
        Assert.Equal(1, m_carousel.GetSelectedIndex());
    }

    /// <summary>
    /// Exactly halfway the even position wins, as in rounding to even: 2.5 becomes 2 and 3.5
    /// becomes 4.
    /// </summary>
    [Theory, InlineData(2, 2), InlineData(3, 4)]
    public void Released_between_two_cards_it_takes_the_even_one(int left, int chosen)
    {
        m_carousel.Setup(6, null, 0);
        // The content is placed directly and the end of the drag called by hand, because a pointer
        // would bring in speed and hardly hit the exact middle.
        m_carousel.Content.Offset = new((m_carousel.GetPosForIndex(left) + m_carousel.GetPosForIndex(left + 1)) / 2, 0);
        m_carousel.OnCarouselEndDrag();
        m_game.Play(2);
        Assert.Equal(chosen, m_carousel.GetSelectedIndex());
    }

    /// <summary>
    /// The card must be on the screen, since the pointer goes to where it is now. The time
    /// afterwards lets the carousel come to rest.
    /// </summary>
    void Tap(int position)
    {
        var place = m_carousel.itemContainers[position].rect.Position;
        Game.Input.PressPointer(place);
        m_game.Frame();
        Game.Input.ReleasePointer(place);
        m_game.Play(2);
    }

    static Control World(string name) => new()
    {
        Size = new(640, 560),
        Plate = Looks.Card,
        Components = { new Card() },
        Children =
        {
            new Control { Size = new(600, 400), Place = Places.Top, Offset = new(0, -20), Plate = Plate.Flat(Palette.Teal, 30) },
            new Label { Text = name, Look = Looks.Title, Place = Places.Bottom, Offset = new(0, 40) },
        },
    };

    /// <summary>
    /// Counts both callbacks in one number, so a card that was added but never selected stays at 1.
    /// </summary>
    sealed class Card : CarouselItem
    {
        public int Arrivals { get; private set; }

        public override void OnAddedToCarousel(Carousel carousel) => Arrivals++;
        public override void OnAnimationFinishedSelected() => Arrivals++;
    }
}
