/*
 * Makes three popups about contests out of one class, told apart by their Type. AddTo registers a
 * template for each, and Build lays it out with its own texts and picture. Init gives the welcome
 * its way on to the board. While open, a popup hears contests start and end, and closes itself
 * when what it tells no longer holds.
 */
using System.Numerics;
using static KModules.Localization.Identifiers;

namespace Tumbloo;

/// <summary>What a <see cref="LeaderboardInfoPopup"/> tells about.</summary>
public enum InfoLeaderboardType
{
    Welcome = 0,
    FutureEvent = 1,
    Info = 2,
}

/// <summary>Explains contests: when one begins, when the next one comes, and whenever the player asks.</summary>
public sealed class LeaderboardInfoPopup : SimplePopup
{
    const string Folder = "Popups/StageSelection/";

    public required InfoLeaderboardType Type { get; init; }

    public static void AddTo(Resources resources)
    {
        Add("LeaderboardInfoWelcomePopup", InfoLeaderboardType.Welcome);
        Add("LeaderboardInfoNewEventPopup", InfoLeaderboardType.FutureEvent);
        Add("LeaderboardInfoPopup", InfoLeaderboardType.Info);

        // Hands over a function and not a finished control, because Build reads which creature the
        // player has selected at the moment it runs.
        void Add(string name, InfoLeaderboardType type) => resources.AddTemplate(Folder + name, () => Build(type));
    }

    public void Init()
    {
        // Both ways out of the welcome lead to the board. The other two types just close.
        if (Type == InfoLeaderboardType.Welcome) AddCloseOrOkClickedAction(() => EventManager.Instance.Raise(new ShouldShowLeaderboardPopup()));
    }

    protected override void Opened()
    {
        this.Listen<LeaderboardStarted>(OnLeaderboardStarted);
        this.Listen<LeaderboardEnded>(OnLeaderboardEnded);
    }

    void OnLeaderboardStarted(LeaderboardStarted started)
    {
        // The announced contest is here, so the announcement gives way to the board. It closes
        // before it asks for the board.
        if (Type != InfoLeaderboardType.FutureEvent) return;
        Close();
        EventManager.Instance.Raise(new ShouldShowLeaderboardPopup());
    }

    void OnLeaderboardEnded(LeaderboardEnded ended)
    {
        // The welcome and the explanation belong to the contest that has just ended. The
        // announcement stays, as it speaks of the next one.
        if (Type != InfoLeaderboardType.FutureEvent) Close();
    }

    static Control Build(InfoLeaderboardType type)
    {
        var (title, description, text) = type switch
        {
            InfoLeaderboardType.Welcome => (TB_STR_LEADERBOARD_WELCOME_TITLE, TB_STR_LEADERBOARD_WELCOME_DESCRIPTION, TB_STR_LEADERBOARD_WELCOME_TEXT),
            InfoLeaderboardType.FutureEvent =>
                (TB_STR_LEADERBOARD_COMING_SOON_TITLE, TB_STR_LEADERBOARD_COMING_SOON_DESCRIPTION, TB_STR_LEADERBOARD_COMING_SOON_INFO),
            _ => (TB_STR_LEADERBOARD_INFO_TITLE, TB_STR_LEADERBOARD_INFO_DESCRIPTION, TB_STR_LEADERBOARD_INFO_TEXT),
        };
        var sky = new SkyPanel(330);
        // The champion moves 190 to the left in the announcement, which leaves the right side of
        // the sky to the time.
        if (type == InfoLeaderboardType.Info) AddWayToThePrize(sky);
        else AddChampion(sky, type == InfoLeaderboardType.FutureEvent ? -190 : 0);
        if (type == InfoLeaderboardType.FutureEvent) sky.Children.Add(TimeLeft());
        var ok = PopupCard.Ok();
        var card = new PopupCard(title)
        {
            Spacing = 32,
            Children =
            {
                PopupCard.Text(description, 720), sky,
                new Label { Look = Looks.NoteOnCard with { Size = 32 }, LongestLine = 720, Components = { new LocalizedText(text) } }, ok,
            },
        };
        return PopupMotion.OnVeil(new LeaderboardInfoPopup { Area = card, OkButton = ok, Type = type });
    }

    /// <summary>The player's creature where it wants to be.</summary>
    static void AddChampion(SkyPanel sky, float x)
    {
        // The step reaches from 10 to 106 above the lower edge of the sky, and the creature is put
        // at 112, just over it. Whoever changes the height of one must move the other.
        var step = new ContestStep { Size = new(250, 96), Place = Places.Bottom, Offset = new(x, 10) };
        step.SetPlace(0);
        step.Children.Add(new Image { Picture = Picture.At("Art/Contest/Medal1.svg"), Size = new(84), Offset = new(0, -8) });
        sky.Children.Add(step);
        GlubFactory.CreateUIGlub(MetagameInfo.Instance.PlayerGlubSelected, sky.AddGlub(210, new(x, 112)));
    }

    /// <summary>A token brings points, and points bring a chest.</summary>
    static void AddWayToThePrize(SkyPanel sky)
    {
        // With arrows and gaps the row is 3 * 104 + 156 + 3 * 28 + 6 * 14 = 636 wide, and the sky
        // 720. One more picture with its arrow and gaps takes 160, which would no longer fit.
        string[] pictures = ["Art/Contest/Ticket.svg", "Art/Interface/Icons/LeaderboardPoint.svg", "Art/Contest/Medal1.svg", "Art/Chests/Championship.svg"];
        var way = new Row { Spacing = 14 };
        foreach (var (i, picture) in pictures.Index())
        {
            // An arrow stands before each picture but the first, so four pictures get three.
            if (i > 0) way.Children.Add(new Image { Picture = Icons.Play, Size = new(28), Tint = Color.White.WithAlpha(0.85f) });
            way.Children.Add(new Image { Picture = Picture.At(picture), Size = new(i == pictures.Length - 1 ? 156 : 104) });
        }

        sky.Children.Add(way);
    }

    static Control TimeLeft()
    {
        var time = new Label { Look = Looks.OnBar with { Size = 52 } };
        // The timer sits on the very label it writes to, and counts towards the next contest, not
        // the end of this one.
        time.Components.Add(new TimerElement { TimerText = time, TimerId = TimerId.NextLeaderboard, AddTimerIcon = true });
        return new Row { Plate = Looks.Bar, Padding = new(34, 12), Offset = new(165, 0), Children = { time } };
    }
}
