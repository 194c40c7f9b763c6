namespace Tumbloo;

/// <summary>What the pass gives to players who can't use a reward.</summary>
public sealed class GlubPassFallbackSettings
{
    readonly List<GlubPassFallbackOption> m_fallbackSettings =
    [
        .. from row in Temp.Settings.data.glubPassFallback
           select new GlubPassFallbackOption(Temp.Settings.FindReward(row.rewardFrom), Temp.Settings.FindReward(row.rewardTo)),
    ];

    /// <summary>A new reward in which each part that is useless to the player has made room for another.</summary>
    public Reward GetSubstituteReward(Reward reward)
    {
        var result = new Reward();
        foreach (var part in reward.SplitSorted())
        {
            var isUseful = part.CanGiveFullReward() == Reward.RewardAvailabilityStatus.CAN_GIVE;
            result.MergeWith(isUseful ? part : GetSubstitute(part));
        }

        return result;
    }

    /// <summary>The part itself if there is nothing else for it.</summary>
    public Reward GetSubstitute(Reward part)
    {
        foreach (var (original, fallback) in m_fallbackSettings)
        {
            if (original.IsSameType(part) is not { sameType: true, ratio: var ratio }) continue;
            var substitute = fallback.Clone();
            substitute.Multiply(ratio);
            return substitute.IsSameType(part).sameType ? part : substitute;
        }

        return part;
    }

    /// <summary>So much of one kind is worth so much of another.</summary>
    public sealed record GlubPassFallbackOption(Reward original, Reward fallback)
    {
        public string GetName() => $"{original.GetString()} -> {fallback.GetString()}";
    }
}
