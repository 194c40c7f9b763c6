namespace Tumbloo;

/// <summary>Announces a race that the player may play with from now on.</summary>
public sealed class UnlockGlubPopup : SimplePopup
{
    public required Control GlubIconContainer { get; init; }
    public required Label GlubName { get; init; }
    public required Label GlubDescription { get; init; }
    public required GlubCardVisual VisualSettings { get; init; }

    public void Init(GlubRaceID race)
    {
        var glubs = MetagameInfo.Instance.GlubsData;
        GlubName.Text = glubs.GetTitle(race);
        GlubDescription.Text = glubs.GetDescription(race);
        VisualSettings.Init(race);
        GlubFactory.CreateUIGlub(race, GlubIconContainer)?.PlayUnlock();
    }

    protected override void CloseRequested()
    {
        EventManager.Instance.Raise(new GlubUnlockPopupClosed());
        Close();
    }
}
