/*
 * Translates SDL's event queue into calls on the engine's input, device and runtime. Read empties
 * the queue through Take, then compares focus and minimising with what it last reported, and at
 * last shows a reminder that is due. Wait leaves the event that woke it in the queue for the next
 * Read, and returns after half a second even if nothing came. Places are turned into pixels
 * counted from the lower left corner before the input sees them.
 */
using System.Numerics;
using Engine;
using SDL;
using static SDL.SDL3;

namespace Tumbloo.Desktop;

/// <summary>Hands what happens to the window on to the game. The first finger also arrives as a pointer with a left button: SDL sees to that.</summary>
sealed unsafe class WindowEvents
{
    readonly GameWindow m_window;
    readonly Runtime m_runtime;
    bool m_focused;
    /// <summary>
    /// Begins as false, so a window that is already minimised pauses the game at the first Read.
    /// </summary>
    bool m_minimised;

    public WindowEvents(GameWindow window, Runtime runtime)
    {
        (m_window, m_runtime) = (window, runtime);
        // Starts from the real state, so that the first Read reports focus only if it has changed
        // since.
        m_focused = window.HasFocus;
        runtime.Device.Dpi = window.Dpi;
        runtime.Device.Clipboard = new SystemClipboard();
        // Without a preferred language of the system the device keeps the code it had.
        if (PreferredLanguage() is { } language) runtime.Device.LanguageCode = language;
    }

    /// <summary>Takes all that happened since the last call.</summary>
    public void Read()
    {
        SDL_Event item;
        while (SDL_PollEvent(&item)) Take(item);

        // Compared only once the queue is empty: focus lost and regained within one batch causes
        // no call at all.
        if (m_focused != m_window.HasFocus) m_runtime.ChangeFocus(m_focused = m_window.HasFocus);
        if (m_minimised != m_window.IsMinimised)
        {
            m_runtime.Pause(m_minimised = m_window.IsMinimised);
            m_window.StopReminding();
        }

        // Asked only while minimised, after the pause was passed on, and at most one reminder is
        // taken for each Read.
        if (m_minimised && m_runtime.Notifications.TakeDue(m_runtime.Clock.LocalNow) is { } due) m_window.Remind($"{due.Title} – {due.Body}");
    }

    /// <summary>Rests until something happens.</summary>
    public void Wait() => SDL_WaitEventTimeout(null, 500);

    void Take(in SDL_Event item)
    {
        var input = m_runtime.Input;
        switch (item.Type)
        {
            case SDL_EventType.SDL_EVENT_QUIT:
                m_runtime.Quit();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_DISPLAY_SCALE_CHANGED:
                m_runtime.Device.Dpi = m_window.Dpi;
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                input.MovePointer(Place(item.motion.x, item.motion.y));
                break;
            // A button for which Keys.ButtonOf gives null matches no case and is dropped.
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN when Keys.ButtonOf(item.button.Button) is { } button:
                input.PressPointer(Place(item.button.x, item.button.y), button);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP when Keys.ButtonOf(item.button.Button) is { } button:
                input.ReleasePointer(Place(item.button.x, item.button.y), button);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                input.TurnWheel(Place(item.wheel.mouse_x, item.wheel.mouse_y), new(item.wheel.x, item.wheel.y));
                break;
            // Fingers on a touchpad move the pointer and point at nothing themselves.
            case SDL_EventType.SDL_EVENT_FINGER_DOWN when SDL_GetTouchDeviceType(item.tfinger.touchID) == SDL_TouchDeviceType.SDL_TOUCH_DEVICE_DIRECT:
                input.PutFinger((long)item.tfinger.fingerID, PlaceOf(item.tfinger));
                break;
            case SDL_EventType.SDL_EVENT_FINGER_MOTION:
                input.MoveFinger((long)item.tfinger.fingerID, PlaceOf(item.tfinger));
                break;
            case SDL_EventType.SDL_EVENT_FINGER_UP or SDL_EventType.SDL_EVENT_FINGER_CANCELED:
                input.LiftFinger((long)item.tfinger.fingerID);
                break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT:
                input.Type(item.text.GetText() ?? "");
                break;
            // Must stand before the general key case, as the first match wins; the key that
            // toggles therefore never reaches the input. Its repeats are swallowed, or holding it
            // would switch back and forth.
            case SDL_EventType.SDL_EVENT_KEY_DOWN when Keys.TogglesFullScreen(item.key):
                if (!item.key.repeat) m_window.ToggleFullScreen();
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN:
                var key = Keys.Of(item.key);
                // Repeats of a held key pass only for keys that Keys.Repeats allows; the others
                // are pressed once until let go.
                if (key != Key.None && (!item.key.repeat || Keys.Repeats(key))) input.PressKey(key);
                break;
            // A shortcut ends with its letter, also if Ctrl was let go first.
            case SDL_EventType.SDL_EVENT_KEY_UP when Keys.Of(item.key with { mod = SDL_Keymod.SDL_KMOD_CTRL }) is var released and not Key.None:
                input.ReleaseKey(released);
                break;
        }
    }

    /// <summary>From the system's units, downwards, to pixels, upwards.</summary>
    Vector2 Place(float x, float y)
    {
        // With 2 pixels per unit and a window 1600 pixels high, y = 100 becomes 1600 - 200 = 1400.
        var scale = m_window.PixelsPerUnit;
        return new(x * scale, m_window.Size.Y - y * scale);
    }

    /// <summary>Fingers are told in parts of the window.</summary>
    Vector2 PlaceOf(in SDL_TouchFingerEvent finger) => new Vector2(finger.x, 1 - finger.y) * m_window.Size;

    static string? PreferredLanguage()
    {
        using var locales = SDL_GetPreferredLocales();
        if (locales is not { Count: > 0 }) return null;
        // Only the first locale counts. Both texts become managed strings here, before the native
        // list is freed on return.
        var (language, country) = (PtrToStringUTF8(locales[0].language), PtrToStringUTF8(locales[0].country));
        // "de" with "AT" gives "de-AT", and "de" without a country stays "de".
        return country == null ? language : $"{language}-{country}";
    }
}
