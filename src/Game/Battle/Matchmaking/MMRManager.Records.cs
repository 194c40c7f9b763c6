namespace Tumbloo;

public static partial class MMRManager
{
    /// <summary>How strong somebody is.</summary>
    public sealed class EloInfo
    {
        public float skill;

        /// <summary>Among the last matches; who wins more meets stronger opponents.</summary>
        public int victories;
        public float upgrades;

        public float elo => skill + upgrades;
        public float opponentLowRange => elo + BattleConfig.MatchMaking.mmrRangeWinrateLowerSlope * victories - BattleConfig.MatchMaking.mmrRangeLowerIntercept;
        public float opponentHighRange =>
            elo + BattleConfig.MatchMaking.mmrRangeWinrateHigherSlope * victories + BattleConfig.MatchMaking.mmrRangeHigherIntercept;
    }

    /// <summary>Who a participant is for the rating.</summary>
    public sealed class MMRInfo
    {
        public int glubLevel;
        public GlubRaceID glubRaceId;
        public EloInfo eloInfo = new();

        /// <summary>Added to 1, the usual speed at which health grows.</summary>
        public float reproductionRateMultiplier;
        public bool isNightmare;

        /// <summary>What the player's result is measured against.</summary>
        public float preNightmareMmr;
        public int passiveArtefactsNumber;
    }

    /// <summary>The part of the player's range that a race can reach; out of reach, how far it is away as a negative number.</summary>
    public readonly record struct PreAdjustedGlubInfo(bool adjustable, float intersection, float lowBound, float highBound);

    public readonly record struct AdjustedGlubInfo(int level, EloInfo eloInfo, float reproductionRateMultiplier, int passiveArtefactsNum);
}
