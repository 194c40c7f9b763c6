using System.Collections.Immutable;

namespace Tumbloo;

/// <summary>Gives a race's card the colours and stars of its rarity.</summary>
public sealed class GlubCardVisual : Component
{
    static readonly ImmutableArray<CardVisualSettings> s_settings =
    [
        new(GlubRarity.Common, Color.Parse("#bfe5ff"), Color.Parse("#5cb3f2"), Color.Parse("#2a78c4")),
        new(GlubRarity.Rare, Color.Parse("#c9f5b4"), Color.Parse("#62c73b"), Color.Parse("#2f8a22")),
        new(GlubRarity.Epic, Color.Parse("#e6ccff"), Color.Parse("#a273f2"), Color.Parse("#6a3fc4")),
        new(GlubRarity.Legendary, Color.Parse("#ffeeb0"), Color.Parse("#f9b635"), Color.Parse("#c97a0a")),
        new(GlubRarity.Absolute, Color.Parse("#ffd0dc"), Color.Parse("#f0527a"), Color.Parse("#b32350")),
    ];

    /// <summary>Blends from the top colour to the lower one.</summary>
    public required Control GradientBack { get; init; }

    /// <summary>Takes the bottom colour.</summary>
    public Control? Bottom { get; init; }
    public IReadOnlyList<SceneObject> Stars { get; init; } = [];

    /// <summary>Turn behind a race that can rise.</summary>
    public Control? RotatingRays { get; init; }

    /// <summary>Bounces while the race can rise.</summary>
    public ClipPlayer? ShardsAnimation { get; init; }

    /// <summary>Burst when it has risen.</summary>
    public Particles? StarsVfx { get; init; }

    public void Init(GlubRaceID race)
    {
        var glubs = MetagameInfo.Instance.GlubsData;
        var rarity = glubs.GetGlubRarity(race);
        if (GetSettings(rarity) is not { } settings) return;
        StarsNumber(glubs.GetRarityStarsAmount(rarity));
        GradientBack.Plate = GradientBack.Plate! with
        {
            Top = settings.topColor,
            Middle = settings.midColor,
            Bottom = settings.midColor,
            Lip = settings.bottomColor,
        };
        Bottom?.Plate = Bottom.Plate! with { Top = settings.bottomColor };
    }

    public static CardVisualSettings? GetSettings(GlubRarity rarity) => s_settings.FirstOrDefault(settings => settings.rarity == rarity);

    public void StarsNumber(int count)
    {
        for (var i = 0; i < Stars.Count; i++) Stars[i].Active = i < count;
    }

    /// <param name="afterUpgrade">The race has just reached its next level.</param>
    public void SetUpgradeState(bool upgradeReady, bool afterUpgrade)
    {
        ShardsAnimation?.Play(upgradeReady ? GlubCardClips.ShardsBounce : GlubCardClips.ShardsIdle);
        RotatingRays?.Active = upgradeReady || afterUpgrade;
        StarsVfx?.Active = afterUpgrade;
    }

    /// <summary>The colours of one rarity.</summary>
    public sealed record CardVisualSettings(GlubRarity rarity, Color topColor, Color midColor, Color bottomColor);
}
