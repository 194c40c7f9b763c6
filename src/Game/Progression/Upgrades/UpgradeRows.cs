namespace Tumbloo;

/// <summary>A row about one upgrade of a race.</summary>
public sealed class UpgradeInfoItem : Component
{
    public required SpellIcon Icon { get; init; }
    public required Label Title { get; init; }
    public required Label Description { get; init; }

    /// <summary>Marks what makes something better that the race already has.</summary>
    public required Control Arrow { get; init; }

    public void Setup(UpgradeID upgradeId)
    {
        if (UpgradesDatabase.GetColor(upgradeId) is { } color) Icon.SetBackColor(color);
        Icon.Sign = UpgradesDatabase.GetIcon(upgradeId);
        Title.Text = UpgradesDatabase.GetTitle(upgradeId) ?? "";
        Description.Text = UpgradesDatabase.GetDescription(upgradeId) ?? "";
        Arrow.Active = !Upgrade.IsUnlockUpgrade(upgradeId);
    }
}
