namespace Tumbloo;

/// <summary>The player's mana, one ball for each point.</summary>
public sealed class ManaBar : Component
{
    // A ball with its gap, and the gap's part of that.
    const float LargestNode = 52;
    const float Gap = 0.115f;
    const int MostLargeNodes = 12;

    readonly List<Image> m_nodes = [];
    PlayerManager? m_player;
    int m_initialNodeAmount;
    int m_shownMana = -1;

    /// <summary>One point: a socket with the ball in it.</summary>
    public required Func<(Control socket, Image ball)> ManaBarNodeTemplate { get; init; }
    public required Row ManaBarNodesContainer { get; init; }
    public required Label ManaText { get; init; }

    /// <summary>Shines while a sunflower fills the bar.</summary>
    public required Control Glow { get; init; }

    /// <summary>What the spell costs that is being aimed: so many of the last balls get ready to go.</summary>
    public int Reserved { get; set; }

    public void Setup(PlayerManager player, int nodeCount)
    {
        m_player = player;
        m_initialNodeAmount = nodeCount;
        while (m_nodes.Count < nodeCount) AddNode();
        FitNodes();
    }

    public void ToggleManaRateBonusFeedback(bool toggle) => Glow.Active = toggle;

    protected override void Frame(float seconds)
    {
        if (m_player == null || GameManager.Instance is not { GameHasStarted: true }) return;
        UpdateValues(m_player.manaPoints);
        ShowReserved(seconds);
        if (Glow.Active != m_player.UnderManaRateBonus) ToggleManaRateBonusFeedback(m_player.UnderManaRateBonus);
        if (Glow.Active) Glow.Shade = Color.White.WithAlpha(0.65f + 0.35f * MathF.Sin((float)(Game.Clock.Time * 8 % MathF.Tau)));
    }

    void UpdateValues(float mana)
    {
        // Full mana can be a hair less.
        var points = (int)(mana + 0.001f);
        if (m_shownMana != points)
        {
            m_shownMana = points;
            ManaText.Text = points.ToString();
        }

        // Sunflowers and artefacts bring more than usual; what was used up goes again.
        if (mana > m_nodes.Count)
        {
            AddNode();
            FitNodes();
            Game.Log.Write($"More mana points than normal cap! New value: {MathF.Ceiling(mana)}");
        }

        var exceeding = m_nodes.Count - Math.Max(m_initialNodeAmount, (int)MathF.Ceiling(mana));
        if (exceeding > 0) RemoveNodes(exceeding);
        for (var i = 0; i < m_nodes.Count; i++) m_nodes[i].Filled = Math.Clamp(mana - i, 0, 1);
    }

    void ShowReserved(float seconds)
    {
        for (var i = 0; i < m_nodes.Count; i++)
        {
            var scale = i < m_shownMana && i >= m_shownMana - Reserved ? 0.62f : 1;
            var now = m_nodes[i].LocalScale.X;
            if (now != scale) m_nodes[i].LocalScale = new(Math.Abs(now - scale) < 0.01f ? scale : now + (scale - now) * Math.Min(1, 16 * seconds));
        }
    }

    /// <summary>More than usual share the same room: spells beside the bar must not slip away from under the player's hand.</summary>
    void FitNodes()
    {
        var room = (Math.Min(m_initialNodeAmount, MostLargeNodes) - Gap) * LargestNode;
        var step = room / (m_nodes.Count - Gap);
        ManaBarNodesContainer.Spacing = Gap * step;
        foreach (var node in m_nodes) ((Control)node.Parent!).Size = new((1 - Gap) * step);
    }

    void AddNode()
    {
        var (socket, ball) = ManaBarNodeTemplate();
        Game.Scenes.Add(socket, ManaBarNodesContainer);
        m_nodes.Add(ball);
    }

    void RemoveNodes(int count)
    {
        foreach (var node in m_nodes[^count..]) node.Parent!.DestroyNow();
        m_nodes.RemoveRange(m_nodes.Count - count, count);
        FitNodes();
        Game.Log.Write($"Removed exceed nodes: diff: {count} new amount {m_nodes.Count}");
    }
}
