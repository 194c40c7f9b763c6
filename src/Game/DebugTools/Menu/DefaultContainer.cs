/*
 * Turns the calls of a debug page's Construct into controls. Each method takes a template from
 * DefaultContainerRegistry, adds it to the current content and returns its component, so that the
 * page can go on configuring it. Nested blocks run their constructor on another DefaultContainer
 * that has the same section but a different place. Sections differ: their title goes into the
 * content, while their body becomes a new MenuSection among the section's SubSections. Elements
 * take either a fixed value or a getter.
 */
namespace UDM.UI;

/// <summary>Puts elements into one place of a section.</summary>
public sealed class DefaultContainer(MenuSection section, Control content) : IContainer
{
    /// <summary>
    /// The usual start: elements go straight into the section's own content.
    /// </summary>
    public DefaultContainer(MenuSection section) : this(section, section.Content) { }

    /// <summary>
    /// Get relies on the registry having put a DefaultLabel on the template; Button and CheckBox
    /// depend on their components in the same way.
    /// </summary>
    public ILabel Label(string text) => Add(DefaultContainerRegistry.Label()).Get<DefaultLabel>().SetText(text);

    /// <summary>
    /// Wraps the fixed value in a getter, so both overloads share one component; follows tells it
    /// which kind it has.
    /// </summary>
    public ILabelWithValue<T> LabelValue<T>(string key, T value) => LabelValue(key, () => value, follows: false);

    public ILabelWithValue<T> LabelValue<T>(string key, Func<T> getter) => LabelValue(key, getter, follows: true);

    public IFloatSlider FloatSlider(float currentValue) => Slider<DefaultFloatSlider>().SetValue(currentValue);

    public IFloatSlider FloatSlider(Func<float> valueGetter) => Slider<DefaultFloatSlider>().SetValue(valueGetter);

    public IIntSlider IntSlider(int currentValue) => Slider<DefaultIntSlider>().SetValue(currentValue);

    public IIntSlider IntSlider(Func<int> valueGetter) => Slider<DefaultIntSlider>().SetValue(valueGetter);

    /// <summary>
    /// The button is given the way to close the menu, as it doesn't know the menu itself.
    /// </summary>
    public IButton Button(string title) =>
        Add(DefaultContainerRegistry.Button()).Get<DefaultButton>().Title(title).SetHideMenuOnClickAction(HideMenu);

    /// <summary>
    /// Toggle buttons, check boxes and section titles all work through DefaultCheckBox and differ
    /// only in their template.
    /// </summary>
    public ICheckBox ToggleButton(string title, bool value) => CheckBox(DefaultContainerRegistry.ToggleButton(), title).SetValue(value);

    public ICheckBox ToggleButton(string title, Func<bool> valueGetter) =>
        CheckBox(DefaultContainerRegistry.ToggleButton(), title).SetValue(valueGetter);

    public ICheckBox CheckBox(string title, bool value) => CheckBox(DefaultContainerRegistry.CheckBox(), title).SetValue(value);

    public ICheckBox CheckBox(string title, Func<bool> valueGetter) => CheckBox(DefaultContainerRegistry.CheckBox(), title).SetValue(valueGetter);

    /// <summary>
    /// GetValues sorts by the unsigned value, which puts negative members last; Order restores the
    /// numeric order, so 0, 1, -1 becomes -1, 0, 1.
    /// </summary>
    public IDropdown<T> Dropdown<T>(T value) where T : struct, Enum => Dropdown(value, [.. Enum.GetValues<T>().Order()]);

    public IDropdown<T> Dropdown<T>(Func<T> valueGetter) where T : struct, Enum => Dropdown(valueGetter, [.. Enum.GetValues<T>().Order()]);

    public IDropdown<T> Dropdown<T>(T value, List<T> options) => AddDropdown(new DefaultDropdown<T>(value, null, options));

    public IDropdown<T> Dropdown<T>(Func<T> valueGetter, List<T> options) => AddDropdown(new DefaultDropdown<T>(default!, valueGetter, options));

    /// <summary>
    /// Construct runs at once and only this one time, while the page itself goes along to its
    /// MenuSection.
    /// </summary>
    public void Section(ADebugMenu page) => Section(page.Name(), page.Construct, page);

    public void Section(string name, Action<IContainer> sectionConstructor) => Section(name, sectionConstructor, page: null);

