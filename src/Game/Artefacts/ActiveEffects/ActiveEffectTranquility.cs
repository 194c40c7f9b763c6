/*
 * Forbids the other players to cast for a while and shows it by nightcaps on their creatures. The
 * cast disables the rivals at once; the LetSleep routine has no clock of its own but watches their
 * spellsCastingEnabled, hands out caps while any is disabled, and takes them off when the last can
 * cast again.
 */
using System.Numerics;

namespace Tumbloo;

/// <summary>For a while nobody but its owner can cast anything.</summary>
public sealed class ActiveEffectTranquility(MatchInfo.GameplayArtefactData artefactData,
    int ownerPlayerIndex) : ActiveArtefactEffect(artefactData, ownerPlayerIndex)
{
    // In metres a second, and from where on nobody waits for them.
    const float RingSpeed = 14;
    const float FarAway = 12;
    const float SecondsBetweenLooks = 0.1f;

    public override ControlMode controlMode => ControlMode.TapToActivate;

    protected override bool CastInternal(List<Glub> targets, Vector2 castCenter)
    {
        if (GameManager.Instance is not { } match) return false;
        var rivals = match.GetPlayerManagerList.Where(player => !IsOwner(player.index)).ToList();
        foreach (var rival in rivals) rival.DisableSpellCasting(artefactData.customParam1);
        // Without a creature of the caster there are no rings, and the caps come at once.
        var caster = match.GetPlayerManager(ownerPlayerIndex)?.FirstGlub?.Object.Position;
        if (caster is { } center) ArtefactEffects.Play(ArtefactEffects.Calm(), center, 2);
        GlubSounds.Play("Magic", CamController.instance?.Object.Position ?? castCenter, 0.6f);
        StartRoutine(LetSleep(rivals, caster));
        return true;
    }

    /// <summary>Whoever can't cast wears a nightcap, also if it is born meanwhile.</summary>
    IEnumerator<Wait> LetSleep(List<PlayerManager> rivals, Vector2? center)
    {
        // The reach grows by 1.4 a look. A creature 5 away gets its cap at the fifth, when the
        // reach is 5.6; beyond 12 distance no longer matters.
        for (var reach = 0f; rivals.Exists(rival => !rival.spellsCastingEnabled); reach += RingSpeed * SecondsBetweenLooks)
        {
            foreach (var glub in rivals.Where(rival => !rival.spellsCastingEnabled).SelectMany(rival => rival.GetAliveGlubs))
            {
                // The first get theirs as the rings reach them.
                if (reach < FarAway && center is { } there && Vector2.Distance(glub.Object.Position, there) > reach) continue;
                // Looks come ten times a second, so whoever has a hat keeps it and no second one
                // is made.
                glub.Object.Get<GlubFace>().Hat ??= ArtefactEffects.Nightcap();
            }

            yield return Played(SecondsBetweenLooks);
        }

        foreach (var face in rivals.SelectMany(rival => rival.GetAliveGlubs).Select(glub => glub.Object.Get<GlubFace>()))
        {
            if (face.Hat is not { } cap) continue;
            // Frees the place before the clip plays, so that a new cast can put on a fresh cap.
            face.Hat = null;
            cap.Get<ClipPlayer>().Play("Off");
        }

        GlubSounds.Play("Pop", CamController.instance?.Object.Position ?? default);
    }
}
