/*
 * Plays the way from a finished match over the result screen back to the stage selection. The
 * tests prepare a match or store a reward first, then load the scene, since the screen shows what
 * was stored before. PlayUntil waits for the EndGameController to appear or for the next scene to
 * become active.
 */
using KEventManager;
using Tumbloo.GameEvents;

namespace Tumbloo.Tests.Screens;

public sealed class ResultScreenTests : IDisposable
{
    readonly TestGame m_game = new();

    public ResultScreenTests() => m_game.OpenMenu();

    public void Dispose() => m_game.Dispose();

    [Fact]
    public void A_match_that_is_over_at_once_comes_to_its_end_on_the_screen()
    {
        MetagameInfo.Instance.CreateArena(new() { numEnemies = 1, neededGlubsToWin = 1 });
        m_game.Runtime.Scenes.Load(GameScenes.Gameplay);
        m_game.Play(4);
        Assert.Equal("1st place", Assert.Single(m_game.Runtime.Scenes.All<EndGamePopup>()).LabelText.Text);
        m_game.TakeErrors();
    }

    [Fact]
    public void A_video_adds_its_share_of_the_reward_and_leaves()
    {
        (Temp.Settings.ads!.resultScreenActive, Temp.Settings.ads.resultScreenMultiplier) = (true, 1.5f);
        MatchPreparer.Prepare();
        MetagameInfo.Instance.SaveCachedReward(new() { currencies = { [CurrencyType.Soft] = 25 }, trophies = 3 });
        var game = m_game.Runtime;
        game.Scenes.Load(GameScenes.Result);
        m_game.PlayUntil(() => game.Scenes.All<EndGameController>().Any());
        m_game.Frame();
        Assert.True(game.Scenes.Find("Video")!.IsActive);

        var (coins, trophies) = (Coins, MasteryManager.GetTotalMasteryPoints());
        // The event is shared by all placements, so a video watched for energy must leave the
        // coins alone.
        EventManager.Instance.Raise(new RewardedVideoRewarded { placement = AdsManager.Placement.Energy });
        Assert.Equal(coins, Coins);
        for (var i = 0; i < 2; i++) EventManager.Instance.Raise(new RewardedVideoRewarded { placement = AdsManager.Placement.ResultScreen });
        // The multiplier of 1.5 adds half the reward: 12.5 coins become 12 and 1.5 trophies become
        // 2, both going to the even neighbour. The event came twice, but the share is paid once.
        Assert.Equal((coins + 12, trophies + 2), (Coins, MasteryManager.GetTotalMasteryPoints()));
        m_game.PlayUntil(() => game.Scenes.Active.Name == GameScenes.StageSelect);
    }

    /// <summary>
    /// Claims once early and once late; either way the screen must stay until the popup of the new
    /// rank is confirmed.
    /// </summary>
    [Theory, InlineData(0.2), InlineData(2)]
    public void Nobody_claims_past_a_new_rank(double seconds)
    {
        MatchPreparer.Prepare();
        MetagameInfo.Instance.SetNeedShowGlubLeveledUp(true);
        var game = m_game.Runtime;
        game.Scenes.Load(GameScenes.Result);
        m_game.PlayUntil(() => game.Scenes.All<EndGameController>().Any());
        m_game.Play(seconds);
        game.Scenes.FindFirst<EndGameController>()!.OnClaimButtonPressed();
        m_game.Play(3);
        Assert.Equal(GameScenes.Result, game.Scenes.Active.Name);
        Assert.Single(game.Scenes.All<MaxReachedPopup>()).OkButton!.Click();
        m_game.PlayUntil(() => game.Scenes.Active.Name == GameScenes.StageSelect);
    }

    /// <summary>
    /// A tenth of -4 is -0.4, which must read as 0 without a minus sign.
    /// </summary>
    [Theory]
    [InlineData(1, "<sprite=0> 30   <sprite=2> -4")]
    [InlineData(0.1f, "<sprite=0> 3   <sprite=2> 0")]
    public void A_reward_is_counted_down_as_well_as_up(float part, string text) =>
        Assert.Equal(text, ResultScreenRewardPlate.TextOf(new() { currencies = { [CurrencyType.Soft] = 30 }, trophies = -4 }, part));

    static int Coins => MetagameInfo.Instance.CurrencyManager.GetStoredAmount(CurrencyType.Soft);
}
