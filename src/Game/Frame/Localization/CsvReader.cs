using System.Text;

namespace KModules.Localization;

/// <summary>Reads values in double quotes; whatever stands between them is skipped.</summary>
public sealed class CsvReader(string text)
{
    const char Quote = '"';

    readonly string m_text = text ?? throw new ArgumentNullException(nameof(text));
    readonly StringBuilder m_builder = new();
    int m_index;

    public bool hasReachedEnd => m_index >= m_text.Length;

    /// <summary>Goes into the next value; false when there is none.</summary>
    public bool CanRead()
    {
        var quote = hasReachedEnd ? -1 : m_text.IndexOf(Quote, m_index);
        m_index = quote < 0 ? m_text.Length : quote + 1;
        return quote >= 0;
    }

    /// <summary>The value whose opening quote was just passed. One that is never closed ends with the text.</summary>
    public string ReadValue()
    {
        m_builder.Clear();
        while (!hasReachedEnd)
        {
            var sign = m_text[m_index++];
            if (sign == Quote)
            {
                var doubled = !hasReachedEnd && m_text[m_index] == Quote;
                if (!hasReachedEnd) m_index++;
                if (!doubled) break;
            }

            m_builder.Append(sign);
        }

        return m_builder.ToString();
    }

    public string? Read() => CanRead() ? ReadValue() : null;

    public string[] ReadAll()
    {
        var values = new List<string>();
        while (CanRead()) values.Add(ReadValue());
        return [.. values];
    }
}
