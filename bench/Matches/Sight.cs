namespace Tumbloo.Bench;

/// <summary>What an expert sees at one creature. It adds up over all that a spell would reach.</summary>
public enum Sight
{
    /// <summary>1 for each.</summary>
    Creature,

    /// <summary>How many sizes it has grown.</summary>
    Sizes,

    /// <summary>How many smaller ones of others it touches, or nearly.</summary>
    PreyClose,

    /// <summary>How many of them it could soon meet.</summary>
    PreyNear,

    /// <summary>The same of those whom it would outgrow by one size.</summary>
    EqualClose,
    EqualNear,

    /// <summary>1 when a bigger one touches it, or nearly.</summary>
    DangerClose,

    /// <summary>1 when it could soon meet one.</summary>
    DangerNear,

    /// <summary>1 when the water will soon be there.</summary>
    Low,

    /// <summary>1 while it rises, or is about to.</summary>
    Water,

    /// <summary>1 when this spell has never reached it.</summary>
    New,

    /// <summary>How far its owner is on the way to winning, from 0 to 1.</summary>
    Finish,
}
