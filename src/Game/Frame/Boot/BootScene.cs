using Engine;

namespace Tumbloo;

/// <summary>The first thing that is seen: the game's name on a quiet sky.</summary>
static class BootScene
{
    public static IEnumerable<SceneObject> Build()
    {
        var logo = new Image { Picture = Picture.At("Art/Interface/Logo.svg") };
        yield return new Canvas
        {
            Name = "Splash",
            Plate = new() { Top = Color.Parse("#2b8fe6"), Bottom = Color.Parse("#8fdcf7"), Corner = 0 },
            Children = { logo },
            Components = { new BootGame { Logo = logo } },
        };
    }
}
