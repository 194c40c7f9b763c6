/*
 * Fills the "Key" and "Value" children of its object. Started writes both once, adding a colon to
 * the key if it has none; afterwards Frame rewrites the value alone, and only when the getter's
 * answer differs.
 */
namespace UDM.UI;

/// <summary>A name, and behind it a value that is asked for again each frame if it <paramref name="follows"/>.</summary>
public sealed class DefaultLabelWithValue<T>(string key, Func<T> getter, bool follows) : Component, ILabelWithValue<T>
{
    Func<T, string> m_valueFunction = DebugText.Of;
    T m_value = default!;

    public ILabelWithValue<T> CustomNaming(Func<T, string> naming)
    {
        m_valueFunction = naming;
        return this;
    }

    protected override void Started()
    {
        ((Label)Object.FindChild("Key")!).Text = key.EndsWith(':') ? key : key + ":";
        Show(getter());
    }

    protected override void Frame(float seconds)
    {
        // Compared with the value last shown, so the naming function isn't run again for an
        // unchanged value. Without follows the getter isn't asked after the start.
        if (follows && getter() is var value && !EqualityComparer<T>.Default.Equals(value, m_value)) Show(value);
    }

    void Show(T value)
    {
        m_value = value;
        ((Label)Object.FindChild("Value")!).Text = m_valueFunction(value);
    }
}

static class DebugText
{
    public static string Of<T>(T value) => Convert.ToString(value) ?? "";
}
