/*
 * Composes the pass screen from the scrolling road, a title ribbon, the countdown, the season id
 * and two point buttons. The scroll and labels are made first because the scene component requires
 * them at creation, and the buttons come after it because they call its handlers. The countdown
 * and id labels start without text; the component fills them when it starts.
 */
using static KModules.Localization.Identifiers;

namespace Tumbloo;

// The road fills the screen; above it only the title and the time that is left.
public sealed partial class GlubPassScene
{
    public static IEnumerable<SceneObject> Build()
    {
        var (view, scroll) = GlubPassScroll.Build();
        var title = new Label { Look = Looks.Title, Text = $"<sprite=10> {Localization.GetTranslation(TB_STR_BP_NAME)}" };
        var ribbon = new Row
        {
            Plate = Looks.Violet.Plate with { Corner = 34, LipHeight = 7 }, Padding = new(52, 8), Place = Places.Top, Offset = new(0, -26),
            Children = { title }, Components = { new Appearing() },
        };
        var left = new Label { Look = Looks.OnBar with { Size = 34 } };
        var timer = new Column
        {
            Place = Places.UpperRight, Offset = new(-60, -22), Spacing = 4,
            Children =
            {
                new Label { Look = Looks.Text with { Size = 28 }, Components = { new LocalizedText(TB_STR_BP_SEASON_WARNING) } },
                new Row { Plate = Looks.Bar, Padding = new(24, 6), Children = { left } },
            },
        };
        var season = new Label { Look = Looks.Small, Place = Places.LowerLeft, Offset = new(20, 10) };
        var pass = new GlubPassScene { Scroll = scroll, TimerPlate = timer, TimerElement = left, SeasonId = season };
        // Taking points stops at a balance of 0: with 60 left, a press removes 60.
        var trials = DebugElement.Buttons(("-100", pass.OnRemovePressed), ("+100", pass.OnAddPressed));
        (trials.Place, trials.Offset) = (Places.UpperLeft, new(300, -40));
        var screen = new MenuScreen { Name = "GlubPass", Components = { pass }, Content = { Children = { ribbon, timer, season, trials } } };
        screen.AddBackButton(pass.OnBackPressed).Tag = "GlubPassBackButton";
        // Behind everything that is read or pressed.
        screen.Children.Add(view);
        // The view was added last and would cover the content, so the content moves behind it in
        // the list and is drawn on top.
        screen.Children.Move(screen.Content, screen.Children.Count - 1);
        return MenuScreen.WholeScene(screen);
    }
}
