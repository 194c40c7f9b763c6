/*
 * Builds three popups in code and registers their builders with the resources under the names that
 * serve as their keys. Each builder makes the controls first, puts them into a card, and then
 * hands the card and the controls that change to a popup component. What depends on the player,
 * such as prices, badges and messages, is left blank here for that component. PopupMotion.OnVeil
 * wraps the result.
 */
using static KModules.Localization.Identifiers;

namespace Tumbloo;

/// <summary>Builds the popups about energy, ranks and money.</summary>
public static class ProgressPopups
{
    public const string OutOfEnergy = "Popups/OutOfEnergyPopup";
    public const string MaxMastery = "Popups/MaxMasteryPopup";
    public const string MaxReached = "Popups/MaxReachedPopup";

    /// <summary>
    /// Limits the message lines and is also the width of the badge's room in the popup for a new
    /// rank, so both change together.
    /// </summary>
    const float LongestLine = 740;

    public static void AddTo(Resources resources)
    {
        resources.AddTemplate(OutOfEnergy, OutOfEnergyPopup);
        resources.AddTemplate(MaxMastery, MaxMasteryPopup);
        resources.AddTemplate(MaxReached, MaxReachedPopup);
    }

    static Control OutOfEnergyPopup()
    {
        var amount = new Label { Look = Looks.OnCard with { Size = 92 } };
        var countdown = new Label { Look = Looks.OnCard };
        // Added after the label is made, because the timer needs a reference to the label it sits
        // on.
        countdown.Components.Add(new TimerElement { TimerText = countdown, TimerId = TimerId.Energy, AddTimerIcon = true });
        var sign = new Image { Picture = Icons.Energy, Size = new(190) };
        var counting = new CountingNumber { Label = amount, Sign = sign };
        // The row carries the same CountingNumber that its EnergyPlate gets as Amount; a second
        // one would leave the plate counting on something that isn't attached.
        var energy = new Row
        {
            Spacing = 20,
            Components = { counting, new EnergyPlate { Amount = counting, Countdown = countdown } },
            Children = { sign, new Column { Spacing = 4, Children = { amount, countdown } } },
        };
        // Has no text yet. It stands in the button below the fixed words and reaches the popup as
        // RefillPriceText.
        var price = new Label { Look = Looks.Green.Text };
        // Takes its size from its content and padding, so a longer translation or price widens it.
        var refill = new Button
        {
            FitsWidth = true,
            FitsHeight = true,
            Children =
            {
                new Column
                {
                    Padding = new(80, 16), Spacing = 2,
                    Children = { new Label { Look = Looks.Green.Text, Components = { new LocalizedText(TB_STR_RESTORE_ENERGY_FULL_REFILL) } }, price },
                },
            },
        };
        var card = new PopupCard { Width = 880, Title = { Components = { new LocalizedText(TB_STR_OUT_OF_ENERGY) } }, Children = { energy, refill } };
        var popup = new OutOfEnergyPopup { Area = card, CloseButton = card.AddCloseButton(), RefillPriceText = price };
        // The handler is a method of the popup, and the popup needs the card that holds this
        // button, so it can be attached last at the earliest.
        refill.Clicked += popup.OnRefillPressed;
        return PopupMotion.OnVeil(popup);
    }

    static Control MaxMasteryPopup()
    {
        var badge = new Image { Size = new(260) };
        var message = Text();
        // Unlike the button beside it, it gets no text here: its label goes to the popup as
        // LeftButtonText.
        var left = new TextButton { Look = Looks.Blue };
        var play = new TextButton { Components = { new LocalizedText(TB_STR_PLAY_WITHOUT_REWARD) } };
        var card = new PopupCard
        {
            Spacing = 28,
            Title = { Components = { new LocalizedText(TB_STR_CANT_RANK_UP) } },
            Children = { badge, message, new Row { Spacing = 40, Children = { left, play } } },
        };
        var popup = new MaxMasteryPopup { Area = card, CloseButton = card.AddCloseButton(), Badge = badge, Message = message, LeftButtonText = left.Label };
        left.Clicked += popup.OnUpgradePressed;
        play.Clicked += popup.OnContinuePressed;
        return PopupMotion.OnVeil(popup);
    }

    static Control MaxReachedPopup()
    {
        var badge = new Image { Components = { new Appearing { Delay = 0.2, Seconds = 0.4, From = 0.2f } } };
        var rays = new Image
        {
            Picture = Picture.At("Art/Interface/Rays.svg"),
            Size = new(500), Tint = Palette.Gold.WithAlpha(0.45f),
            Components = { new Transform2DRotator() },
        };
        var name = new Label { Look = Looks.Title with { Size = 68 } };
        var message = Text();
        var ok = PopupTemplates.Ok();
        // The rays are 500 high but the room kept for them is 310, so they reach past it without
        // pushing the name and message down.
        var card = new PopupCard
        {
            Spacing = 24,
            Title = { Components = { new LocalizedText(TB_STR_NEW_RANK_POPUP_TITLE) } },
            Children = { new Control { Size = new(LongestLine, 310), Children = { rays, badge } }, name, message, ok },
        };
        // No click is wired here, unlike in the other two popups; the button itself is handed over
        // as OkButton.
        return PopupMotion.OnVeil(new MaxReachedPopup { Area = card, OkButton = ok, BadgeIcon = badge, MasteryName = name, Message = message });
    }

    /// <summary>
    /// Makes a new label at each call, so the popups don't share one.
    /// </summary>
    static Label Text() => new() { Look = Looks.OnCard with { Size = 38 }, LongestLine = LongestLine };
}
