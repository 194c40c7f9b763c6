using System.Numerics;

namespace Tumbloo;

// The participant's creatures, and what they have done.
public sealed partial class PlayerManager
{
    // How long the next spawn may take to raise the pitch of its sound further.
    const float m_soundResetTime = 0.7f;

    readonly List<Glub> m_aliveGlubs = [];
    readonly List<Glub> m_unteamedGlubs = [];
    readonly List<Glub> m_deltaAliveGlubs = [];
    Func<SceneObject> m_glubTemplate = null!;
    Glub? m_firstGlub;
    int m_glubsCount;
    float m_soundTimer;
    int m_currentSoundStreak;

    /// <summary>After every change of the count.</summary>
    public event Action? OnGlubCountChanged;

    /// <summary>The count by which the match is won and lost; whoever died still counts until the next frame.</summary>
    public int GlubsCount
    {
        get => m_glubsCount;
        set
        {
            m_glubsCount = value;
            OnGlubCountChanged?.Invoke();
        }
    }

    public IReadOnlyList<Glub> GetAliveGlubs => m_aliveGlubs;

    /// <summary>The first one; when it is gone, the oldest that lives.</summary>
    public Glub? FirstGlub => m_firstGlub is { Exists: true } ? m_firstGlub : m_firstGlub = m_aliveGlubs.FirstOrDefault();

    /// <summary>Puts the smallest x first.</summary>
    public void SortGlubsByX() => m_aliveGlubs.Sort(static (a, b) => a.XCoord.CompareTo(b.XCoord));

    public Vector2 MedianGlubsPosition => Helpers.MedianGlubsPosition(m_aliveGlubs);

    public int SpawnedGlubs { get; private set; }
    public int GlubsDeadCount { get; private set; }

    /// <summary>How many creatures of others it ate.</summary>
    public int KillCount { get; private set; }
    public HashSet<int> PlayersDamaged { get; } = [];

    /// <summary>Those whose last creature it ate.</summary>
    public HashSet<int> PlayersKilled { get; } = [];
    public HashSet<int> PlayersEngaged { get; } = [];

    public Glub SpawnFirstGlubs(Vector2 position) => m_firstGlub = Spawn(position);

    /// <summary>None for an opponent who may not have more during the tutorial.</summary>
    public Glub? SpawnNewGlub(Vector2 position)
    {
        if (m_firstGlub is not { Exists: true }) return SpawnFirstGlubs(position);
        if (!playerInfo.human && GameManager.Instance is { IsTutorial: true } match && m_aliveGlubs.Count >= match.GetTutorialEnemyGlubMaxAmount()) return null;
        var glub = Spawn(position);
        PlaySpawnSound(position);
        return glub;
    }

    public void RegisterGlubSpawn(Glub glub)
    {
        m_aliveGlubs.Add(glub);
        GlubsCount++;
        if (playerInfo.human && !GameManager.InSandbox) EventManager.Instance.Raise(new GlubSpawned { glubRaceId = GlubRaceID });
    }

    public void RegisterGlubKill(Glub glub)
    {
        m_aliveGlubs.Remove(glub);
        ActiveSpellGlubs.Remove(glub);
        GlubsDeadCount++;
        GlubsCount--;
        if (m_aliveGlubs.Count == 0) EventManager.Instance.Raise(new ParticipantOut { playerIndex = index, place = glub.Object.Position });
    }

    public void IncrementSpawnedGlubCount() => SpawnedGlubs++;

    /// <summary>It lives on as nobody's, but still needs somebody to move it.</summary>
    public void AddUnteamed(Glub glub) => m_unteamedGlubs.Add(glub);

    public void RemoveUnteamedGlub(Glub glub) => m_unteamedGlubs.Remove(glub);

    /// <summary>One of its creatures ate one of that participant's. True if it was the last one.</summary>
    public bool OnGlubConsumed(int consumedPlayerIndex)
    {
        if (playerInfo.human && !GameManager.InSandbox) EventManager.Instance.Raise(new GlubEaten());
        KillCount++;
        PlayersDamaged.Add(consumedPlayerIndex);
        // The eaten one is still on the list.
        return GameManager.Instance?.GetPlayerManager(consumedPlayerIndex) is { } other && other.m_aliveGlubs.TrueForAll(glub => glub.isBeingDestroyed)
            && PlayersKilled.Add(consumedPlayerIndex);
    }

    public void EngagedPlayer(int playerIndex)
    {
        if (playerIndex != index) PlayersEngaged.Add(playerIndex);
    }

    Glub Spawn(Vector2 position)
    {
        var body = m_glubTemplate();
        body.Layer = layer;
        body.LocalPosition = position;
        Game.Scenes.Add(body, GameManager.Instance?.GetGlubContainer ?? Object);
        var glub = body.Get<Glub>();
        glub.Init(this);
        glub.GetVisual.colorPreset = playerInfo.glubColorPreset;
        RegisterGlubSpawn(glub);
        return glub;
    }

    void PlaySpawnSound(Vector2 position)
    {
        var pitch = Math.Clamp(1.4f + 0.2f * m_currentSoundStreak, 1.4f, 2.6f);
        SoundManager.Instance.PlaySfx(new(GlubSounds.Chirp(), pitch, position, 1));
        m_soundTimer = m_soundResetTime;
        m_currentSoundStreak++;
    }
}
