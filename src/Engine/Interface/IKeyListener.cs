namespace Engine;

/// <summary>A control that the keyboard can speak to.</summary>
interface IKeyListener
{
    /// <summary>False leaves the key to others.</summary>
    bool Hear(Key key);

    void Type(string text) { }
    void FocusChanged(bool focused) { }

    /// <summary>Whether a press with the pointer is enough for it to get the keys.</summary>
    bool TakesKeysWhenPressed => false;
}
