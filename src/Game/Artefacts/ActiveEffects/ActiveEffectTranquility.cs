using System.Numerics;

namespace Tumbloo;

/// <summary>For a while nobody but its owner can cast anything.</summary>
public sealed class ActiveEffectTranquility(MatchInfo.GameplayArtefactData artefactData,
    int ownerPlayerIndex) : ActiveArtefactEffect(artefactData, ownerPlayerIndex)
{
    public override ControlMode controlMode => ControlMode.TapToActivate;

    protected override bool CastInternal(List<Glub> targets, Vector2 castCenter)
    {
        foreach (var player in GameManager.Instance?.GetPlayerManagerList ?? [])
        {
            if (!IsOwner(player.index)) player.DisableSpellCasting(artefactData.customParam1);
        }

        return true;
    }
}
