namespace Tumbloo;

/// <summary>A heading between the rows of upgrades.</summary>
public sealed class UpgradeGroupTitle : Component
{
    public required Label Title { get; init; }

    public void SetTitle(string title) => Title.Text = title;
}
