/*
 * Checks the order and number of events that a rewarded video raises, first with a scripted
 * mediation and then with the built-in EmptyVideo. The constructor turns the module's events into
 * words in m_heard, so a whole run can be compared as one sequence. The scripted mediation keeps
 * the callback it gets at initialisation and answers when the test tells it to.
 */
using KModules.Ads;
using KModules.UserConsent;
using static KModules.Ads.ECallbackType;

namespace Tumbloo.Tests;

/// <summary>A video pays once, and only whoever watched it to its end.</summary>
public sealed class AdsModuleTests : IDisposable
{
    readonly TestGame m_game = new();
    readonly List<string> m_heard = [];

    public AdsModuleTests()
    {
        m_game.OpenMenu();
        var ads = AdsModule.RewardedVideo;
        ads.OnAdStartShow += () => m_heard.Add("start");
        ads.OnAdEndSuccess += () => m_heard.Add("end");
        ads.OnAdEndFail += error => m_heard.Add(error.description);
        ads.OnAdRewarded += _ => m_heard.Add("reward");
    }

    public void Dispose() => m_game.Dispose();

    [Fact]
    public void Whatever_comes_first_the_reward_comes_once()
    {
        var mediation = new Mediation();
        m_game.Runtime.Managers.Set<IAdsMediation>(mediation);
        UserConsent.allowPersonalizedAds = false;
        // The tuple is evaluated from left to right: the first call initialises, the second
        // reports that there was nothing left to do.
        Assert.Equal((true, false), (AdsModule.Initialize(), AdsModule.Initialize()));
        Assert.False(mediation.MayFollow);
        (ECallbackType[] answers, string heard)[] cases =
        [
            ([AdRewardReceived, AdEndSucceded], "start end reward"),
            ([AdEndSucceded, AdRewardReceived], "start end reward"),
            ([AdRewardReceived, AdRewardReceived, AdEndSucceded, AdRewardReceived, AdEndSucceded], "start end reward end"),
            ([AdEndSucceded], "start end"),
            ([AdRewardReceived, AdEndFail], "start broken"),
        ];
        // The reward waits for a successful end, whichever answer arrives first, and repeated
        // answers add no second one. A failure after the reward answer pays nothing: the listener
        // hears "start" and then the error's text, "broken".
        foreach (var (answers, heard) in cases)
        {
            m_heard.Clear();
            Assert.True(AdsModule.ShowRewardedVideo("test"));
            // While one video is being shown, a second request is refused and must add nothing to
            // m_heard.
            Assert.False(AdsModule.ShowRewardedVideo("test"));
            // As a service does it: on a thread of its own.
            var answering = Task.Run(() => Array.ForEach(answers, mediation.Answer));
            m_game.PlayUntil(() => answering.IsCompleted);
            // The last answer may have arrived after the last frame began, so one more frame lets
            // the game handle it.
            m_game.Frame();
            Assert.Equal(heard, string.Join(' ', m_heard));
        }
    }

    [Fact]
    public void The_stand_in_pays_whoever_looks_at_it_to_its_end()
    {
        AdsModule.Initialize();
        AdsModule.ShowRewardedVideo("test");
        m_game.Play(2);
        // Closed after two seconds, the video ends without a reward, and six more seconds don't
        // bring one either.
        m_game.Press(m_game.Runtime.Scenes.FindFirst<EmptyVideo>()!.CloseButton!);
        m_game.Play(6);
        Assert.Equal(["start", "end"], m_heard);

        AdsModule.ShowRewardedVideo("test");
        m_game.Play(7);
        Assert.Equal(["start", "end", "start", "end", "reward"], m_heard);
    }

    sealed class Mediation : IAdsMediation
    {
        Action<EAdType, AdsCallbackData>? m_answer;

        /// <summary>
        /// Null until consent was passed on, so the test can tell a refusal from a call that never
        /// came.
        /// </summary>
        public bool? MayFollow { get; private set; }

        /// <summary>
        /// Needs Initialize to have run, as that stores the callback. An error goes along just with
        /// AdEndFail.
        /// </summary>
        public void Answer(ECallbackType what) => m_answer!(EAdType.REWARDED, new(what, what == AdEndFail ? new(1, "broken") : null));

        public void Initialize(AdsModuleSettings settings, Action<EAdType, AdsCallbackData> answer) => m_answer = answer;

        public void SetConsent(bool allow) => MayFollow = allow;

        public bool IsAvailable(EAdType type) => true;

        public void LoadInterstitial() { }

        /// <summary>
        /// Stays silent, so that the test alone decides when and in which order answers come.
        /// </summary>
        public void Show(EAdType type) { }

        public void OnApplicationPause(bool paused) { }
    }
}
