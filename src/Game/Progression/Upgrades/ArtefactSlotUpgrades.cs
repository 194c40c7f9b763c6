namespace Tumbloo;

/// <summary>Room for one more artefact that is used in battle.</summary>
public sealed class UnlockActiveArtefactSlotUpgrade : Upgrade
{
    public override void UpgradeMe(PlayerConfiguration playerData) => playerData.AddUnlockedArtefactSlots(1, 0);
}

/// <summary>Room for one more artefact that always works.</summary>
public sealed class UnlockPassiveArtefactSlotUpgrade : Upgrade
{
    public override void UpgradeMe(PlayerConfiguration playerData) => playerData.AddUnlockedArtefactSlots(0, 1);
}
