/*
 * Puts a clickable jar beside a match's result and plays its short animation. Build ties the
 * component to its burst and to the button whose click opens the piggy popup. AnimRoutine then
 * bumps the jar, throws gems and writes the gain, and last writes the level. The state comes from
 * PiggyBankController and is read here, not changed.
 */
using static KModules.Localization.Identifiers;

namespace Tumbloo;

/// <summary>The jar beside a match's result, and how it fills there.</summary>
public sealed class PiggyBankAnimatedButton : Component
{
    const double Beat = 0.2;

    TreasureBurst m_burst = null!;

    static PiggyBankController Piggy => PiggyBankController.instance;

    public static Button Build()
    {
        var (jar, burst) = (new PiggyBankAnimatedButton(), new TreasureBurst { LocalScale = new(0.4f) });
        jar.m_burst = burst;
        var button = new Button
        {
            Name = "PiggyBank", Look = Looks.Icon(Looks.Quiet), Size = new(170), Components = { jar },
            Children = { burst, new Image { Picture = Picture.At("Art/Shop/Piggy.svg"), Size = new(140) } },
        };
        button.Clicked += jar.OnClick;
        return button;
    }

    public void OnClick() => PiggyBankController.SpawnPiggyPopup("result_screen");

    /// <summary>Adds what the match brought, unless the jar was full before it.</summary>
    public IEnumerator<Wait> AnimRoutine()
    {
        // Taken before the first wait. A jar that this match filled has justFilled set, so it
        // counts as not full before and still shows its gain.
        var (data, wasFull) = (Piggy.currentPiggyData, Piggy.IsPiggyFull && !Piggy.justFilled);
        yield return Wait.Seconds(Beat);
        // Half a sine wave over 0.4 seconds: the scale goes from 1 to 1.15 at the middle and back
        // to 1. The routine goes on meanwhile, so the burst starts during the bump.
        Tween.Run(this, 2 * Beat, Ease.Linear, part => ((Control)Object).LocalScale = new(1 + 0.15f * MathF.Sin(part * MathF.PI)));
        if (!wasFull)
        {
            var gems = new Reward();
            gems.AddCurrency(CurrencyType.Hard, data.gainsPerBattle);
            m_burst.Start([gems]);
            yield return Wait.Seconds(2 * Beat);
            Label($"+{data.gainsPerBattle} <sprite={MetagameInfo.Instance.CurrencyManager.GetTextIconIndex(CurrencyType.Hard)}>");
        }

        yield return Wait.Seconds(0.5);
        Label(Piggy.IsPiggyFull ? Localization.GetTranslation(TB_STR_MAX) : $"{data.currencyProgress}/{data.capacity}");
    }

    public void Label(string title) =>
        FadeOutUI.ShowText(title, ((Control)Object).WorldArea.Center, UISettings.FontMaterialId.CommonOutlineWhite, 50);
}
