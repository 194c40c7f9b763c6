namespace Tumbloo.AI.Settings;

/// <summary>What opponents of one behaviour find worth casting. Designers write these.</summary>
public sealed class AIBehaviourSettings
{
    /// <summary>A spell that isn't here is never cast.</summary>
    public Dictionary<SpellID, EvaluatorSettings> spells = [];

    /// <summary>By the id of the artefact.</summary>
    public Dictionary<string, EvaluatorSettings> artefacts = [];
}
