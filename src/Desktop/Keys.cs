/*
 * Translates SDL's mouse buttons and key events into the engine's, by lookups that keep no state.
 * What has no counterpart becomes null for a button and Key.None for a key.
 */
using Engine;
using SDL;

namespace Tumbloo.Desktop;

/// <summary>Which of the system's keys and buttons are which of the game's.</summary>
static class Keys
{
    /// <summary>
    /// Holds the bits of the left and right keys alike, so comparing with 0 accepts any one of
    /// them.
    /// </summary>
    const SDL_Keymod Command = SDL_Keymod.SDL_KMOD_CTRL | SDL_Keymod.SDL_KMOD_GUI;

    public static PointerButton? ButtonOf(SDLButton button) => button switch
    {
        SDLButton.SDL_BUTTON_LEFT => PointerButton.Left,
        SDLButton.SDL_BUTTON_RIGHT => PointerButton.Right,
        SDLButton.SDL_BUTTON_MIDDLE => PointerButton.Middle,
        _ => null,
    };

    /// <summary>
    /// Alt is needed for Return only, as &amp;&amp; binds before ||. Of gives Key.Enter for
    /// Alt+Return too, so only this method tells the two apart.
    /// </summary>
    public static bool TogglesFullScreen(in SDL_KeyboardEvent item) =>
        item.key == SDL_Keycode.SDLK_F11 || item.key == SDL_Keycode.SDLK_RETURN && (item.mod & SDL_Keymod.SDL_KMOD_ALT) != 0;

    /// <summary>Whether the key repeats while it is held, as those do that move or delete in a text.</summary>
    public static bool Repeats(Key key) => key is Key.Backspace or Key.Delete or (>= Key.Left and <= Key.PageDown) or Key.Paste;

    /// <summary>
    /// The letters count only together with Command: Ctrl+V gives Key.Paste, while V alone falls
    /// through to Key.None. Matching goes by SDL's keycode, which follows the keyboard layout, and
    /// not by the key's position. Keys of the number pad other than Enter have keycodes of their
    /// own and give Key.None.
    /// </summary>
    public static Key Of(in SDL_KeyboardEvent item) => item.key switch
    {
        SDL_Keycode.SDLK_A when (item.mod & Command) != 0 => Key.SelectAll,
        SDL_Keycode.SDLK_C when (item.mod & Command) != 0 => Key.Copy,
        SDL_Keycode.SDLK_X when (item.mod & Command) != 0 => Key.Cut,
        SDL_Keycode.SDLK_V when (item.mod & Command) != 0 => Key.Paste,
        SDL_Keycode.SDLK_ESCAPE or SDL_Keycode.SDLK_AC_BACK => Key.Escape,
        SDL_Keycode.SDLK_RETURN or SDL_Keycode.SDLK_KP_ENTER => Key.Enter,
        SDL_Keycode.SDLK_TAB => Key.Tab,
        SDL_Keycode.SDLK_SPACE => Key.Space,
        SDL_Keycode.SDLK_BACKSPACE => Key.Backspace,
        SDL_Keycode.SDLK_DELETE => Key.Delete,
        SDL_Keycode.SDLK_LEFT => Key.Left,
        SDL_Keycode.SDLK_RIGHT => Key.Right,
        SDL_Keycode.SDLK_UP => Key.Up,
        SDL_Keycode.SDLK_DOWN => Key.Down,
        SDL_Keycode.SDLK_HOME => Key.Home,
        SDL_Keycode.SDLK_END => Key.End,
        SDL_Keycode.SDLK_PAGEUP => Key.PageUp,
        SDL_Keycode.SDLK_PAGEDOWN => Key.PageDown,
        SDL_Keycode.SDLK_F1 => Key.F1,
        SDL_Keycode.SDLK_F2 => Key.F2,
        SDL_Keycode.SDLK_F3 => Key.F3,
        SDL_Keycode.SDLK_F4 => Key.F4,
        SDL_Keycode.SDLK_F12 => Key.F12,
        SDL_Keycode.SDLK_LSHIFT or SDL_Keycode.SDLK_RSHIFT => Key.Shift,
        _ => Key.None,
    };
}
