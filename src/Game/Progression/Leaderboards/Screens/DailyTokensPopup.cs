/*
 * Shows the number of tokens that the day brings while tickets circle around the creature. Build
 * lays out the popup, and the count has to be set before it opens, because Opened writes the text
 * and creates the tickets from it just once. LateFrame then moves the tickets in each frame.
 * Closing is what gives the tokens, through a callback that waits for the protected time.
 */
using System.Numerics;
using static KModules.Localization.Identifiers;

namespace Tumbloo;

/// <summary>The day's present: new tokens for the contest, which the player's creature juggles.</summary>
public sealed class DailyTokensPopup : SimplePopup, IPopup
{
    /// <summary>
    /// Limits the pictures only; the text and the gift use the full number.
    /// </summary>
    const int MostTickets = 5;
    /// <summary>
    /// The time that a ticket takes for one full circle.
    /// </summary>
    const double RoundSeconds = 1.5;

    readonly List<Control> m_tickets = [];

    public required Label TokensText { get; init; }

    /// <summary>Where the creature stands.</summary>
    public required Control Glub { get; init; }

    public int TokensToGive { get; set; }

    public static string Path => "Popups/StageSelection/LeaderboardGetTokensPopup";

    public static Control Build()
    {
        var number = new Label { Look = Looks.OnBar with { Size = 72 } };
        var sky = new SkyPanel(440);
        var glub = sky.AddGlub(270, new(0, 34));
        sky.Children.Add(new Row
        {
            Plate = Looks.Bar with { Top = Palette.Night }, Padding = new(44, 2), Anchors = Places.Bottom, Offset = new(0, -18), Children = { number },
        });
        var ok = PopupCard.Ok();
        var card = new PopupCard(TB_STR_DAILY_TOKENS_POPUP_TITLE)
        {
            Spacing = 34,
            Children =
            {
                PopupCard.Text(TB_STR_DAILY_TOKENS_POPUP_INFO_TOP, 720), sky, new Control { Size = new(1, 12) },
                new Label
                {
                    Look = Looks.NoteOnCard with { Size = 32 }, LongestLine = 720,
                    Components = { new LocalizedText(TB_STR_DAILY_TOKENS_POPUP_INFO_BOTTOM) },
                },
                ok,
            },
        };
        return PopupMotion.OnVeil(new DailyTokensPopup { Area = card, OkButton = ok, TokensText = number, Glub = glub });
    }

    public void SetTokensCount(int tokens) => TokensToGive = tokens;

    protected override void Opened()
    {
        TokensText.Text = $"<sprite=12> {TokensToGive}";
        // No tokens still show one ticket, and 8 tokens show 5.
        for (var i = 0; i < Math.Clamp(TokensToGive, 1, MostTickets); i++)
        {
            var ticket = new Image { Picture = Picture.At("Art/Contest/Ticket.svg"), Size = new(176, 118) };
            m_tickets.Add(ticket);
            // Behind the creature.
            Glub.Parent!.Children.Add(ticket);
            Glub.Parent.Children.Move(ticket, 0);
        }

        if (GlubFactory.CreateUIGlub(MetagameInfo.Instance.PlayerGlubSelected, Glub) is { } icon) icon.Mood = GlubMoodKind.Glad;
    }

    /// <summary>The tokens are given when the server has told the time, whatever became of this popup then.</summary>
    protected override void CloseRequested()
    {
        // Taken now because the callback may run after the popup has closed.
        var (tokens, from) = (TokensToGive, TokensText.WorldArea.Center);
        ProtectedTimeUiHelper.PerformWithProtectedTimeAsync(() =>
        {
            // The tokens only fly to the button if the refill was really made.
            if (TokenManager.RefillDailyTokens(tokens)) FlyingSigns.Show(Icons.Token, from, "PlayButton");
        }, showOverlay: true, TB_STR_CHECK_INTERNET);
        Close();
    }

    protected override void LateFrame()
    {
        // Before Opened the list is empty, so the division by its count is never reached.
        foreach (var (i, ticket) in m_tickets.Index())
        {
            // Spreads the tickets evenly over the circle: four of them are a quarter turn apart.
            // The remainder keeps the turn between 0 and 1.
            var turn = (float)(Game.Clock.UnscaledTime / RoundSeconds + i / (double)m_tickets.Count) % 1;
            // A turn of 0 is the left side at height 26, 0.25 the top at 154, and 0.5 the right
            // side. The limit of -0.45 flattens the way back, which goes no lower than about -32.
            var (sin, cos) = MathF.SinCos(turn * MathF.Tau);
            // Up on one side, over the head, and down on the other.
            ticket.Offset = new Vector2(-cos * 230, 26 + 128 * Math.Max(sin, -0.45f));
            // Leans by 22 on the left, stands straight at the top and leans by -22 on the right.
            ticket.LocalRotation = cos * 22;
        }
    }
}
