using System.Numerics;

namespace Tumbloo;

/// <summary>Tells what decides the match, one after the other: who has no creature left, and who needs only a few more to win.</summary>
public sealed class MatchNews : Component
{
    const float OutSeconds = 1.9f;
    const float NearSeconds = 1.4f;
    const float ComeSeconds = 0.35f;
    const float LeaveSeconds = 0.25f;
    const float CrowdSeconds = 2;
    const float Brightness = 0.65f;

    // Against that of any other creature.
    const float BurstScale = 3;

    // Below the upper edge: free of the clock, or of the ball of the last seconds and what follows it.
    const float Height = 262;
    const float HeightBelowBall = 400;

    readonly Queue<(PlayerManager about, bool isOut)> m_waiting = [];
    readonly Dictionary<PlayerManager, int> m_fewestMissing = [];
    Control? m_shown;
    Vector2 m_from;
    bool m_isOut;
    float m_time;
    float m_height;

    public required PlayerStatusBarPanel Bars { get; init; }
    public required EdgeGlow Edges { get; init; }
    public required LastSeconds LastSeconds { get; init; }
    public bool IsTelling => m_shown != null;

    public void Setup(IReadOnlyList<PlayerManager> players)
    {
        foreach (var player in players) player.OnGlubCountChanged += () => OnCountChanged(player);
    }

    protected override void OnEnabled() => this.Listen<ParticipantOut>(OnOut);

    protected override void Frame(float seconds)
    {
        if (GameManager.Instance is not { GameHasEnded: false }) m_waiting.Clear();
        if (m_shown == null)
        {
            if (m_waiting.TryDequeue(out var news)) Show(news.about, news.isOut);
            return;
        }

        // The banner says the rest.
        m_time = GameManager.Instance is { GameHasEnded: false } ? m_time + seconds : Math.Max(m_time + seconds, Length - LeaveSeconds);
        if (m_time < Length)
        {
            Move();
            return;
        }

        m_shown.Destroy();
        (m_shown, Edges.Strength) = (null, 0);
    }

    float Length => m_isOut ? OutSeconds : NearSeconds;

    /// <summary>Bursts, is heard, and is told unless it was the player, who is told by the banner.</summary>
    void OnOut(ParticipantOut news)
    {
        if (GameManager.Instance is not { } match || match.GetPlayerManager(news.playerIndex) is not { } player) return;
        PoolLocator.Play(PoolLocator.EffectType.Death, new()
        {
            position = news.place, applyScale = true, scale = BurstScale, applyColorGradient = true, color = player.GetGlubColorPreset.bodyColor,
        });
        Effects.Play("Effects/ParticleEffectLastOne", news.place, 3);
        PopupMotion.Sound(match.HumanPlayer?.PlayersKilled.Contains(news.playerIndex) == true ? "Triumph" : "Out");
        if (!player.playerInfo.human) m_waiting.Enqueue((player, true));
    }

    /// <summary>The last few creatures before a victory are worth a word, each number once.</summary>
    void OnCountChanged(PlayerManager player)
    {
        var missing = GameManager.Instance!.GlubsToWin(player.playerInfo) - player.GlubsCount;
        if (missing is not (5 or 2 or 1) || missing >= m_fewestMissing.GetValueOrDefault(player, int.MaxValue)) return;
        m_fewestMissing[player] = missing;
        m_waiting.Enqueue((player, false));
    }

    void Show(PlayerManager player, bool isOut)
    {
        (m_isOut, m_time, m_height) = (isOut, 0, Height);
        var own = player.playerInfo.human;
        var mood = isOut ? GlubMoodKind.Out : own ? GlubMoodKind.Glad : GlubMoodKind.Fierce;
        Edges.Color = isOut ? player.GetGlubColorPreset.bodyColor : own ? Palette.Gold : Palette.Red;
        m_shown = Game.Scenes.Add(new Control { Name = "News", Anchors = Places.Top, Touchable = false }, Object);
        m_shown.Children.Add(Ribbon(player, isOut, Edges.Color, mood));
        if (mood == GlubMoodKind.Glad) m_shown.Children.Add(new SunRays(length: 330, strength: 0.5f) { Offset = new(-160, 0), Depth = 1 });
        m_from = isOut || Bars.GetStatusBar(player.index) is not { } bar ? new(0, 200) : m_shown.FromWindow(bar.Portrait.WorldArea.Center);
        Move();
        if (isOut) return;
        PopupMotion.Sound("Whoosh");
        foreach (var glub in GameManager.Instance!.HumanPlayer?.GetAliveGlubs ?? [])
            glub.Object.Find<GlubMood>()?.Feel(own ? GlubMoodKind.Glad : GlubMoodKind.Afraid, CrowdSeconds);
    }

    /// <summary>"Somebody is out!", or "45/50", with the portrait on the left end.</summary>
    static Row Ribbon(PlayerManager player, bool isOut, Color color, GlubMoodKind mood)
    {
        var look = Looks.Title with { Outline = Color.Blend(color, Color.Black, 0.6f) };
        var portrait = new Control { Floats = true, Size = new(210), Anchors = Places.Left, Offset = new(30, 20) };
        var ribbon = new Row { Plate = Looks.Ball(color).Plate with { BorderWidth = 0, Corner = 44 }, Spacing = 8, Children = { portrait } };
        if (GlubFactory.CreateUIGlub(player.GlubRaceID, portrait, player.GetGlubColorPreset) is { } icon) icon.Mood = mood;
        if (isOut)
        {
            var text = Localization.GetTranslation(Identifiers.TB_STR_RIVAL_OUT).Replace(VariableNames.RivalName, player.playerInfo.nickname);
            ribbon.Padding = new(140, 26, 54, 30);
            ribbon.Children.Add(new Label { Look = look with { Size = 50 }, Text = text });
            return ribbon;
        }

        ribbon.Padding = new(140, 8, 54, 14);
        ribbon.Children.Add(new Label { Look = look with { Size = 104 }, Text = $"{player.GlubsCount}" });
        ribbon.Children.Add(new Label { Look = look with { Size = 52 }, Text = $"/{GameManager.Instance!.GlubsToWin(player.playerInfo)}" });
        return ribbon;
    }

    /// <summary>Out of the bar, or down from above, to the middle, and back.</summary>
    void Move()
    {
        var part = Math.Min(Ease.OutBack(Math.Min(1, m_time / ComeSeconds)), Ease.Out(Math.Min(1, (Length - m_time) / LeaveSeconds)));
        // Whatever gave way stays there until it is told.
        if (LastSeconds.IsSeen) m_height = HeightBelowBall;
        var middle = new Vector2(0, -m_height);
        m_shown!.Offset = Vector2.Lerp(m_from, middle, part);
        m_shown.LocalScale = new(m_isOut ? 1 : 0.3f + 0.7f * part);
        m_shown.Shade = Color.White.WithAlpha(Math.Min(1, 4 * part));
        Edges.Strength = m_isOut ? 0 : Brightness * Math.Clamp(part, 0, 1);
    }
}
