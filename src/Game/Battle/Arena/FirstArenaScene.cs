using Engine;

namespace Tumbloo;

/// <summary>The first thing to play with: creatures drop into the arena and jump where the pointer says.</summary>
static class FirstArenaScene
{
    public static IEnumerable<SceneObject> Build()
    {
        var player = new PlayerManager();
        yield return new SceneObject("Camera") { LocalPosition = new(-1, 2.6f), Components = { new Camera { Size = 5 } } };
        yield return Runtime.Current.Resources.Template("Arenas/SunnyHollow")!();
        yield return new SceneObject("Player Manager 0") { Components = { player, new FirstArena { Player = player } } };
        yield return new SceneObject("Music") { Components = { new MusicPlayer(SoundSettings.MusicId.Menu) } };
        yield return new Canvas { Name = "PopupCanvas", Tag = "GameCanvas", Order = 10 };
    }
}
