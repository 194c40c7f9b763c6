using KModules.GameConfiguration;

namespace Tumbloo.Tests;

/// <summary>What one file of tables must keep to. Each breach becomes a sentence that says where it is and what to do.</summary>
abstract class ConfigurationRules(ConfigData data, List<string> problems, string tables)
{
    protected ConfigData Data { get; } = data;

    public abstract void CheckAll();

    /// <param name="place">Section and row, such as "glubs Origin".</param>
    protected void Check(bool holds, string place, string advice)
    {
        if (!holds) problems.Add($"{place}: {advice} ({tables})");
    }

    protected void CheckRange(float value, float least, float most, string place, string name) =>
        Check(value >= least && value <= most, place, $"{name} is {value}, let it be from {least} to {most}");
}
