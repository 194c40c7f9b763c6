using Engine;

namespace Tumbloo;

/// <summary>One creature on the field. Its owner tells it when to live its next frame and step.</summary>
public class Glub : Component
{
    PlayerManager? m_playerManager;
    bool m_isDestroying;

    public GlubPhysics GetPhysics { get; private set; } = null!;
    public GlubVisual GetVisual { get; private set; } = null!;

    public PlayerManager playerManager => m_playerManager!;
    public MatchInfo.PlayerInfo playerInfo => playerManager.playerInfo;
    public int playerIndex => playerManager.index;
    public bool isHuman => playerInfo.human;
    public bool isBeingDestroyed => m_isDestroying;
    public bool isUnteamed { get; private set; }
    public float XCoord => Object.Position.X;

    /// <summary>Called right after it was made, before it starts.</summary>
    public void Init(PlayerManager owner)
    {
        m_playerManager = owner;
        GetPhysics.Init(owner.playerInfo);
    }

    /// <summary>Its owner lets it go at the start of the next frame.</summary>
    public void Kill()
    {
        if (m_isDestroying) return;
        m_isDestroying = true;
        GetVisual.PlayDeathAnimation();
    }

    public void GlubUpdate()
    {
        if (m_isDestroying)
        {
            playerManager.RegisterGlubKill(this);
            Object.Destroy();
        }
    }

    public void GlubFixedUpdate()
    {
        if (!m_isDestroying) GetPhysics.PhysicsFixedUpdate();
    }

    protected override void Created()
    {
        GetPhysics = Object.Get<GlubPhysics>();
        GetVisual = Object.Get<GlubVisual>();
    }
}
