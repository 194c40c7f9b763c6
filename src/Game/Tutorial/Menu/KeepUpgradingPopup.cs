/*
 * Builds a card with one window onto an animated upgrade scene, under a pill with three signs:
 * shard, coin and upgrade.
 */
namespace Tumbloo.Tutorial;

/// <summary>The last word of the tutorial: shards and coins make creatures bigger and bigger.</summary>
public sealed class KeepUpgradingPopup : TutorialPopup, IPopup
{
    public static string Path => "Popups/Tutorial/KeepUpgradingPopup";

    public static Control Build()
    {
        var stage = new TutorialStage(new TutorialAnimationUpgradeScript());
        var window = stage.Window("Meadow", SceneCard.Whole, height: 4.6f);
        // The coin's picture comes from the currency manager, so it matches the soft currency;
        // Sign also accepts null.
        var coin = MetagameInfo.Instance.CurrencyManager.GetCurrencySprite(CurrencyType.Soft);
        window.Children.Add(SceneCard.Pill(Sign(Icons.GlubShard), Sign(coin), Sign(Icons.Upgrade)));
        var card = new SceneCard(Identifiers.TB_STR_TUTORIAL_UPGRADRING_TITLE, window);
        return PopupMotion.OnVeil(new KeepUpgradingPopup { Area = card, OkButton = card.GotIt });
    }

    static Image Sign(Picture? picture) => new() { Picture = picture, Size = new(84) };
}
