/*
 * Shows the running contest over the whole screen. Build puts together the stage with the podium,
 * the ribbon, the tokens and the time, and beside it the card with the list. It leaves two
 * components on the screen: this popup, which opens, closes and fades, and a LeaderboardVisual,
 * which places the competitors. Init must follow to fill the ribbon and the board. Once the fade
 * in is over the menu behind is covered, and it is uncovered again before the fade out or on
 * destruction.
 */
using System.Numerics;
using static KModules.Localization.Identifiers;

namespace Tumbloo;

/// <summary>The contest that runs, over the whole screen: the board, the time left, and what the player's streak is worth.</summary>
public sealed class LeaderboardPopup : SimplePopup, IPopup
{
    /// <summary>
    /// Build sets it right after creating the popup, so it is there before Init needs it.
    /// </summary>
    LeaderboardVisual m_board = null!;
    /// <summary>
    /// True from the end of the fade in until the menu is uncovered, so that each Cover gets one
    /// Uncover.
    /// </summary>
    bool m_hidesMenu;

    public required WinstreakRibbon WinstreakRibbon { get; init; }

    public static string Path => "Popups/StageSelection/LeaderboardPopup";

    public static Control Build()
    {
        // In order of place, since LeaderboardVisual takes the index for the place. The champion
        // stands in the middle, and a larger last number means a lower tread.
        Control[] steps = [Step(0, 560, 388), Step(1, 236, 482), Step(2, 884, 542)];

        var list = new ScrollView
        {
            Anchors = Anchors.Fill, Size = new(-56, -76), Offset = new(0, -28), Horizontal = false, ShowsBars = false,
            Content = new Control { Size = new(LeaderboardEntry.RowWidth, 0) },
        };
        // Has the size and offset of the list, so that positions in one hold in the other. It
        // isn't part of the scrolled content, which lets the player's plate stay in sight, and it
        // takes no touches from the list below.
        var over = new Control { Name = "PlayerPlate", Anchors = Anchors.Fill, Size = list.Size, Offset = list.Offset, Touchable = false };
        var title = new Label { Look = Looks.Title with { MostLines = 1 }, Size = new(430, 80), Components = { new LocalizedText(TB_STR_LEADERBOARD_TITLE) } };
        var info = CornerButton(Icons.Question, Looks.Blue, Places.UpperLeft);
        var close = CornerButton(Icons.Close, Looks.Danger, Places.UpperRight);
        close.Name = "Close";
        close.Components.Add(new BackButton());
        var card = new Control
        {
            Name = "Board", Size = new(772, -136), Anchors = Anchors.FillHeight(1), Pivot = Places.LowerRight, Offset = new(-44, 28), Plate = Looks.Card,
            Children =
            {
                list,
                new Row { Plate = Looks.Ribbon, Padding = new(26, 4), Place = Places.Top, Offset = new(0, 54), Children = { title } },
                info, close, over,
            },
        };

        var ribbon = WinstreakRibbon.Build();
        (ribbon.Place, ribbon.Offset) = (Places.LowerLeft, new(50, 26));
        // The champion's step comes after the other two, so that it lies over them.
        var stage = new Control
        {
            Name = "Stage", Size = new(Canvas.Reference.X, 0), Anchors = Anchors.FillHeight(),
            Children = { steps[2], steps[1], steps[0], TimeLeft(), TokenUpdater.Build(Places.UpperLeft, new(900, -50)), ribbon, card },
        };
        var board = new LeaderboardVisual { TopPlates = steps, List = list, ParentContainer = over };
        var popup = new LeaderboardPopup
        {
            Area = card, CloseButton = close, CloseOnBackground = false, StepsBack = false, WinstreakRibbon = ribbon.Get<WinstreakRibbon>(),
        };
        popup.m_board = board;
        info.Clicked += popup.OnInfoButton;
        var screen = new Control
        {
            Name = nameof(LeaderboardPopup), Anchors = Anchors.Fill,
            Children = { new MenuBackdrop { Touchable = true }, stage },
            Components = { popup, board },
        };
        // Fade changes the shade of this control, so the stage and backdrop fade together with the
        // card.
        popup.PopupGroup = screen;
        // The end of each clip drives the popup on: after Show the menu is covered, and after Hide
        // the closing is finished.
        popup.Animation = screen.Components.Add(new ClipPlayer
        {
            Target = popup, PlaysFirst = PopupMotion.Show, Unscaled = true,
            Clips =
            {
                [PopupMotion.Show] = Fade(0, 1).AtEnd<LeaderboardPopup>(board => board.OnCovering()),
                [PopupMotion.Hide] = Fade(1, 0).AtEnd<SimplePopup>(board => board.OnCloseFinished()),
            },
        });
        return screen;
    }

