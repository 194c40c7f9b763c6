using KModules.SafeArea;

namespace Tumbloo;

/// <summary>A screen of the menu: a sky with slow rays, hills below it, and before them whatever the screen shows.</summary>
public sealed class MenuScreen : Canvas
{
    public MenuScreen()
    {
        Children.Add(new MenuBackdrop());
        Children.Add(Content);
        Content.Children.Add(Counters);
    }

    /// <summary>Everything that is read or pressed; keeps clear of the device's notches.</summary>
    public Control Content { get; } = new()
    {
        Name = "Content", Anchors = Anchors.Fill,
        Components = { new SafeAreaContainer { Left = new(true), Right = new(true), Bottom = new(true), Top = new(true) } },
    };

    /// <summary>What the player owns, at the upper right.</summary>
    public Row Counters { get; } = new() { Name = "Counters", Place = Places.UpperRight, Offset = new(-60, -30), Spacing = 44 };

    /// <summary>At the upper left; the back key presses it too.</summary>
    public Button AddBackButton(Action pressed)
    {
        var button = new Button
        {
            Name = "Back",
            Look = Looks.Icon(Looks.Blue),
            Size = new(112, 104),
            Place = Places.UpperLeft,
            Offset = new(40, -30),
            Components = { new BackButton() },
            Children = { new Image { Picture = Icons.Back, Size = new(70) } },
        };
        button.Clicked += pressed;
        Content.Children.Add(button);
        return button;
    }

    /// <summary>Where popups and floating gains are put; every scene has one beside its screen.</summary>
    public static Canvas PopupLayer() => new() { Name = "PopupCanvas", Tag = "GameCanvas", Order = 10 };

    /// <summary>A screen with what every scene of the menu needs besides.</summary>
    public static SceneObject[] WholeScene(Canvas screen, Canvas? popups = null) =>
        [screen, popups ?? PopupLayer(), new("Music") { Components = { new MusicPlayer(SoundSettings.MusicId.Menu) } }];
}
