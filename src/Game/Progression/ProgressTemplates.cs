/*
 * Builds the counters for currencies and energy, the bar for shards and the round mark for stage
 * rewards. Each method puts together plain controls and attaches a component that gets references
 * to the parts it has to change, so a part that is replaced must be replaced in both places. The
 * methods keep nothing between calls. The stage mark also carries an animator, whose clips change
 * its looks through local functions.
 */
using System.Numerics;
using static KModules.Localization.Identifiers;

namespace Tumbloo;

/// <summary>Builds the small widgets that show what the player owns and has reached.</summary>
public static class ProgressTemplates
{
    /// <summary>Between two counters, so that the sign of the next one has room.</summary>
    public const float CounterSpacing = 44;

    /// <summary>A counter for each currency, side by side, and a way into the shop.</summary>
    public static Row CurrencyPlate(params ReadOnlySpan<CurrencyType> currencies)
    {
        var plate = new Row { Name = "CurrencyPlate", Spacing = CounterSpacing };
        var amounts = new Dictionary<CurrencyType, CountingNumber>();
        // The counters stand in the order of the arguments. Name a currency once: a repeated one
        // gets a second counter, but the dictionary holds just the later number.
        foreach (var currency in currencies)
        {
            var counter = new Counter(MetagameInfo.Instance.CurrencyManager.GetCurrencySprite(currency));
            // Add returns the component, so the number that is attached is the very one the plate
            // will find under its currency.
            amounts[currency] = counter.Components.Add(new CountingNumber { Label = counter.Label, Sign = counter.Sign });
            plate.Children.Add(counter);
        }

        var shop = new Button { Name = "Add", Look = Looks.Add, Size = new(58), Children = { new Image { Picture = Icons.Plus, Size = new(40) } } };
        // The shop manager is looked up when the button is pressed, not when the plate is built.
        shop.Clicked += () => ShopManager.Instance.OpenShop(AnalyticsKeys.Events.ShopOpenedFromCurrencyPlate, ShopManager.TabToOpen, showsTab: true);
        plate.Children.Add(shop);
        plate.Components.Add(new CurrencyPlate { Amounts = amounts });
        return plate;
    }

    public static Counter EnergyPlate()
    {
        // Its top edge is tied to the bottom edge of the counter, so it hangs below and takes no
        // room inside.
        var countdown = new Label { Look = Looks.Small, Anchors = Places.Bottom, Pivot = Places.Top, Offset = new(0, -4) };
        countdown.Components.Add(new TimerElement { TimerText = countdown, TimerId = TimerId.Energy });
        var counter = new Counter(Icons.Energy) { Name = "EnergyPlate", Children = { countdown } };
        var amount = counter.Components.Add(new CountingNumber { Label = counter.Label, Sign = counter.Sign });
        counter.Components.Add(new EnergyPlate { Amount = amount, Countdown = countdown });
        return counter;
    }

    /// <param name="sign">Of the shards that are counted.</param>
    /// <param name="alwaysShowsAmount">Whether a full bar tells the numbers, rather than that it is time for an upgrade.</param>
    public static Control GlubShardsBar(float width, Picture? sign, bool alwaysShowsAmount = false)
    {
        const float height = 46;
        // Clear of the sign.
        var room = new Vector2(width - 62, height);
        // For a width of 300 the text gets 238, moved 16 to the side to make way for the sign.
        var text = new Label { Look = Looks.Text with { Size = 28, MostLines = 1 }, Size = room, Offset = new(16, 0) };
        var value = new ProgressBar { Size = new(width, height), Children = { text } };
        // Same room and offset as the text of the unfilled bar, so the words don't jump when one
        // bar gives way to the other.
        var fullText = new Label { Look = Looks.Green.Text with { Size = 28, MostLines = 1 }, Size = room, Offset = text.Offset };
        // With alwaysShowsAmount the label gets no translated text and stays free for the numbers;
        // the component is told the same through AlwaysShowShardsAmount, and the two must agree.
        if (!alwaysShowsAmount) fullText.Components.Add(new LocalizedText(TB_STR_UPGRADE_AVAILABLE));
        // Has the size of the progress bar and lies in the same place. Both go to the
        // GlubShardsBar component as Value and FullBar.
        var full = new Control
        {
            Size = new(width, height),
            Plate = Looks.Green.Plate with { LipHeight = 0, Corner = 1000, Gloss = 0.4f, BorderWidth = 4, Shadow = 0 },
            Children = { fullText },
        };
        return new()
        {
            Name = "GlubShardsBar",
            Size = new(width, height),
            Components =
            {
                new GlubShardsBar { Value = value, Text = text, FullBar = full, FullBarText = fullText, AlwaysShowShardsAmount = alwaysShowsAmount },
            },
            Children = { value, full, new Image { Picture = sign, Size = new(66), Anchors = Places.Left, Offset = new(6, 0) } },
        };
    }