    public void Init()
    {
        // Shows the streak as it stands, without the animations that follow a match.
        WinstreakRibbon.Init(showVictory: true, isEndMatchScreen: false);
        m_board.Init(LeaderboardManager.Instance.GetCurrentLeaderboardState());
    }

    public void OnInfoButton() => EventManager.Instance.Raise(new ShowLeaderboardInfoPopup());

    protected override void Opened() => this.Listen<LeaderboardEnded>(OnLeaderboardEnded);

    protected override void CloseRequested()
    {
        // Comes before Close, so that the menu is drawn again while this screen fades away over
        // it.
        UncoverMenu();
        Close();
    }

    /// <summary>
    /// For a popup that goes without being asked to close. After a normal close the flag is already
    /// down and nothing happens.
    /// </summary>
    protected override void Destroyed() => UncoverMenu();

    /// <summary>Nothing of the menu is seen any more, so it needn't be drawn.</summary>
    void OnCovering()
    {
        OnShowFinished();
        m_hidesMenu = true;
        Game.Managers.Get<CoveredScreens>().Cover(Area.Canvas!);
    }

    void UncoverMenu()
    {
        if (m_hidesMenu) Game.Managers.Get<CoveredScreens>().Uncover(Area.Position);
        m_hidesMenu = false;
    }

    void OnLeaderboardEnded(LeaderboardEnded ended)
    {
        // Closes first, then shows the result if the manager has one to show.
        CloseOrOkClicked();
        if (LeaderboardManager.Instance.NeedToShowResult) LeaderboardManager.Instance.ShowResultScene();
    }

    static Clip Fade(float from, float to) =>
        new Clip().Change<SimplePopup>(Curve.Smooth(from, to, 0.16f), (popup, value) => popup.PopupGroup!.Shade = Color.White.WithAlpha(value));

    /// <param name="top">Of its tread, in a picture of 1080.</param>
    static Control Step(int place, float x, float top)
    {
        const float ground = 880;
        // Of the room that a higher window has.
        const float share = 0.3f;
        // The step is stretched over the lowest 0.3 of its parent, and its own height is added to
        // that. With a reference height of 1080 the champion gets 880 - 388 - 26 - 324 = 142,
        // together 466. A parent 100 higher makes the step 30 higher, while its foot stays 200
        // above the lower edge.
        var height = Canvas.Reference.Y;
        var step = LeaderboardEntry.Step(place, new(place == 0 ? 330 : 306, ground - top - 26 - share * height));
        (step.Anchors, step.Pivot) = (new(Places.LowerLeft, new(0, share)), Places.Bottom);
        step.Offset = new(x, height - ground);
        return step;
    }

    static Control TimeLeft()
    {
        var caption = new Label { Look = Looks.OnBar with { Size = 34 }, Components = { new LocalizedText(TB_STR_LEADERBOARD_POPUP_TIMER) } };
        var time = new Label { Look = Looks.OnBar with { Size = 34 } };
        time.Components.Add(new TimerElement { TimerText = time, TimerId = TimerId.Leaderboard, AddTimerIcon = true });
        return new Row { Plate = Looks.Bar, Padding = new(28, 8), Spacing = 12, Place = Places.UpperLeft, Offset = new(50, -54), Children = { caption, time } };
    }

    /// <summary>
    /// The sign of the offset follows the corner: 24 to the right from a left one, 24 to the left
    /// from a right one.
    /// </summary>
    static Button CornerButton(Picture? icon, ButtonLook look, Vector2 corner) => new()
    {
        Look = Looks.Icon(look), Size = new(96, 92), Anchors = corner, Offset = new(corner.X == 0 ? 24 : -24, -10),
        Children = { new Image { Picture = icon, Size = new(54) } },
    };
}
