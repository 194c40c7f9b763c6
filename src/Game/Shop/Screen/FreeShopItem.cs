/*
 * Switches the free chest's card between its button and its countdown, and moves chest and
 * creature together. UpdateState reads the readiness anew at the start, when the chest's timer
 * fires and when ShopItem asks. ShopItem also calls Collect, which plays the leap and then goes on
 * with the purchase.
 */
using System.Numerics;

namespace Tumbloo;

/// <summary>What only the card of the free chest does: the player's creature waits behind the chest until the next one is ready.</summary>
public sealed class FreeShopItem : Component
{
    const double SecondsBetweenHops = 3;

    /// <summary>
    /// True during the leap of Collect, so that idle hops keep still.
    /// </summary>
    bool m_isCollecting;

    public required AttentionMark NotificationMark { get; init; }
    public required Button BuyButton { get; init; }

    /// <summary>The countdown with its title.</summary>
    public required Control Timer { get; init; }
    public required Control Chest { get; init; }
    public required Control Glub { get; init; }

    public void UpdateState()
    {
        var isReady = ShopManager.Instance.IsFreeChestReady;
        Timer.Active = !isReady;
        BuyButton.Active = isReady;
        NotificationMark.SetActive(isReady);
        NotificationMark.SetContent(1);
    }

    /// <summary>Both duck and jump for joy before the chest opens.</summary>
    public void Collect(Action open)
    {
        m_isCollecting = true;
        PopupMotion.Sound("Gain");
        Tween.Run(this, 0.45, Ease.Linear, DuckAndJump, () =>
        {
            m_isCollecting = false;
            open();
        });

        // The first 35 % of the 0.45 seconds are the duck, deepest at part 0.175 with 1.12 of the
        // width and 0.88 of the height. The rest is the flight, 90 high at part 0.675.
        void DuckAndJump(float part) =>
            Jump(part < 0.35f ? -0.12f * MathF.Sin(part / 0.35f * MathF.PI) : 0, part < 0.35f ? 0 : (part - 0.35f) / 0.65f, 90);
    }

    protected override void Started()
    {
        GlubFactory.CreateUIGlub(MetagameInfo.Instance.PlayerGlubSelected, Glub);
        UpdateState();
        Run(Hop());
    }

    protected override void OnEnabled() => this.Listen<TimerFired>(OnTimerFired);

    void OnTimerFired(TimerFired fired)
    {
        if (fired.timerId == TimerId.FreeChest) UpdateState();
    }

    IEnumerator<Wait> Hop()
    {
        while (true)
        {
            yield return Wait.UnscaledSeconds(SecondsBetweenHops);
            // The flag is asked again in each step, because a hop may still be running when
            // Collect begins.
            if (!m_isCollecting && BuyButton.Active) Tween.Run(this, 0.35, Ease.Linear, part => Jump(0, m_isCollecting ? 0 : part, 26));
        }
    }

    /// <summary>
    /// Stretch keeps width and height adding up to 2. A flight of 0 or 1 is on the ground, 0.5 is
    /// the top.
    /// </summary>
    void Jump(float stretch, float flight, float height)
    {
        var place = new Vector2(0, height * MathF.Sin(flight * MathF.PI));
        (Chest.LocalScale, Chest.Offset) = (new(1 - stretch, 1 + stretch), place);
        (Glub.LocalScale, Glub.Offset) = (new(1 - stretch, 1 + stretch), place);
    }
}
