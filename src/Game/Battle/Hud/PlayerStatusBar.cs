using System.Numerics;

namespace Tumbloo;

/// <summary>How many creatures one participant has on the way to victory; blinks when it is close.</summary>
public sealed class PlayerStatusBar : Component
{
    readonly Dictionary<string, PlayerStatusBarEffect> m_effects = [];
    float m_animationTimer;
    float m_pop;
    int m_count;
    bool m_isBlinking;
    GlubIcon? m_icon;

    public required ProgressBar Slider { get; init; }
    public required Label TextMesh { get; init; }

    /// <summary>Says how many it takes to win.</summary>
    public required Label Target { get; init; }
    public required Label Nickname { get; init; }

    /// <summary>Holds the participant's portrait.</summary>
    public required Control Portrait { get; init; }

    /// <summary>White, over the bar's filling: blinking is its coming and going.</summary>
    public required ProgressBar Flash { get; init; }

    public required Func<string, Control> StatusEffectTemplate { get; init; }
    public required Control StatusEffectsContainer { get; init; }
    public required InOutHUDTransition Transition { get; init; }

    // Parts of the way, and the speed of blinking at each.
    public float ThresholdforBlink { get; init; } = 0.8f;
    public float ThresholdForMaxBlinkSpeed { get; init; } = 0.96f;
    public float MinAnimSpeed { get; init; } = 4;
    public float MaxAnimSpeed { get; init; } = 14;

    public void Setup(MatchInfo.PlayerInfo player)
    {
        Nickname.Text = player.nickname;
        SetupColor(player.glubColorPreset.bodyColor);
        m_icon = GlubFactory.CreateUIGlub(player.mmrInfo.glubRaceId, Portrait, player.glubColorPreset);
    }

    public void SetupColor(Color color)
    {
        Slider.Filling = new() { Top = Color.Blend(color, Color.White, 0.4f), Bottom = color, Corner = 1000 };
        TextMesh.Look = Looks.Text with { Outline = new(color.R * 0.3f, color.G * 0.3f, color.B * 0.3f, color.A) };
    }

    public void UpdateValue(int count, int victoryAmount)
    {
        var share = victoryAmount > 0 ? Math.Clamp(count / (float)victoryAmount, 0, 1) : 0;
        TextMesh.Text = count.ToString();
        // The number jumps with every creature, and reddens for a lost one.
        if (count != m_count) m_pop = count > m_count ? 1 : -1;
        m_count = count;
        ShowOut(count <= 0);
        Target.Text = $"/{victoryAmount}";
        Slider.Value = Flash.Value = share;
        if (m_isBlinking ? share >= ThresholdforBlink : share <= ThresholdforBlink) return;
        m_isBlinking = !m_isBlinking;
        m_animationTimer = 0;
        (Flash.Active, Flash.Shade) = (m_isBlinking, Color.White.WithAlpha(0));
    }

    /// <summary>Whoever has no creature left is grey and has closed its eyes. Some come back all the same.</summary>
    void ShowOut(bool isOut)
    {
        if (m_icon == null || isOut == (m_icon.Mood == GlubMoodKind.Out)) return;
        m_icon.Mood = isOut ? GlubMoodKind.Out : GlubMoodKind.Calm;
        Object.Shade = Color.White.WithAlpha(isOut ? 0.75f : 1);
        ((Control)Object).Wash = isOut ? new() { Color = Palette.Grey, Strength = 0.55f } : null;
    }

    /// <summary>The sign of an artefact that works on the participant; there is one of each.</summary>
    public PlayerStatusBarEffect AddArtefactEffect(string id)
    {
        if (!m_effects.TryGetValue(id, out var effect))
            m_effects[id] = effect = Game.Scenes.Add(StatusEffectTemplate(id), StatusEffectsContainer).Get<PlayerStatusBarEffect>();
        return effect;
    }

    /// <summary>The same for so long; the longest time counts.</summary>
    public void ShowArtefact(string id, float seconds) => AddArtefactEffect(id).RunOut(seconds, () => ClearEffects(id, setToZero: true));

    public PlayerStatusBarEffect? GetArtefactEffect(string id) => m_effects.GetValueOrDefault(id);

    /// <param name="setToZero">Shows that the time is over.</param>
    public void ClearEffects(string id, bool setToZero)
    {
        if (!m_effects.Remove(id, out var effect)) return;
        if (setToZero) effect.SetRadialTimer(0);
        effect.HideAndDestroy();
    }

    public void ClearAllEffects()
    {
        foreach (var effect in m_effects.Values) effect.HideAndDestroy();
        m_effects.Clear();
    }

    /// <summary>Waits beyond the left side until it is played in.</summary>
    public void SetupTransition()
    {
        var bar = (Control)Object;
        var place = bar.Offset;
        Transition.SetPositions(place,
            new(-bar.Width - ((Control)bar.Parent!).Offset.X - (bar.Canvas?.CoveredEdges.Left ?? 0) - InOutHUDTransition.Distance, place.Y));
        Transition.PutOut();
    }

    protected override void Frame(float seconds)
    {
        if (m_pop != 0) Pop(seconds);
        if (!m_isBlinking) return;
        var part = Math.Clamp((Slider.Value - ThresholdforBlink) / (ThresholdForMaxBlinkSpeed - ThresholdforBlink), 0, 1);
        m_animationTimer += (MinAnimSpeed + (MaxAnimSpeed - MinAnimSpeed) * part) * seconds;
        Flash.Shade = Color.White.WithAlpha(0.65f * Math.Clamp(MathF.Sin(m_animationTimer), 0, 1));
    }

    void Pop(float seconds)
    {
        m_pop = MathF.Sign(m_pop) * Math.Max(0, Math.Abs(m_pop) - 4 * seconds);
        TextMesh.LocalScale = new(1 + 0.35f * Math.Abs(m_pop));
        TextMesh.Shade = Color.Blend(Color.White, Palette.Red, Math.Max(0, -m_pop));
    }
}
