namespace Engine;

/// <summary>
/// What the player's machine remembers: whole numbers, numbers and texts under keys. Changes hold in memory at once
/// and reach the disk together at the end of the frame. For the game's thread only.
/// </summary>
public sealed class Preferences : IDisposable
{
    readonly Log m_log;
    readonly PreferencesFile? m_file;
    readonly Dictionary<string, PreferenceValue> m_values;

    // Texts that have yet to be made.
    readonly Dictionary<string, Func<string>> m_unwritten = [];
    bool m_changed;

    /// <param name="folder">Where the store lies; none keeps it in memory.</param>
    public Preferences(string? folder, Log log)
    {
        m_log = log;
        if (folder != null) m_file = new(folder, log);
        m_values = m_file?.Read() ?? [];
    }

    /// <summary>
    /// There was a store, but nothing of it could be read. It is empty now, yet this is no first start:
    /// ask here before treating a missing key as one.
    /// </summary>
    public bool Unreadable => m_file is { Unreadable: true };

    /// <summary>Where an unreadable file was put, for whoever wants to rescue it.</summary>
    public string? KeptAside => m_file?.KeptAside;

    /// <summary>Another running game holds the store; this one only reads it.</summary>
    public bool InUseElsewhere => m_file is { InUseElsewhere: true };

    /// <summary>The disk is full, the folder belongs to somebody else, or the like: what changes now ends with the game.</summary>
    public bool CannotSave => m_file is { CannotSave: true };

    public bool Has(string key) => Find(key) != null;

    /// <summary>The whole number under a key; <paramref name="fallback"/> when there is none or it is something else.</summary>
    public int ReadInt(string key, int fallback = 0) => Find(key) is { Kind: PreferenceKind.Int } value ? value.Bits : fallback;

    public float ReadFloat(string key, float fallback = 0) =>
        Find(key) is { Kind: PreferenceKind.Float } value ? BitConverter.Int32BitsToSingle(value.Bits) : fallback;

    public string ReadText(string key, string fallback = "") => Find(key) is { Kind: PreferenceKind.Text } value ? value.Text : fallback;

    public void WriteInt(string key, int value) => Write(key, new(PreferenceKind.Int, value, ""));

    public void WriteFloat(string key, float value) => Write(key, new(PreferenceKind.Float, BitConverter.SingleToInt32Bits(value), ""));

    public void WriteText(string key, string value) => Write(key, new(PreferenceKind.Text, 0, value));

    /// <summary>For what changes many times in a frame: the text is made once, when it is read or goes to the disk.</summary>
    public void WriteText(string key, Func<string> text) => m_unwritten[key] = text;

    public void Delete(string key)
    {
        m_unwritten.Remove(key);
        m_changed |= m_values.Remove(key);
    }

    public void DeleteAll()
    {
        m_unwritten.Clear();
        m_changed |= m_values.Count > 0;
        m_values.Clear();
    }

    /// <summary>Hands what changed to the disk without waiting for it. The runtime calls this once a frame.</summary>
    public void FlushIfChanged()
    {
        foreach (var key in m_unwritten.Keys) Find(key);
        if (!m_changed) return;
        m_changed = false;
        m_file?.WriteSoon([.. m_values]);
    }

    /// <summary>Returns when everything is on disk. For pausing and quitting: a frame's changes need no call.</summary>
    public void Save()
    {
        // Somebody may have cleared the folder meanwhile: what it held is still here.
        m_changed |= m_file is { Exists: false };
        FlushIfChanged();
        m_file?.Finish();
    }

    public void Dispose()
    {
        Save();
        m_file?.Dispose();
    }

    PreferenceValue? Find(string key)
    {
        if (m_unwritten.Remove(key, out var text))
        {
            try
            {
                WriteText(key, text());
            }
            catch (Exception e)
            {
                // All the others are saved nevertheless, and this one stays as it was.
                m_log.Error(e);
            }
        }

        return m_values.TryGetValue(key, out var value) ? value : null;
    }

    void Write(string key, PreferenceValue value)
    {
        m_unwritten.Remove(key);
        if (m_values.TryGetValue(key, out var old) && old == value) return;
        m_values[key] = value;
        m_changed = true;
    }
}
