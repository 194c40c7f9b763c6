namespace UDM.UI;

// What pages can tell an element after it was made. Every call answers the element itself.

public interface ILabel;

public interface ILabelWithValue<T>
{
    ILabelWithValue<T> CustomNaming(Func<T, string> naming);
}

public interface IFloatSlider
{
    IFloatSlider ShowValue(bool show, int digits);
    IFloatSlider OnValueChanged(Action<float> changed);
    IFloatSlider MinMax(float minValue, float maxValue);
}

public interface IIntSlider
{
    IIntSlider ShowValue(bool show);
    IIntSlider OnValueChanged(Action<int> changed);
    IIntSlider MinMax(int minValue, int maxValue);
}

public interface IButton
{
    IButton OnClick(Action clicked);

    /// <summary>A click also hides the whole menu.</summary>
    IButton HideMenuOnClick();
}

/// <summary>With a getter it also tells of changes that came from elsewhere.</summary>
public interface ICheckBox
{
    ICheckBox OnValueChanged(Action<bool> changed);
}

/// <summary>Also tells of changes that came from elsewhere, and of the first option when the value was none of them.</summary>
public interface IDropdown<T>
{
    IDropdown<T> ProvideNewOptions(List<T> options);
    IDropdown<T> CustomNaming(Func<T, string> naming);
    IDropdown<T> OnValueChanged(Action<T> changed);
}

public interface IShowForEach<T>
{
    IShowForEach<T> ProvideNewOptions(List<T> options);
    IShowForEach<T> CustomNaming(Func<T, string> naming);
    IShowForEach<T> OnValueChanged(Action<T> changed);

    /// <summary>All items one below the other, without selector.</summary>
    IShowForEach<T> ShowEverything(bool everything);
}
