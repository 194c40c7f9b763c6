namespace Tumbloo;

/// <summary>A row about one upgrade of a race.</summary>
public sealed class UpgradeInfoItem : Component
{
    public required Control Ball { get; init; }
    public required Image Icon { get; init; }
    public required Label Title { get; init; }
    public required Label Description { get; init; }

    /// <summary>Marks what makes something better that the race already has.</summary>
    public required Control Arrow { get; init; }

    public void Setup(UpgradeID upgradeId)
    {
        if (UpgradesDatabase.GetColor(upgradeId) is { } color) Ball.Plate = Looks.Ball(color).Plate;
        Icon.Picture = UpgradesDatabase.GetIcon(upgradeId);
        Title.Text = UpgradesDatabase.GetName(upgradeId) ?? "";
        Description.Text = UpgradesDatabase.GetDescription(upgradeId) ?? "";
        Arrow.Active = !Upgrade.IsUnlockUpgrade(upgradeId);
    }
}

/// <summary>A heading between the rows of upgrades.</summary>
public sealed class UpgradeGroupTitle : Component
{
    public required Label Title { get; init; }

    public void SetTitle(string title) => Title.Text = title;
}
