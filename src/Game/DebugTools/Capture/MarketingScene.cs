/*
 * Sets up a scene with one creature, a plain background and a row of controls to adjust both.
 * MarketingSettings links the parts: the controls write the race, colour and zoom into it, and the
 * controller copies zoom and colour to the container and the camera each frame. Adding a creature
 * goes from the settings to the controller, which builds the icon; the settings keep that icon for
 * the play buttons. The controller registers itself with the settings when created and withdraws
 * when destroyed.
 */
using System.Numerics;

namespace Tumbloo;

/// <summary>One large creature before a single colour, to be cut out for pictures. Only <c>bench -- workshop MarketingScene</c> leads here.</summary>
static class MarketingScene
{
    /// <summary>
    /// An iterator, so the settings are read only once someone enumerates it. Controls and
    /// controller must share this one settings object, or the changes wouldn't reach the scene.
    /// </summary>
    public static IEnumerable<SceneObject> Build()
    {
        var settings = SettingsFile.Read<MarketingSettings>("Settings/MarketingSettings");
        var camera = new Camera();
        var container = new Control { Name = "Container", Size = new(90) };
        yield return new SceneObject("Camera") { Components = { camera } };
        // InvisibleUI sits on the row of controls and not on the container, so hiding the
        // interface leaves the creature visible.
        yield return new Canvas
        {
            Name = "Marketing",
            Components = { new MarketingSceneController { canvasCamera = camera, container = container, settings = settings } },
            Children =
            {
                container,
                new Row
                {
                    Place = Places.Bottom, Offset = new(0, 16), Spacing = 16,
                    Components = { new InvisibleUI() },
                    Children =
                    {
                        Races(settings), Background(settings), Zoom(settings), Button("Celebrate", settings.PlayCelebration),
                        Button("Unlock", settings.PlayUnlock), Button("Idle", settings.PlayIdle),
                    },
                },
            },
        };
    }

    static Dropdown Races(MarketingSettings settings)
    {
        // The same list fills the options and translates the chosen index back, so their order
        // must stay equal.
        var races = MetagameInfo.Instance.GlubsData.GetGlubsIDs();
        var choice = new Dropdown { Width = 340, Height = 60, Options = [.. races.Select(race => $"{race}")] };
        choice.Show(races.IndexOf(settings.glub));
        choice.Changed += index =>
        {
            // Must come before AddGlub, which makes the controller build whatever race the
            // settings name.
            settings.glub = races[index];
            settings.AddGlub();
        };
        return choice;
    }

    static TextInput Background(MarketingSettings settings)
    {
        var colour = new TextInput { Size = new(220, 60), Hint = "#rrggbb" };
        colour.Changed += text =>
        {
            // Text that isn't a colour yet, as while typing, leaves the last valid one in place.
            if (Color.TryParse(text, out var chosen)) settings.backgroundColor = chosen;
        };
        return colour;
    }

    static Slider Zoom(MarketingSettings settings)
    {
        var zoom = new Slider { Width = 240, Min = 1, Max = 10, Value = settings.zoom };
        // Storing it is enough, since the controller applies the zoom in its next frame.
        zoom.Changed += value => settings.zoom = value;
        return zoom;
    }

    static TextButton Button(string text, Action pressed)
    {
        // The nested with expressions make copies, so the shared blue look keeps its own text size
        // and padding.
        var button = new TextButton { Text = text, Look = Looks.Blue with { Text = Looks.Blue.Text with { Size = 28 }, Padding = new(24, 12) } };
        button.Clicked += pressed;
        return button;
    }
}

/// <summary>How the creature is shown, and what it shall do.</summary>
public sealed class MarketingSettings
{
    public Color backgroundColor = new(0, 1, 0, 1);
    public float zoom = 8;
    public GlubRaceID glub;

    /// <summary>
    /// Set only while the scene's controller exists; without it AddGlub builds nothing.
    /// </summary>
    MarketingSceneController? m_controller;
    GlubIcon? m_currentGlubIcon;

    public void SetController(MarketingSceneController? controller) => m_controller = controller;

    public void SetGlub(GlubIcon? icon) => m_currentGlubIcon = icon;

    /// <summary>
    /// The reference can outlive the icon, so one that no longer exists counts as none.
    /// </summary>
    public bool HasGlub() => m_currentGlubIcon is { Exists: true };

    /// <summary>
    /// Replaces the remembered icon by the new one. Without a controller the result is null, and
    /// the old icon is forgotten too.
    /// </summary>
    public void AddGlub() => SetGlub(m_controller?.AddGlub());

    /// <summary>
    /// Like the other two play methods, does nothing while there is no icon.
    /// </summary>
    public void PlayCelebration() => m_currentGlubIcon?.PlayCelebration();

    public void PlayUnlock() => m_currentGlubIcon?.PlayUnlock();

    public void PlayIdle() => m_currentGlubIcon?.PlayRegular();
}

public sealed class MarketingSceneController : Component
{
    public required Camera canvasCamera { get; init; }
    public required Control container { get; init; }
    public required MarketingSettings settings { get; init; }

    /// <summary>
    /// Clears the container first, so that creatures don't pile up when the race is changed.
    /// </summary>
    public GlubIcon? AddGlub()
    {
        foreach (var old in container.Children) old.Destroy();
        return GlubFactory.CreateUIGlub(settings.glub, container);
    }

    protected override void Created() => settings.SetController(this);

    /// <summary>
    /// Needs the registration from Created: the call goes to the settings and comes back to AddGlub
    /// here, so that the settings also learn of the new icon.
    /// </summary>
    protected override void Started() => settings.AddGlub();

    protected override void Frame(float seconds)
    {
        // Scales the container rather than the icon, so the zoom also holds for a creature that is
        // added later.
        container.LocalScale = new Vector2(settings.zoom);
        canvasCamera.Background = settings.backgroundColor;
    }

    /// <summary>
    /// Drops both references, so that the settings no longer point into a scene that is gone.
    /// </summary>
    protected override void Destroyed()
    {
        settings.SetGlub(null);
        settings.SetController(null);
    }
}
