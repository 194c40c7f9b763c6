namespace Tumbloo;

/// <summary>Brings "GachaScene", which shows the player one <see cref="GachaShowing"/>.</summary>
public sealed class GachaSceneLoad
{
    SceneLoad? m_load;

    /// <summary>Whether something is shown, or about to be.</summary>
    public static bool IsSceneOpen => Current.m_load is { } load && (!load.IsDone || load.Scene is { IsLoaded: true });

    static GachaSceneLoad Current => Runtime.Current.Managers.Get<GachaSceneLoad>();

    /// <summary>Called while something is shown already, it changes nothing: the rest follows by itself.</summary>
    public static void OpenScene()
    {
        if (!IsSceneOpen) Current.m_load = Runtime.Current.Scenes.LoadSoon(GameScenes.Gacha, additive: true);
    }

    /// <summary>It is about to unload: what comes next needs a new one.</summary>
    public static void OnSceneClosing() => Current.m_load = null;
}
