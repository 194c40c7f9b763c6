using Engine;
using KModules.Localization;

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
        var play = new TextButton { Look = Looks.Play, Name = "Play", Place = Places.Bottom, Offset = new(0, 70), Components = { new LocalizedText(Identifiers.TB_STR_PLAY) } };
        play.Clicked += PlayMatch;
        yield return new Canvas { Name = "Menu", Children = { play } };
        yield return MenuScreen.PopupLayer();
    }

    /// <summary>Against new opponents, in an arena of the chosen world.</summary>
    static void PlayMatch()
    {
        MetagameInfo.Instance.MatchSettingsOverride = null;
        MatchPreparer.Prepare();
        Runtime.Current.Scenes.Load(GameScenes.Gameplay);
    }
}
