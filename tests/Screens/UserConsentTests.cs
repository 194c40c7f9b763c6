/*
 * Checks that the answers to the consent popups reach the settings text, the analytics data and
 * the log, and that the legal terms are asked for until they are accepted. The constructor sets an
 * advertising id and counts closed ad questions in m_answers. Each test has a local function that
 * opens the popup, lets the caller act on it and waits for the result.
 */
using Engine;
using KModules.Analytics;
using KModules.UserConsent;

namespace Tumbloo.Tests.Screens;

public sealed class UserConsentTests : IDisposable
{
    readonly TestGame m_game = new();
    int m_answers;

    public UserConsentTests()
    {
        // A known id lets the tests tell whether the real one is passed on or the empty one takes
        // its place.
        m_game.Runtime.Device.AdvertisingId = new("id-1", true, "");
        m_game.OpenMenu();
        UserConsent.personalizedAdsEvents.onClose += () => m_answers++;
    }

    public void Dispose() => m_game.Dispose();

    [Fact]
    public void The_settings_ask_and_every_tracker_respects_the_answer()
    {
        var settings = Popup.Open<SettingsPopup>();
        m_game.Play(0.5);
        var log = new LogMemory(m_game.Runtime.Log, capacity: 10_000);
        // Denying, closing, pressing Escape and destroying the popup must each end as a refusal.
        // They run before the accept, which turns the setting on.
        Answer(popup => popup.OnDenyPress(), "Off", allows: false);
        Answer(popup => popup.CloseOrOkClicked(), "Off", allows: false);
        Answer(_ => PressEscape(), "Off", allows: false);
        Answer(popup => popup.Object.DestroyNow(), "Off", allows: false);
        // The first answer counts: the deny right after the accept changes nothing and is neither
        // logged nor counted as another close.
        Answer(popup =>
        {
            popup.OnAcceptPress();
            popup.OnDenyPress();
        }, "On", allows: true);
        Assert.Equal(5, m_answers);
        // Takes the part of each log entry after "pressed: " in lower case. Every way out other
        // than the two buttons is logged as a cancel.
        Assert.Equal(
            ["deny", "cancel", "cancel", "cancel", "accept"],
            from entry in log.Entries where entry.Text.Contains("button pressed: ") select entry.Text.Split("pressed: ")[1].ToLowerInvariant());

        void Answer(Action<UserConsentPopup> act, string shown, bool allows)
        {
            settings.OnPersonaliseAdsPressed();
            m_game.Play(0.5);
            act(Assert.Single(m_game.Runtime.Scenes.All<UserConsentPopup>()));
            m_game.Play(0.5);
            Assert.Contains($"<u>{shown}</u>", settings.PersonalisedText.Text);
            Assert.Equal(allows, AnalyticsModule.GetUserData("ads_personalized"));
            Assert.Equal(allows ? "id-1" : AnalyticsModule.EMPTY_IDFA_GAID, AnalyticsModule.GetUserData("idfa_gaid"));
        }
    }

    [Fact]
    public void Only_who_accepts_the_terms_has_accepted_them()
    {
        // Closing the terms finishes the question but doesn't accept them, so they stay due and
        // can be asked for a second time.
        Ask(popup => popup.CloseOrOkClicked());
        Assert.True(UserConsent.shouldShowLegalTermsPopup);
        Ask(popup => popup.OnAcceptPress());
        Assert.False(UserConsent.shouldShowLegalTermsPopup);
        // Once the terms are accepted the task is complete at once, without a frame being played.
        Assert.True(UserConsent.ShowLegalTermsPopupAsync(forceShow: false).IsCompleted);

        void Ask(Action<UserConsentPopup> act)
        {
            // The task is not awaited, because it needs game frames to finish and this test is
            // what plays them.
            var asked = UserConsent.ShowLegalTermsPopupAsync(forceShow: false);
            m_game.Play(0.5);
            act(Assert.Single(m_game.Runtime.Scenes.All<UserConsentPopup>()));
            m_game.PlayUntil(() => asked.IsCompleted);
        }
    }

    /// <summary>
    /// The key is held for one frame. The caller plays on afterwards, which lets the game see the
    /// release.
    /// </summary>
    void PressEscape()
    {
        m_game.Runtime.Input.PressKey(Key.Escape);
        m_game.Frame();
        m_game.Runtime.Input.ReleaseKey(Key.Escape);
    }
}
