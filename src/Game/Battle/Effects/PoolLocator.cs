/*
 * Holds a ParticleEmitterPool for each EffectType, so that callers can play an effect by naming
 * its type. Build makes the object with its pools, and Init then fills them, optionally with the
 * colour of the leaves. Play looks up the current instance, searches the list for the type and
 * queues the request with that pool; if any of these is missing, the request is silently dropped.
 */
namespace Tumbloo;

/// <summary>Finds the effects that a match plays over and over.</summary>
public sealed class PoolLocator : OnlyOne<PoolLocator>
{
    public enum EffectType
    {
        Birth = 0,
        Death = 1,
        Leaves = 2,
        Subdivide = 3,
        Grow = 4,
        Tower = 5,
        Upgrade = 6,
        Shrink = 7,
        Fog = 8,
        SunflowerPetals = 9,
    }

    public sealed record FxInfo(EffectType type, ParticleEmitterPool? emitterPool);

    public static PoolLocator? Instance => Runtime.Current.Managers.Find<PoolLocator>();

    public IReadOnlyList<FxInfo> m_fxInfo { get; init; } = [];

    /// <summary>One with a pool for every type.</summary>
    public static SceneObject Build()
    {
        var pools = Enum.GetValues<EffectType>().Select(type => new FxInfo(type, new() { m_effectTemplate = BattleEffects.Template(type) })).ToList();
        var locator = new SceneObject("Effect Pools") { Components = { new PoolLocator { m_fxInfo = pools } } };
        // The pools hung on these children are the same instances that m_fxInfo lists, so a search
        // there reaches the ones living in the scene.
        foreach (var info in pools) locator.Children.Add(new SceneObject($"{info.type}") { Components = { info.emitterPool! } });
        return locator;
    }

    /// <summary>Nothing happens where no such effect is at hand.</summary>
    public static void Play(EffectType type, ParticleEmitterPool.PlayParams request) => Instance?.GetEmitterPool(type)?.PlayAt(request);

    public ParticleEmitterPool? GetEmitterPool(EffectType type)
    {
        foreach (var info in m_fxInfo)
        {
            if (info.type == type) return info.emitterPool;
        }

        return null;
    }

    public void Init()
    {
        foreach (var info in m_fxInfo) info.emitterPool?.InitParticlePool();
    }

    public void Init(Color leavesColor)
    {
        // Colour first, so that the leaves are tinted as they are made; after Init, the fresh ones
        // would be destroyed and made again.
        ResetParams(leavesColor);
        Init();
    }

    /// <summary>Each arena has leaves of its own colour.</summary>
    public void ResetParams(Color leavesColor) => GetEmitterPool(EffectType.Leaves)?.SetDefaultColor(leavesColor);
}
