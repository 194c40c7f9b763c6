using System.Numerics;

namespace Tumbloo;

/// <summary>For a while nobody but its owner can cast anything.</summary>
public sealed class ActiveEffectTranquility(MatchInfo.GameplayArtefactData artefactData,
    int ownerPlayerIndex) : ActiveArtefactEffect(artefactData, ownerPlayerIndex)
{
    public override ControlMode controlMode => ControlMode.TapToActivate;

    protected override bool CastInternal(List<Glub> targets, Vector2 castCenter)
    {
        if (GameManager.Instance is not { } match) return false;
        var caps = new List<SceneObject>();
        foreach (var player in match.GetPlayerManagerList)
        {
            if (IsOwner(player.index))
            {
                if (player.FirstGlub is { } caster) ArtefactEffects.Play(ArtefactEffects.Calm(), caster.Object.Position, 2);
                continue;
            }

            player.DisableSpellCasting(artefactData.customParam1);
            foreach (var glub in player.GetAliveGlubs) caps.Add(Runtime.Current.Scenes.Add(ArtefactEffects.Nightcap(), glub.Object));
        }

        GlubSounds.Play("Magic", CamController.instance?.Object.Position ?? castCenter, 0.6f);
        StartRoutine(TakeOff(caps));
        return true;
    }

    IEnumerator<Wait> TakeOff(List<SceneObject> caps)
    {
        yield return Played(artefactData.customParam1);
        foreach (var cap in caps) cap.Destroy();
    }
}
