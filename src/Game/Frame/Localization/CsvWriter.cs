/*
 * Collects quoted values in one builder, with the separator between them, until Clear empties it
 * for reuse.
 */
using System.Text;

namespace KModules.Localization;

/// <summary>Writes values in double quotes, as <see cref="CsvReader"/> reads them.</summary>
public sealed class CsvWriter(string separator = ",")
{
    readonly StringBuilder m_builder = new();
    readonly string m_separator = separator;

    public void Write(string value)
    {
        ArgumentNullException.ThrowIfNull(value);
        // Even an empty value leaves two quotes behind, so a filled builder means that a value
        // came before.
        if (m_builder.Length > 0) m_builder.Append(m_separator);
        // Inner quotes are doubled: a"b becomes "a""b".
        m_builder.Append('"').Append(value.Replace("\"", "\"\"")).Append('"');
    }

    public void WriteMultiple(string[] values)
    {
        ArgumentNullException.ThrowIfNull(values);
        foreach (var value in values) Write(value);
    }

    public void Clear() => m_builder.Clear();

    public override string ToString() => m_builder.ToString();
}