    public IShowForEach<T> ShowForEach<T>(List<T> values, Action<IContainer, T> sectionConstructor, bool withBackground) where T : notnull
    {
        var each = new DefaultShowForEach<T>(values, sectionConstructor, withBackground);
        // Its driver comes first, then the selector and the items.
        Add(new Control { Floats = true, Components = { each } });
        // Build gets this container and adds its elements here, so they follow the driver that was
        // just added.
        each.Build(this);
        return each;
    }

    public void ShowIf(Func<bool> condition, Action<IContainer> sectionConstructor) => ShowIfEx(condition, sectionConstructor);

    /// <summary>
    /// The constructor runs right away, whatever the condition says, and the condition is left to
    /// the block. Code in the constructor therefore can't count on the condition being true.
    /// </summary>
    public EmptyContainerIf ShowIfEx(Func<bool> condition, Action<IContainer> sectionConstructor)
    {
        var block = Add(new EmptyContainerIf(condition));
        sectionConstructor(WithContent(block.Content));
        return block;
    }

    /// <summary>
    /// Only the place changes: a Section made inside the row puts its title there, but its body
    /// still joins the SubSections of the enclosing section.
    /// </summary>
    public void Horizontal(Action<IContainer> sectionConstructor) => sectionConstructor(WithContent(Add(DefaultContainerRegistry.Horizontal())));

    public void WithBackground(Action<IContainer> sectionConstructor) => sectionConstructor(WithContent(Add(DefaultContainerRegistry.Background())));

    public void Separator() => Add(DefaultContainerRegistry.Separator());

    /// <summary>
    /// Does nothing when there is no debug menu.
    /// </summary>
    public void HideMenu() => Runtime.Current.Managers.Find<DebugMenuController>()?.SetDebugMenuShown(false);

    /// <summary>Places into another part of the same section.</summary>
    public DefaultContainer WithContent(Control place) => new(section, place);

    public Control EmptyContainerVertical() => Add(DefaultContainerRegistry.Vertical());

    void Section(string name, Action<IContainer> construct, ADebugMenu? page)
    {
        // Starts closed and opens only through its title.
        var inner = new MenuSection(page) { Name = name, Active = false };
        section.SubSections.Children.Add(inner);
        // A container for the inner section, so that sections made by its constructor land one
        // level deeper.
        construct(new DefaultContainer(inner));

        // Reads the state from the section itself, so a title also shows as closed when a sibling
        // has closed its section.
        var title = CheckBox(DefaultContainerRegistry.SectionTitle(), name).SetValue(() => inner.Active);
        title.OnValueChanged(open =>
        {
            // At most one section of a level stays open through its titles: with A open, pressing
            // B turns A off and then B on. Closing A leaves the others untouched.
            foreach (var other in section.SubSections.Children)
            {
                if (open && other != inner) other.Active = false;
            }

            inner.Active = open;
        });
        // A title that disappears takes its section along; the whole menu may go and come back as it was.
        title.Hidden += () =>
        {
            // If the enclosing section is still active, only the title went away, and its section
            // must close. If it isn't, the whole level was hidden, and the open state is kept for
            // its return.
            if (section.IsActive) inner.Active = false;
        };
    }

    ILabelWithValue<T> LabelValue<T>(string key, Func<T> getter, bool follows)
    {
        var label = new DefaultLabelWithValue<T>(key, getter, follows);
        Add(DefaultContainerRegistry.LabelWithValue()).Components.Add(label);
        return label;
    }

    IDropdown<T> AddDropdown<T>(DefaultDropdown<T> dropdown)
    {
        Add(DefaultContainerRegistry.Dropdown()).Components.Add(dropdown);
        return dropdown;
    }

    /// <summary>
    /// Adds a bare slider row and then the component that drives it; the caller sets the value only
    /// afterwards.
    /// </summary>
    T Slider<T>() where T : Component, new()
    {
        var slider = new T();
        Add(DefaultContainerRegistry.Slider()).Components.Add(slider);
        return slider;
    }

    DefaultCheckBox CheckBox(Control template, string title) => Add(template).Get<DefaultCheckBox>().SetTitle(title);

    /// <summary>
    /// Elements stand in the order of the calls. The concrete type is returned so that callers can
    /// chain without a cast.
    /// </summary>
    T Add<T>(T element) where T : Control
    {
        content.Children.Add(element);
        return element;
    }
}
