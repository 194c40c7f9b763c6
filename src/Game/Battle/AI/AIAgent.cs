/*
 * Runs the opponent's thinking as two routines, one for spells and one for artefacts, which wake
 * every tenth of a second. Each lists its choices, has them scored and passes the chosen one to
 * TryToApplyDecision. Both share m_applyingDecision, so while one cast is under way neither starts
 * another. playerIndex has to be set before Started, which looks up the player with it.
 */
namespace Tumbloo.AI;

/// <summary>The mind of a participant who isn't human: thinks about spells and artefacts, and casts one thing at a time.</summary>
public sealed partial class AIAgent : Component
{
    const float ThinkingInterval = 0.1f;

    Routine? m_applyingDecision;

    public int playerIndex { get; set; }

    public AIBehaviour behaviour { get; set; }

    public PlayerManager? playerManager { get; private set; }

    float currentGlubPoints => playerManager?.manaPoints ?? 0;
    bool hasFullGlubPoints => playerManager is { hasFullManaPoints: true };
    bool isApplyingDecision => m_applyingDecision is { IsDone: false };
    static bool GameHasEnded => GameManager.Instance is { GameHasEnded: true };

    protected override void Started()
    {
        playerManager = GameManager.Instance?.GetPlayerManager(playerIndex);
        // Before the routines, which find no choices while the dictionaries are empty.
        FillEvaluators();
        Run(ThinkAboutArtefactCasting());
        Run(ThinkAboutSpellCasting());
    }

    /// <summary>
    /// The null check here is what allows the loops to use playerManager without asking again.
    /// </summary>
    bool CanMakeDecisions() =>
        GameManager.Instance is { GameIsPreparing: false, GameHasEnded: false, IsPaused: false, IsSandbox: false } && playerManager != null;

    /// <summary>Only mana that rose by a whole point, or can't rise, is worth a thought.</summary>
    IEnumerator<Wait> ThinkAboutSpellCasting()
    {
        var lastGlubPoints = 0f;
        var decisions = new List<Decision>(10);
        yield return Wait.Seconds(ThinkingInterval);
        // The end of the game stops the routine for good, while a pause only skips turns.
        while (!GameHasEnded)
        {
            // With 3.2 points at the last thought, 3.9 isn't enough but 4.0 is. Full mana can't
            // rise any more, so it gets a thought at every interval.
            if (CanMakeDecisions() && !isApplyingDecision && (MathF.Floor(currentGlubPoints) > MathF.Floor(lastGlubPoints) || hasFullGlubPoints))
            {
                // Noted even if nothing is cast, so a rejected set of choices isn't weighed again
                // until the next whole point.
                lastGlubPoints = currentGlubPoints;
                FillPossibleSpellCastDecisions(decisions);
                EvaluateDecisions(decisions);
                TryToApplyDecision(ChooseRandomWeightedDecision(decisions));
            }

            yield return Wait.Seconds(ThinkingInterval);
        }
    }

    IEnumerator<Wait> ThinkAboutArtefactCasting()
    {
        var decisions = new List<Decision>(10);
        yield return Wait.Seconds(ThinkingInterval);
        while (!GameHasEnded)
        {
            if (CanMakeDecisions() && !isApplyingDecision && playerManager!.CanCastAnyArtefact)
            {
                FillPossibleArtefactCastDecisions(decisions);
                EvaluateDecisions(decisions);
                TryToApplyDecision(ChooseBestScoreDecision(decisions));
            }

            yield return Wait.Seconds(ThinkingInterval);
        }
    }

    void TryToApplyDecision(Decision? decision)
    {
        if (decision != null && !isApplyingDecision) m_applyingDecision = Run(decision.Apply());
    }
}
