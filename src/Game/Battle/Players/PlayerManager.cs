using System.Numerics;
using Engine;

namespace Tumbloo;

/// <summary>One participant of a match, human or not, with its creatures and its spells.</summary>
public sealed class PlayerManager : Component
{
    // How long the next spawn may take to raise the pitch of its sound further.
    const float m_soundResetTime = 0.7f;

    readonly List<Glub> m_aliveGlubs = [];
    readonly List<Glub> m_deltaAliveGlubs = [];
    readonly List<Glub> m_spellTargets = [];
    readonly Dictionary<SpellID, Spell> m_spells = new() { [SpellID.Jump] = new JumpSpell() };
    FingerCircle? m_fingerCircle;
    float m_soundTimer;
    int m_currentSoundStreak;

    public required MatchInfo.PlayerInfo playerInfo { get; init; }

    /// <summary>Builds a creature of the participant's race.</summary>
    public required Func<SceneObject> GlubTemplate { get; init; }

    /// <summary>Where its creatures live in the scene.</summary>
    public required SceneObject GlubContainer { get; init; }

    public int index => playerInfo.index;

    /// <summary>The creatures that the target circle covers now.</summary>
    public List<Glub> ActiveSpellGlubs { get; } = [];

    public SpellID beingCastedSpell { get; set; } = SpellID.Jump;

    public IReadOnlyList<Glub> GetAliveGlubs => m_aliveGlubs;

    public int layer => Game.Physics.Layers.Number($"GlubPlayer{index}");

    public Glub SpawnNewGlub(Vector2 position)
    {
        var body = GlubTemplate();
        body.Layer = layer;
        body.LocalPosition = position;
        // The oldest stand behind.
        Game.Scenes.Add(body, GlubContainer);
        var glub = body.Get<Glub>();
        glub.Init(this);
        glub.GetVisual.colorPreset = playerInfo.glubColorPreset;
        m_aliveGlubs.Add(glub);
        PlaySpawnSound(position);
        return glub;
    }

    public void RegisterGlubKill(Glub glub)
    {
        m_aliveGlubs.Remove(glub);
        ActiveSpellGlubs.Remove(glub);
    }

    /// <summary>Whether the spell being aimed accepts a creature.</summary>
    public bool SpellValidatesGlub(Glub glub) => m_spells[beingCastedSpell].Validate(glub);

    /// <summary>The participant's own target circle for a spell, shown at a place.</summary>
    public FingerCircle GetPlayerSpellCircle(SpellID spell, Vector2 position)
    {
        beingCastedSpell = spell;
        if (m_fingerCircle == null)
        {
            var item = Game.Scenes.Add(FingerCircle.Template(), GlubContainer);
            item.Name = $"fingerCircle{playerInfo.nickname}";
            m_fingerCircle = item.Get<FingerCircle>();
            m_fingerCircle.SetPlayerCollision([index]);
        }

        m_fingerCircle.Object.Position = position;
        m_fingerCircle.Show();
        return m_fingerCircle;
    }

    /// <summary>Casts on what the circle covers; false when that is nothing.</summary>
    public bool CastSpell(SpellID spellId, Vector2 center, float scale)
    {
        var spell = m_spells[spellId];
        ActiveSpellGlubs.RemoveAll(glub => !glub.Exists || !spell.Validate(glub));
        if (ActiveSpellGlubs.Count == 0) return false;
        m_spellTargets.Clear();
        m_spellTargets.AddRange(ActiveSpellGlubs);
        ActiveSpellGlubs.Clear();
        spell.Cast(m_spellTargets, center, scale, playerInfo.human);
        return true;
    }

    protected override void Frame(float seconds)
    {
        m_soundTimer -= seconds;
        if (m_soundTimer < 0) m_currentSoundStreak = 0;
        // Creatures may spawn and die meanwhile.
        m_deltaAliveGlubs.Clear();
        m_deltaAliveGlubs.AddRange(m_aliveGlubs);
        foreach (var glub in m_deltaAliveGlubs) glub.GlubUpdate();
    }

    protected override void PhysicsStep(float seconds)
    {
        for (int i = 0, count = m_aliveGlubs.Count; i < count && i < m_aliveGlubs.Count; i++) m_aliveGlubs[i].GlubFixedUpdate();
    }

    void PlaySpawnSound(Vector2 position)
    {
        var pitch = Math.Clamp(1.4f + 0.2f * m_currentSoundStreak, 1.4f, 2.6f);
        SoundManager.Instance.PlaySfx(new(GlubSounds.Chirp(), pitch, position, 1));
        m_soundTimer = m_soundResetTime;
        m_currentSoundStreak++;
    }
}