    /// <summary>A round mark. Its middle lies where it is put.</summary>
    public static Control StageRewardMilestone()
    {
        var waiting = Plate.Flat(Color.Parse("#e9e2d2")) with { BorderWidth = 6, Shadow = 0.3f };
        // Copies the waiting plate and changes its colours alone, so border and shadow stay the
        // same when the plates are swapped.
        var earned = waiting with { Top = Color.Parse("#ffe27a"), Bottom = Palette.Gold };
        // Starts with a clear shade and is therefore unseen until the claiming clip lights it.
        var rays = new Image
        {
            Picture = Picture.At("Art/Interface/Rays.svg"),
            Size = new(200), Shade = Color.Clear,
            Components = { new Transform2DRotator { Speed = 60 } },
        };
        var sign = new Image { Size = new(38) };
        var check = new Control
        {
            Size = new(30), Anchors = Places.LowerRight, Offset = new(-6, 6),
            Plate = Looks.Add.Plate with { BorderWidth = 3 },
            Active = false,
            Children = { new Image { Picture = Icons.Check, Size = new(18) } },
        };
        var body = new Control { Size = new(62), Plate = waiting, Children = { sign, check } };
        // From waiting, one flag leads through the claiming clip and the other straight to
        // claimed. The claimed state therefore shows the earned looks itself at time 0; after
        // claiming this merely sets them again. The constants are written with the namespace
        // because the bare name means this method here.
        var animator = new Animator
        {
            Target = body,
            States =
            [
                new("waiting", null, new AnimatorWay(Tumbloo.StageRewardMilestone.Claiming) { Flag = Tumbloo.StageRewardMilestone.Claiming },
                    new AnimatorWay(Tumbloo.StageRewardMilestone.Claimed) { Flag = Tumbloo.StageRewardMilestone.Claimed }),
                new(Tumbloo.StageRewardMilestone.Claiming, Claiming(), new AnimatorWay(Tumbloo.StageRewardMilestone.Claimed) { AtEnd = true }),
                new(Tumbloo.StageRewardMilestone.Claimed, new Clip().At<Control>(0, _ => ShowEarned())),
            ],
        };
        // The mark counts as 62 wide, like its body, though the rays are 200, so they don't affect
        // how marks are laid out.
        return new()
        {
            Name = "StageRewardMilestone",
            Size = body.Size,
            Touchable = false,
            Components = { new StageRewardMilestone { CurrencySprite = sign, Animator = animator }, animator },
            Children = { rays, body },
        };

        // Used by two states, so it must bear being run twice. While claiming it runs at 0.5, as
        // the mark grows from 0.8 at 0.4 to 1.7 at 0.6 and the rays light up, which covers the
        // sudden change of plate.
        void ShowEarned() => (body.Plate, check.Active) = (earned, true);

        // Swells until it bursts into gold.
        Clip Claiming() => new Clip()
            .Change<Control>(new Curve(new(0, 1), new(0.4f, 0.8f), new(0.6f, 1.7f), new(0.9f, 0.94f), new(1.05f, 1)),
                (mark, scale) => mark.LocalScale = new(scale))
            .Change<Control>(new Curve(new(0.4f, 0), new(0.6f, 1), new(1.2f, 1), new(1.8f, 0)), (_, light) => rays.Shade = Color.White.WithAlpha(light))
            .At<Control>(0.5f, _ => ShowEarned());
    }
}
