/*
 * Collects requests for one kind of effect and plays them on pooled objects. PlayAt only adds to a
 * list; the next Frame begins each waiting request on a free element, then sweeps the used ones
 * and returns those that have stopped playing. SetDefaultColor may come before or after
 * InitParticlePool: before, the colour is merely remembered for Create, afterwards the free
 * effects are destroyed and the pool is filled again.
 */
using System.Numerics;

namespace Tumbloo;

/// <summary>Plays one kind of effect, many at a time, with the same few objects.</summary>
public sealed class ParticleEmitterPool : BaseObjectPool<VisualEffect>
{
    const int FirstEffects = 10;
    const int MoreEffects = 5;

    /// <summary>
    /// Keyed by colour alone: the gradient is derived from the first effect that needs the colour
    /// and shared with later ones, which works because the effects of a pool come from the same
    /// template.
    /// </summary>
    readonly Dictionary<Color, Gradient> m_cachedGradients = [];
    readonly List<VisualEffect> m_toRemoveElements = [];
    readonly List<PlayParams> m_vfxToPlay = [];
    Color m_defaultColor;
    bool m_shouldSetDefaultColor;
    bool m_inited;

    public Func<SceneObject>? m_effectTemplate { get; init; }

    public void InitParticlePool()
    {
        m_inited = true;
        Init(FirstEffects, MoreEffects);
    }

    /// <summary>For all effects made from now on; those that wait are replaced.</summary>
    public void SetDefaultColor(Color color)
    {
        (m_defaultColor, m_shouldSetDefaultColor) = (color, true);
        // Before the first filling there is nothing to replace, and Create will pick the colour up
        // by itself.
        if (!m_inited) return;
        foreach (var effect in FreeElements) effect.Object.Destroy();
        InitParticlePool();
    }

    /// <summary>It begins with the next frame.</summary>
    public void PlayAt(PlayParams request) => m_vfxToPlay.Add(request);

    public void PlayAt(SceneObject transform) => PlayAt(new PlayParams { transform = transform, position = transform.Position });

    public void PlayAt(SceneObject transform, Color color) =>
        PlayAt(new PlayParams { transform = transform, position = transform.Position, applyColorGradient = true, color = color });

    /// <summary>What becomes of the colour over time stays as it is.</summary>
    public void SetStartColor(VisualEffect effect, Color color) => effect.SetColor(color, null);

    /// <summary>Tints everything but what is purely white or black.</summary>
    public void SetColorGradient(VisualEffect effect, Color color)
    {
        if (!m_cachedGradients.TryGetValue(color, out var gradient))
        {
            if (effect.GetBaseParticleSystem() is not { } particles) return;
            // Keys of white, brown and black become white, the given colour and black. Particles
            // without a gradient count as plain white, so they are tinted by their start colour
            // alone.
            gradient = (particles.ColorOverLife ?? new Gradient(Color.White)).WithColors(key => IsWhiteOrBlack(key) ? key : color);
            m_cachedGradients.Add(color, gradient);
        }

        effect.SetColor(color, gradient);
    }

    protected override VisualEffect? Create()
    {
        if (m_effectTemplate == null) return null;
        var item = m_effectTemplate();
        var effect = new VisualEffect();
        item.Components.Add(effect);
        item.Active = false;
        // Without a match to provide a container, the effects hang below the pool's own object.
        Game.Scenes.Add(item, GameManager.Instance?.GetFXContainer ?? Object);
        if (m_shouldSetDefaultColor) SetColorGradient(effect, m_defaultColor);
        return effect;
    }

    protected override void Frame(float seconds)
    {
        // New effects start before the sweep below, so they must report that they are playing at
        // once, or they would be returned in the same frame.
        foreach (var request in m_vfxToPlay) Begin(request);
        m_vfxToPlay.Clear();
        foreach (var effect in UsedElements)
        {
            // Returning is left to a second loop, so that UsedElements isn't changed while it is
            // enumerated.
            if (!effect.IsPlaying()) m_toRemoveElements.Add(effect);
        }

        foreach (var effect in m_toRemoveElements)
        {
            effect.SetTransformToFollow(null);
            effect.Object.Active = false;
            ReturnElement(effect);
        }

        m_toRemoveElements.Clear();
    }

    static bool IsWhiteOrBlack(Color color) => color is { R: 1, G: 1, B: 1 } or { R: 0, G: 0, B: 0 };

    void Begin(in PlayParams request)
    {
        // With no free element the request is lost, because Frame clears the list after this pass.
        if (GetFreeElement() is not { } effect) return;
        // Whoever asked for it may have died since.
        var leader = request.transform is { Exists: true } transform ? transform : null;
        effect.Object.Active = true;
        // If the leader is gone, the position noted at the time of the request is used, and there
        // is nothing to follow either.
        effect.Object.Position = leader?.DrawnPosition ?? request.position;
        if (request.applyColorGradient) SetColorGradient(effect, request.color);
        if (request.applyColor) SetStartColor(effect, request.color);
        if (request.applyRotation) effect.SetStartRotation(request.rotation);
        // Set every time, since the element may still bear the scale of its last use.
        effect.Object.LocalScale = new(request.applyScale ? request.scale : 1);
        effect.SetTransformToFollow(request.followObject ? leader : null);
        // This reaches only effects that carry a HaltParticleSystemAfter; others run their own
        // length.
        if (request.maxTime > 0) effect.SetupLifetime(request.maxTime);
        effect.Play();
    }

    /// <summary>Where and how an effect is to be played; at its object while that exists, else at the position.</summary>
    public readonly record struct PlayParams
    {
        public SceneObject? transform { get; init; }
        public Vector2 position { get; init; }
        public bool applyRotation { get; init; }
        public float rotation { get; init; }
        public bool applyScale { get; init; }
        public float scale { get; init; }
        public bool applyColorGradient { get; init; }
        public bool applyColor { get; init; }
        public Color color { get; init; }
        public bool followObject { get; init; }

        /// <summary>In seconds; 0 leaves the effect its own length.</summary>
        public float maxTime { get; init; }
    }
}
