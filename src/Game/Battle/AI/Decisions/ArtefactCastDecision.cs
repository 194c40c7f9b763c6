/*
 * Carries out the use of one active artefact at one end of a blob. Apply runs as a routine: it
 * fixes the target point, shows a hidden pointer and waits if the artefact is aimed, then casts
 * and hides the pointer.
 */
namespace Tumbloo.AI;

/// <summary>To use an active artefact.</summary>
public sealed class ArtefactCastDecision(PlayerManager playerManager, Blob blob, string artefactId,
    CastingSide castingSide) : Decision(playerManager, blob, castingSide)
{
    const float Tap = 0.01f;

    public string artefactId { get; } = artefactId;

    /// <summary>
    /// EvaluateDecisions reads this too: only aimed decisions are dropped for fog.
    /// </summary>
    public override bool IsAimed => playerManager.GetActiveArtefact(artefactId) is { controlMode: ActiveArtefactEffect.ControlMode.TargetToActivate };

    public override IEnumerator<Wait> Apply()
    {
        // Taken before the wait, so the cast goes to where the creature stood when aiming began,
        // even if it has moved since.
        var point = GetCastingPoint();
        // Without the active artefact the routine ends here, and nothing is cast.
        if (playerManager.GetActiveArtefact(artefactId) is not { } artefact) yield break;
        LogAiMessage($"Starting to use artefact '{artefactId}'...");
        FingerCircle? pointer = null;
        if (IsAimed)
        {
            pointer = artefact.GetFingerPointer();
            if (pointer != null)
            {
                pointer.SetVisualsVisible(false);
                pointer.Show();
                // Falls back to the raw point when the artefact offers no valid position.
                pointer.Object.Position = artefact.ValidateTargetPosition(point) ?? point;
            }

            yield return Aim();
            LogAiMessage($"Using artefact '{artefactId}' on {playerManager.ActiveSpellGlubs.Count} glubs...");
        }
        else
        {
            yield return Wait.Seconds(Tap);
        }

        // Like a person's finger it says where it pointed; the artefact moves that to where it can be.
        var succeeded = playerManager.CastArtefactSpell(artefactId, point);
        LogAiMessage(succeeded ? $"Successfully used artefact '{artefactId}'." : $"Failed to use artefact '{artefactId}'.");
        pointer?.Hide();
    }

    public override string ToString() => $"Casting artefact '{artefactId}' in {castingSide} with score {score}";
}
