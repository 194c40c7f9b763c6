/*
 * Marks the menu's shop button and changes its style while the free chest can be had. The state is
 * read anew whenever the component is enabled and when the chest's timer fires. AddTo attaches
 * mark, component and click handler to a button.
 */
using KModules.Stylizer;

namespace Tumbloo;

/// <summary>Calls from the menu when a free chest waits in the shop.</summary>
public sealed class ShopButton : Component
{
    static readonly MainMenuButtonStyle s_calling = MainMenuButtonStyle.Quiet with { lineActive = Color.Parse("#ffc93c") };

    public required AttentionMark NotificationIcon { get; init; }

    static bool FreeReady => GachaManager.IsFreeBoxReady() && !GachaManager.IsFreeBoxDisabled();

    public static void AddTo(Button button)
    {
        var mark = WidgetTemplates.AttentionMark();
        button.Children.Add(mark);
        button.Components.Add(new ShopButton { NotificationIcon = mark.Get<AttentionMark>() });
        button.Clicked += () => StageSelection.instance?.OnShopButtonPressed();
    }

    protected override void OnEnabled()
    {
        this.Listen<TimerFired>(OnTimerFired);
        Show();
    }

    void OnTimerFired(TimerFired fired)
    {
        if (fired.timerId == TimerId.FreeChest) Show();
    }

    void Show()
    {
        NotificationIcon.SetContent("!");
        NotificationIcon.SetActive(FreeReady);
        // The button must carry a MainMenuButtonStylizer by the time this component is enabled.
        Object.Get<MainMenuButtonStylizer>().style = FreeReady ? s_calling : MainMenuButtonStyle.Quiet;
    }
}
