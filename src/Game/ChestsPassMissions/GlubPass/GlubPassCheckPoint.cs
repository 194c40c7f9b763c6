namespace Tumbloo;

/// <summary>A checkpoint on the road: a medal, and a pole that carries its reward.</summary>
public sealed class GlubPassCheckPoint : Component
{
    const float MedalSize = 78;
    const float PoleHeight = 232;

    static readonly Plate s_medal = Plate.Flat(Color.Parse("#ece4d4")) with { BorderWidth = 6, Shadow = 0.3f };
    static readonly Plate s_filledMedal = s_medal with { Top = Color.Parse("#ffd768"), Bottom = Palette.Gold };

    static readonly Plate s_pile = Looks.Card with { Corner = 40, Top = Color.Parse("#f3e6cb") };

    GlubPassScroll? m_scroll;
    Reward m_promised = new();
    int m_ind;
    int m_pointsRequired;

    /// <summary>Gold when the checkpoint is reached.</summary>
    public required Control Medal { get; init; }

    /// <summary>None on the repeated checkpoint.</summary>
    public Label? IdText { get; init; }

    /// <summary>Counts the copies of a repeated reward.</summary>
    public AttentionMark? AttentionMark { get; init; }

    /// <summary>Lies in front of the road and whoever walks there. None where nothing is given.</summary>
    public GlubPassReward? FreeRewardObject { get; init; }

    public bool IsRepeated => IdText == null;

    public bool CanCollectRewards => m_scroll is { CanCollectRewards: true };

    /// <param name="place">From the left end of the strip.</param>
    /// <param name="cards">Where its reward is put.</param>
    public static Control Build(float place, bool hasReward, bool isRepeated, Control cards)
    {
        var number = isRepeated ? null : new Label { Look = Looks.OnCard with { Size = 32 } };
        var sign = new Image { Picture = Picture.At("Art/Pass/Again.svg"), Size = new(46), Tint = Palette.Brown };
        var medal = new Control { Size = new(MedalSize), Plate = s_medal, Solid = false, Children = { (Control?)number ?? sign } };
        var point = new Control { Name = "CheckPoint", Anchors = Places.LowerLeft, Offset = new(place, GlubPassScroll.RoadHeight), Children = { medal } };
        var (reward, mark) = hasReward ? Reward(place, isRepeated, cards) : default;
        if (hasReward)
        {
            var wood = new Plate { Top = Color.Parse("#a8683a"), Bottom = Color.Parse("#c98d4e"), Corner = 6 };
            point.Children.Add(new Control { Size = new(20, PoleHeight + 20), Pivot = Places.Bottom, Plate = wood, Solid = false, Depth = 1 });
        }

        point.Components.Add(new GlubPassCheckPoint { Medal = medal, IdText = number, FreeRewardObject = reward, AttentionMark = mark });
        return point;
    }

    public void Init(int index, GlubPassCheckpointConfig checkpoint, bool earned, GlubPassScroll scroll, int pointsRequired, int notificationNumber)
    {
        (m_scroll, m_promised, m_ind, m_pointsRequired) = (scroll, checkpoint.freeReward, index, pointsRequired);
        Medal.Plate = earned ? s_filledMedal : s_medal;
        IdText?.Text = (index + 1).ToString();
        AttentionMark?.SetActive(notificationNumber > 0);
        AttentionMark?.SetContent(notificationNumber);
        var collected = IsRepeated ? !earned && GlubPassManager.RepeatedRewardCollected() > 0 : GlubPassManager.IsRewardCollected(index, isFree: true);
        FreeRewardObject?.Init(this, checkpoint.freeReward, earned, collected);
    }

    /// <summary>Hands the reward over. False while the player is still looking at another one.</summary>
    public bool OnCollected(Reward reward)
    {
        if (!CanCollectRewards) return false;
        m_scroll!.OnActiveRewardPressed(reward, () => OnGranted(reward));
        return true;
    }

    void OnGranted(Reward reward)
    {
        // A season that ended while the reward was on its way has kept it, and this place belongs to the next one.
        if (!GlubPassManager.ForgetUncollectedReward(m_promised)) MarkCollected();
        m_scroll!.ShowFx();
        LogRewardCollected(reward);
        EventManager.Instance.Raise(new GlubPassRewardsCollected());
    }

    void MarkCollected()
    {
        if (!IsRepeated)
        {
            GlubPassManager.OnRewardCollected(m_ind, isFree: true);
            return;
        }

        GlubPassManager.OnRepeatedRewardCollected();
        m_scroll!.UpdateRepeated();
    }

    void LogRewardCollected(Reward reward)
    {
        var bundle = reward.GetAnalyticsBundle();
        if (!bundle.IsEmpty) AnalyticsController.Instance.GlubPassTierCollected(m_ind, m_pointsRequired, bundle.rewardName, bundle.amount, isPremium: false);
    }

    static (GlubPassReward, AttentionMark?) Reward(float place, bool isRepeated, Control cards)
    {
        var card = GlubPassReward.Build();
        (card.Anchors, card.Offset) = (Places.LowerLeft, new(place, GlubPassScroll.RoadHeight + PoleHeight));
        cards.Children.Add(card);
        if (!isRepeated) return (card.Get<GlubPassReward>(), null);

        // The card of the repeated reward lies on a pile of others like it.
        foreach (var turn in new[] { -5f, 4f })
        {
            card.Children.Add(new Control { Anchors = Anchors.Fill, LocalRotation = turn, Plate = s_pile, Solid = false, Depth = 1 });
        }

        var mark = WidgetTemplates.AttentionMark();
        card.Children.Add(mark);
        return (card.Get<GlubPassReward>(), mark.Get<AttentionMark>());
    }
}
