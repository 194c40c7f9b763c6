/*
 * Assembles the scene object of an opponent's mind from three settings files, one for each
 * behaviour. Every spell or artefact named in any of them gets one evaluator, which is registered
 * with the agent and placed under the same root.
 */
using Tumbloo.AI.Settings;

namespace Tumbloo.AI;

/// <summary>Builds the mind of every opponent from the files of the three behaviours.</summary>
public static class DefaultAIAgent
{
    public const string Path = "AI/DefaultAIAgent";

    public static SceneObject Build()
    {
        var (aggressive, passive, mixed) = (Read(AIBehaviour.Aggressive), Read(AIBehaviour.Passive), Read(AIBehaviour.Mixed));
        var agent = new AIAgent();
        var root = new SceneObject("AI") { Components = { agent } };
        // Must be complete before the agent starts, because it copies these lists into its
        // dictionaries only then.
        foreach (var spell in Keys(settings => settings.spells))
            agent.m_spellCastDecisionEvaluators.Add(new(spell, Evaluator(spell, settings => settings.spells)));
        foreach (var id in Keys(settings => settings.artefacts))
            agent.m_artefactCastDecisionEvaluators.Add(new(id, Evaluator(id, settings => settings.artefacts)));
        return root;

        // Union drops repeats, so a key found in all three files is still registered once.
        IEnumerable<T> Keys<T>(Func<AIBehaviourSettings, Dictionary<T, EvaluatorSettings>> part) where T : notnull =>
            part(aggressive).Keys.Union(part(passive).Keys).Union(part(mixed).Keys);

        DecisionEvaluator Evaluator<T>(T key, Func<AIBehaviourSettings, Dictionary<T, EvaluatorSettings>> part) where T : notnull
        {
            // A behaviour whose file lacks the key passes a default value instead of failing.
            var builder = new EvaluatorBuilder(part(aggressive).GetValueOrDefault(key), part(passive).GetValueOrDefault(key),
                part(mixed).GetValueOrDefault(key));
            root.Children.Add(builder.Build(key.ToString()!));
            return builder.Evaluator;
        }
    }

    /// <summary>
    /// The name of the enum value is the file name, as in "Settings/AI/Passive", so renaming one
    /// means renaming its file.
    /// </summary>
    static AIBehaviourSettings Read(AIBehaviour behaviour) => SettingsFile.Read<AIBehaviourSettings>("Settings/AI/" + behaviour);
}
