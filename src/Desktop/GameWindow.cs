using System.Numerics;
using System.Runtime.InteropServices;
using Engine;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Tumbloo.Desktop;

/// <summary>The window and the picture in it, drawn by the graphics card where there is one.</summary>
sealed unsafe class GameWindow : IDisposable
{
    // Hidden until there is something to show in it.
    const SDL_WindowFlags Flags = SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY | SDL_WindowFlags.SDL_WINDOW_HIDDEN;

    const int CharacterType = 0;

    readonly string m_title;
    readonly SDL_Window* m_window;
    readonly IWindowPicture m_picture;

    public GameWindow(string title, Log log, bool unpaced)
    {
        m_title = title;
        var (width, height) = SizeOnScreen();
        m_window = SDL_CreateWindow(title, width, height, Flags | SDL_WindowFlags.SDL_WINDOW_OPENGL);
        if (m_window != null)
        {
            m_picture = GpuPicture.TryCreate(m_window, waitForDisplay: !unpaced)!;
            if (m_picture == null) SDL_DestroyWindow(m_window);
        }

        if (m_picture == null)
        {
            log.Warn($"No graphics card to draw with ({SDL_GetError()}): the processor draws, which is slower.");
            m_window = SDL_CreateWindow(title, width, height, Flags);
            if (m_window == null) throw new NoDisplayException(SDL_GetError() ?? "no window");
            m_picture = new MemoryPicture(m_window);
        }

        SDL_SetWindowMinimumSize(m_window, 640, 360);
        SDL_StartTextInput(m_window);
        SDL_ShowWindow(m_window);
    }

    /// <summary>In pixels, which are finer than the system's units on some displays.</summary>
    public Vector2 Size
    {
        get
        {
            int width, height;
            SDL_GetWindowSizeInPixels(m_window, &width, &height);
            return new(width, height);
        }
    }

    public float PixelsPerUnit => SDL_GetWindowPixelDensity(m_window);
    public float Dpi => SDL_GetWindowDisplayScale(m_window) * 96;
    public bool IsMinimised => Has(SDL_WindowFlags.SDL_WINDOW_MINIMIZED);
    public bool HasFocus => Has(SDL_WindowFlags.SDL_WINDOW_INPUT_FOCUS);

    /// <summary>In seconds. Some drivers promise to wait for the display and don't, so this holds with them too, just below the display's own pace.</summary>
    public double ShortestFrame
    {
        get
        {
            var mode = SDL_GetCurrentDisplayMode(SDL_GetDisplayForWindow(m_window));
            return m_picture.WaitsForDisplay && mode != null && mode->refresh_rate > 0 ? 0.9 / mode->refresh_rate : 1 / 60.0;
        }
    }

    public SKCanvas BeginPicture() => m_picture.Begin(Math.Max((int)Size.X, 1), Math.Max((int)Size.Y, 1));

    public void ShowPicture() => m_picture.Show();

    public void ToggleFullScreen() => SDL_SetWindowFullscreen(m_window, !Has(SDL_WindowFlags.SDL_WINDOW_FULLSCREEN));

    /// <summary>Puts a text behind the title, and asks for attention in the system's list of windows.</summary>
    public void Remind(string text)
    {
        // X11 garbles every letter beyond English, unless the program has said that it writes UTF-8.
        if (OperatingSystem.IsLinux()) SetLocale(CharacterType, "C.UTF-8");
        SDL_SetWindowTitle(m_window, $"{m_title}: {text}");
        SDL_FlashWindow(m_window, SDL_FlashOperation.SDL_FLASH_UNTIL_FOCUSED);
    }

    public void StopReminding()
    {
        SDL_SetWindowTitle(m_window, m_title);
        SDL_FlashWindow(m_window, SDL_FlashOperation.SDL_FLASH_CANCEL);
    }

    public void SetIcon(SKBitmap icon)
    {
        var surface = SDL_CreateSurfaceFrom(icon.Width, icon.Height, SDL_PixelFormat.SDL_PIXELFORMAT_ABGR8888, icon.GetPixels(), icon.RowBytes);
        SDL_SetWindowIcon(m_window, surface);
        SDL_DestroySurface(surface);
    }

    public void Dispose()
    {
        m_picture.Dispose();
        SDL_DestroyWindow(m_window);
    }

    /// <summary>Most of the screen, as wide as films are; on small screens as much of it as there is.</summary>
    static (int Width, int Height) SizeOnScreen()
    {
        const int smallest = 1280;
        const int titleBar = 36;
        SDL_Rect screen, room;
        var display = SDL_GetPrimaryDisplay();
        if (!SDL_GetDisplayBounds(display, &screen) || !SDL_GetDisplayUsableBounds(display, &room)) return (smallest, smallest * 9 / 16);
        // Systems with bars of their own on the screen also put one on the window.
        var height = room.h < screen.h ? room.h - titleBar : room.h;
        var widest = Math.Min(room.w, height * 16 / 9);
        var width = Math.Min(widest, Math.Max(smallest, widest * 4 / 5));
        return (width, width * 9 / 16);
    }

    bool Has(SDL_WindowFlags flag) => (SDL_GetWindowFlags(m_window) & flag) != 0;

    [DllImport("libc", EntryPoint = "setlocale")]
    static extern nint SetLocale(int category, string locale);
}
