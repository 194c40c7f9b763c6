/*
 * Builds the screen that shows up to four participants before a match. Build makes a slot for
 * each, the first for the player and the others with a search panel as well, and collects the
 * cards, the panels and their labels in lists. The lists, the ready text and the leaderboard
 * marker go to a MatchMakingScreen, which switches them on and off and starts the match. It finds
 * its parts by index and by parent, so the order of the lists and the nesting in the slots must
 * stay as they are.
 */
using static KModules.Localization.Identifiers;

namespace Tumbloo;

/// <summary>Where the player and the opponents of a match come together.</summary>
static class MatchMakingScene
{
    /// <summary>
    /// Participants beyond this number get no card, as MatchMakingScreen shows no more of them than
    /// there are cards.
    /// </summary>
    const int MostPlayers = 4;

    public static IEnumerable<SceneObject> Build()
    {
        var players = new Row { Name = "Players", Spacing = 60, Offset = new(0, -10) };
        var (cards, searches, texts) = (new List<Control>(), new List<Control>(), new List<Label>());
        for (var i = 0; i < MostPlayers; i++)
        {
            var card = CardTemplates.ShortGlubCard();
            var slot = new Control { Size = card.Size };
            // The first slot has no search panel, so texts and searches are one shorter than
            // cards: the card at index 2 goes with the panel at index 1.
            if (i > 0)
            {
                var text = new Label
                {
                    Look = Looks.Text with { Size = 38, Alignment = TextAlignment.Left },
                    Alignment = Places.Left, Place = Places.Bottom, Offset = new(0, 96),
                };
                texts.Add(text);
                searches.Add(Search(text));
                slot.Children.Add(searches[^1]);
            }

            // The control around the card is what MatchMakingScreen scales when the card appears,
            // so the search panel beside it keeps its size. The slot one level up is what it hides
            // when there are fewer players than cards.
            slot.Children.Add(new Control { Size = card.Size, Children = { card } });
            players.Children.Add(slot);
            cards.Add(card);
        }

        var marker = new Row
        {
            Name = "LeaderboardInfo",
            Plate = Looks.Gold.Plate with { Corner = 40 },
            Padding = new(50, 10),
            Spacing = 16,
            Place = Places.Top,
            Offset = new(0, -36),
            Children =
            {
                new Image { Picture = Icons.LeaderboardPoint, Size = new(60) },
                new Label { Look = Looks.Text with { Size = 44 }, Components = { new LocalizedText(TB_STR_LEADERBOARD_TITLE) } },
            },
        };
        var go = new Label
        {
            Name = "Go",
            Look = Looks.Title with { Size = 92 },
            LongestLine = 1500, Place = Places.Bottom, Offset = new(0, 60), Active = false,
            Components = { new LocalizedText(TB_STR_READY_TO_START) },
        };
        // The last key of the clip lies at 1.3 s, within the 1.5 s that MatchMakingScreen waits by
        // default before it loads the match.
        go.Components.Add(new ClipPlayer { Target = go, Clips = { ["go"] = Go() }, PlaysFirst = "go" });

        var screen = new MenuScreen
        {
            Name = "MatchMakingScreen",
            Components =
            {
                new MatchMakingScreen
                {
                    GlubLoadingAnimations = searches,
                    LoadingTexts = texts,
                    GlubCards = [.. cards.Select(card => card.Get<ShortGlubCard>())],
                    GlubCardsParents = [.. cards.Select(card => (Control)card.Parent!)],
                    FinalLoadingAnimation = go,
                    LeaderboardInfo = marker,
                },
            },
            Content = { Children = { players, marker, go } },
        };
        return MenuScreen.WholeScene(screen);
    }

    /// <summary>Stands where a card will be: who may it be?</summary>
    static Control Search(Label text)
    {
        var shadows = new Control { Size = new(230), Offset = new(0, 60), Components = { new GlubShadows() } };
        return new()
        {
            Anchors = Anchors.Fill,
            Plate = Plate.Flat(Palette.Night.WithAlpha(0.5f), 46),
            Children = { shadows, text },
        };
    }

    /// <summary>Falls into its place and swings there.</summary>
    static Clip Go() => new Clip { Wrap = ClipWrap.HoldEnd }
        .At<Control>(0, _ => PopupMotion.Sound("Whoosh"))
        .Change<Control>(new Curve(new(0, 0, 0, 9), new(0.17f, 1.16f), new(0.3f, 0.97f), new(0.4f, 1), new(0.85f, 1.05f), new(1.3f, 1)),
            (label, value) => label.LocalScale = new(value));
}
