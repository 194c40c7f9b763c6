namespace Tumbloo;

/// <summary>The mark of a reward on the way through a world.</summary>
public sealed class StageRewardMilestone : Component
{
    /// <summary>The player gets it in this moment.</summary>
    public const string Claiming = "claiming";
    public const string Claimed = "claimed";

    public required Image CurrencySprite { get; init; }

    /// <summary>Shows the two flags.</summary>
    public Animator? Animator { get; init; }

    public void Setup(CurrencyType currency)
    {
        if (MetagameInfo.Instance.CurrencyManager.GetCurrencySprite(currency) is { } sprite) CurrencySprite.Picture = sprite;
    }

    public void SetState(bool claiming, bool claimed)
    {
        Animator?.SetFlag(Claiming, claiming);
        Animator?.SetFlag(Claimed, claimed);
    }
}
