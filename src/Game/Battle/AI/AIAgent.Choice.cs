/*
 * Lists the casts open to an opponent, scores them and picks one. The thinking loops call a Fill
 * method, then EvaluateDecisions, then a Choose method, and that order matters: filling also
 * refreshes the shared blobs that the sensors read while scoring. FillEvaluators must have run
 * before, since its dictionaries decide which spells and artefacts are considered at all. Spells
 * are drawn by weight, while artefacts take the best score.
 */
using Tumbloo.Tutorial;

namespace Tumbloo.AI;

// What an opponent could do next, how good each choice is, and which one it takes.
public sealed partial class AIAgent
{
    /// <summary>
    /// A decision must score more than this to stay in the list, so whatever remains has a positive
    /// weight in the draw.
    /// </summary>
    const float NoScore = 1e-6f;

    /// <summary>
    /// Ordered, because the order of the keys becomes the order of the decisions, and that settles
    /// which of two equal scores is taken.
    /// </summary>
    readonly OrderedDictionary<SpellID, DecisionEvaluator> m_decisionEvaluatorsBySpell = [];
    readonly OrderedDictionary<string, DecisionEvaluator> m_decisionEvaluatorsByArtefact = [];

    /// <summary>A spell without one is never cast.</summary>
    public List<SpellCastDecisionEvaluator> m_spellCastDecisionEvaluators { get; } = [];
    public List<ArtefactCastDecisionEvaluator> m_artefactCastDecisionEvaluators { get; } = [];

    /// <summary>Luck decides, but good ideas come up more often.</summary>
    public Decision? ChooseRandomWeightedDecision(List<Decision> decisions)
    {
        // Each decision owns a stretch of the total as long as its score. With scores 1 and 3 the
        // total is 4: a draw of 0.5 takes the first, 2.5 the second. An empty list skips both
        // loops and gives null.
        var total = 0f;
        foreach (var decision in decisions) total += decision.score;
        var drawn = Game.Random.Range(0, total);
        var sum = 0f;
        foreach (var decision in decisions)
        {
            sum += decision.score;
            if (drawn <= sum) return decision;
        }

        return null;
    }

    /// <summary>Of equals the first.</summary>
    public static Decision? ChooseBestScoreDecision(List<Decision> decisions) => decisions.MaxBy(decision => decision.score);

    /// <summary>Gives every decision its score, and drops those that are no good.</summary>
    public void EvaluateDecisions(List<Decision> decisions)
    {
        // Done before scoring, so no sensor runs for a target in the fog. Decisions that aren't
        // aimed stay, wherever their blob is.
        if (GameManager.Instance is { PlayersFog: var fog }) decisions.RemoveAll(decision => decision.IsAimed && fog.Hide(decision.GetCastingPoint()));
        // During the tutorial nobody casts Grow against the player: beginners learn against small creatures.
        var growsNobody = GameManager.Instance is { IsTutorial: true } && Game.Scenes.FindFirst<BaseTutorialBattleProcessor>() is { IsActive: true };
        foreach (var decision in decisions)
        {
            // Skipping leaves the score at the 0 it was created with, so the last step of this
            // method removes it.
            if (growsNobody && decision is SpellCastDecision { spellId: SpellID.Grow }) continue;
            // Scores add up, so a list may be evaluated only once; the Fill methods make new
            // decisions each time. A negative result counts as 0.
            decision.AddScore(Math.Max(0, CalculateDecisionScore(decision)));
        }

        // The negated comparison also catches NaN, which Math.Max lets through and which would
        // spoil the total of the weighted draw.
        decisions.RemoveAll(static decision => !(decision.score > NoScore));
    }

    /// <summary>
    /// The lookups throw for a missing key. That can't happen to decisions from the Fill methods,
    /// which walk the keys of these same dictionaries.
    /// </summary>
    float CalculateDecisionScore(Decision decision) => decision switch
    {
        SpellCastDecision spell => m_decisionEvaluatorsBySpell[spell.spellId].Evaluate(this, spell),
        ArtefactCastDecision artefact => m_decisionEvaluatorsByArtefact[artefact.artefactId].Evaluate(this, artefact),
        _ => throw new ArgumentException("Unknown decision type."),
    };

    /// <summary>
    /// Reuses the caller's list. Two known spells and three blobs give 2 × 3 × 2 = 12 decisions,
    /// one for each end of each blob.
    /// </summary>
    void FillPossibleSpellCastDecisions(List<Decision> decisions)
    {
        var (player, blobs) = (playerManager!, BlobCalculator.Compute(playerManager!));
        decisions.Clear();
        foreach (var spell in m_decisionEvaluatorsBySpell.Keys)
        {
            if (!player.HasSpell(spell)) continue;
            foreach (var blob in blobs)
            {
                decisions.Add(new SpellCastDecision(player, blob, spell, CastingSide.Left));
                decisions.Add(new SpellCastDecision(player, blob, spell, CastingSide.Right));
            }
        }
    }

    void FillPossibleArtefactCastDecisions(List<Decision> decisions)
    {
        var (player, blobs) = (playerManager!, BlobCalculator.Compute(playerManager!));
        decisions.Clear();
        // Starts from the evaluators, so an active artefact without one is never considered.
        foreach (var artefact in m_decisionEvaluatorsByArtefact.Keys)
        {
            if (!player.HasActiveArtefact(artefact)) continue;
            foreach (var blob in blobs)
            {
                decisions.Add(new ArtefactCastDecision(player, blob, artefact, CastingSide.Left));
                decisions.Add(new ArtefactCastDecision(player, blob, artefact, CastingSide.Right));
            }
        }
    }

    /// <summary>
    /// Runs once from Started; evaluators added to the public lists after that have no effect.
    /// </summary>
    void FillEvaluators()
    {
        foreach (var (spell, evaluator) in m_spellCastDecisionEvaluators)
        {
            if (m_decisionEvaluatorsBySpell.ContainsKey(spell)) Game.Log.Error($"There are several AI decision evaluators for spell '{spell}'!");
            // After the error the later evaluator replaces the earlier one but keeps its place in
            // the order.
            m_decisionEvaluatorsBySpell[spell] = evaluator;
        }

        foreach (var (artefactId, evaluator) in m_artefactCastDecisionEvaluators)
        {
            if (m_decisionEvaluatorsByArtefact.ContainsKey(artefactId))
                Game.Log.Error($"There are several AI decision evaluators for artefact '{artefactId}'!");
            m_decisionEvaluatorsByArtefact[artefactId] = evaluator;
        }
    }

    public readonly record struct SpellCastDecisionEvaluator(SpellID spell, DecisionEvaluator decisionEvaluator);

    public readonly record struct ArtefactCastDecisionEvaluator(string artefactId, DecisionEvaluator decisionEvaluator);
}
