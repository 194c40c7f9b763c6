using Tumbloo;

namespace KModules.Ads;

/// <summary>Stands in for ads, which nobody has for a desktop: a dark card, looked at for a while.</summary>
public sealed class EmptyVideos : IAdsMediation
{
    AdsModuleSettings m_settings = new();
    Action<EAdType, AdsCallbackData> m_answer = (_, _) => { };

    public void Initialize(AdsModuleSettings settings, Action<EAdType, AdsCallbackData> answer) => (m_settings, m_answer) = (settings, answer);

    public void SetConsent(bool allow) { }

    public bool IsAvailable(EAdType type) => type == EAdType.REWARDED;

    public void LoadInterstitial() { }

    public void Show(EAdType type) => Popup.Open<EmptyVideo>().Play(m_settings.emptyVideoSeconds, wasWatched =>
    {
        if (wasWatched) m_answer(type, new(ECallbackType.AdRewardReceived, placement: new("", "", 1)));
        m_answer(type, new(ECallbackType.AdEndSucceded));
    });

    public void OnApplicationPause(bool paused) { }
}

/// <summary>Counts down and closes itself. Whoever closes it earlier hasn't watched it.</summary>
public sealed class EmptyVideo : SimplePopup, IPopup
{
    bool m_wasWatched;
    int m_seconds;
    Action<bool>? m_ended;

    public static string Path => "Popups/EmptyVideo";

    public required Label TimeText { get; init; }

    public static Control Build()
    {
        var sign = new Image { Picture = Icons.Play, Size = new(200) };
        var screen = new Control { Size = new(960, 480), Plate = Plate.Flat(Palette.Ink, 30), Children = { sign } };
        var card = new PopupCard { Padding = new(70, 52, 70, 60), Children = { screen } };
        return PopupMotion.OnVeil(new EmptyVideo { Area = card, CloseButton = card.AddCloseButton(), CloseOnBackground = false, TimeText = card.Title });
    }

    /// <param name="ended">Hears once, when it is gone, whether it was watched to its end.</param>
    public void Play(int seconds, Action<bool> ended) => (m_seconds, m_ended) = (seconds, ended);

    protected override void Opened() => Run(CountDown());

    // Also when its scene goes.
    protected override void Destroyed() => m_ended?.Invoke(m_wasWatched);

    IEnumerator<Wait> CountDown()
    {
        for (var left = m_seconds; left > 0; left--)
        {
            TimeText.Text = $"{left}";
            yield return Wait.UnscaledSeconds(1);
        }

        m_wasWatched = !IsClosing;
        Close();
    }
}
