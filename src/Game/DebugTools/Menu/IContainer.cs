namespace UDM.UI;

/// <summary>
/// Takes the elements of a page, one below the other in the order of the calls. Whatever is made with a getter asks it once a frame
/// while it is seen.
/// </summary>
public interface IContainer
{
    ILabel Label(string text);

    ILabelWithValue<T> LabelValue<T>(string key, T value);
    ILabelWithValue<T> LabelValue<T>(string key, Func<T> getter);

    IFloatSlider FloatSlider(float currentValue);
    IFloatSlider FloatSlider(Func<float> valueGetter);

    /// <summary>From 0 to 100 unless told otherwise.</summary>
    IIntSlider IntSlider(int currentValue);
    IIntSlider IntSlider(Func<int> valueGetter);

    IButton Button(string title);

    ICheckBox ToggleButton(string title, bool value);
    ICheckBox ToggleButton(string title, Func<bool> valueGetter);

    ICheckBox CheckBox(string title, bool value);
    ICheckBox CheckBox(string title, Func<bool> valueGetter);

    /// <summary>Chooses from all values of an enumeration.</summary>
    IDropdown<T> Dropdown<T>(T value) where T : struct, Enum;
    IDropdown<T> Dropdown<T>(Func<T> valueGetter) where T : struct, Enum;

    /// <summary>The list may change later: the selector follows.</summary>
    IDropdown<T> Dropdown<T>(T value, List<T> options);
    IDropdown<T> Dropdown<T>(Func<T> valueGetter, List<T> options);

    void Section(ADebugMenu page);

    /// <summary>Opens and closes; of all that lie in the same section only one is open at a time.</summary>
    void Section(string name, Action<IContainer> sectionConstructor);

    /// <summary>A selector, and below it what belongs to the selected item. The list may change later.</summary>
    IShowForEach<T> ShowForEach<T>(List<T> values, Action<IContainer, T> sectionConstructor, bool withBackground) where T : notnull;

    /// <summary>Seen only while the condition holds.</summary>
    void ShowIf(Func<bool> condition, Action<IContainer> sectionConstructor);

    void Horizontal(Action<IContainer> sectionConstructor);

    void WithBackground(Action<IContainer> sectionConstructor);

    void Separator();

    void HideMenu();
}
