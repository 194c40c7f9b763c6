/*
 * Checks that the piggy bank survives restarts and pays once, and that its first event comes when
 * the controller can already be reached. Games started on the same folder stand for one machine,
 * so whatever the next one knows must have been saved.
 */
using KEventManager;
using KModules.ShopCore;
using Tumbloo.GameEvents;

namespace Tumbloo.Tests;

public sealed class PiggyBankTests
{
    [Fact]
    public void What_is_in_the_jar_lasts_and_is_paid_out_once()
    {
        var folder = Directory.CreateTempSubdirectory("tumbloo").FullName;
        var game = Start(folder);
        var data = PiggyBankController.instance.currentPiggyData;
        data.AddProgress(12);
        // The range tested after the restart is 60 to 90 seconds, which leaves up to 30 for
        // closing and opening the game.
        data.expireDate = StoredTime.Write(game.Runtime.Clock.LocalNow.AddSeconds(90));
        PiggyBankController.instance.SavePiggyData();

        Restart();
        data = PiggyBankController.instance.currentPiggyData;
        Assert.Equal((12, 0, false), (data.currencyProgress, data.tier, data.isFull));
        Assert.InRange(data.secondsLeft, 60, 90);

        // Far more than the jar needs, so that it is full and can be bought.
        data.AddProgress(1000);
        PiggyBankController.SpawnPiggyPopup("test");
        game.Play(1);
        var gems = MetagameInfo.Instance.CurrencyManager.GetStoredAmount(CurrencyType.Hard);
        ((PracticeStore)game.Runtime.Managers.Find<IStoreClient>()!).Disturbance = _ => Task.FromResult(new PracticeAnswer(Deliveries: 2));
        var popup = game.Runtime.Scenes.FindFirst<PiggyBankPopup>()!;
        game.Press(popup.BuyButton);
        // Buying empties the jar and raises its tier from 0 to 1 in the same data object.
        Assert.Equal((0, 1, false), (data.currencyProgress, data.tier, popup.BuyButton.Active));

        Restart();
        // The store delivered twice, yet 100 gems came once, and the restart adds none.
        Assert.Equal(gems + 100, MetagameInfo.Instance.CurrencyManager.GetStoredAmount(CurrencyType.Hard));
        Assert.Equal(1, PiggyBankController.instance.currentPiggyData.tier);
        game.Dispose();
        Directory.Delete(folder, recursive: true);

        // Closes the old game before the next one opens the folder. Objects fetched earlier belong
        // to the old game and must be fetched again.
        void Restart()
        {
            game.Dispose();
            game = Start(folder);
        }
    }

    [Fact]
    public void Whoever_hears_of_the_first_jar_can_ask_for_it()
    {
        using var game = new TestGame();
        var jars = new List<PiggyBankController>();
        // The listener asks for the instance while the event is being raised, and must get the
        // same controller that the test holds.
        EventManager.Instance.AddListener<PiggyReset>(_ => jars.Add(PiggyBankController.instance));
        var piggy = PiggyBankController.instance;
        game.Frame();
        Assert.Same(piggy, Assert.Single(jars));
    }

    static TestGame Start(string folder)
    {
        var game = new TestGame(dataFolder: folder);
        game.OpenMenu();
        return game;
    }
}
