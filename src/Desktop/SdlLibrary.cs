using SDL;
using static SDL.SDL3;

namespace Tumbloo.Desktop;

/// <summary>The native library, from its start to its end.</summary>
sealed class SdlLibrary : IDisposable
{
    public SdlLibrary()
    {
        // Without this folder there is no Wayland, and its library would complain on the console before X11 has its turn.
        if (OperatingSystem.IsLinux() && string.IsNullOrEmpty(Environment.GetEnvironmentVariable("XDG_RUNTIME_DIR")))
            SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "x11"u8);
        SDL_SetAppMetadata("Tumbloo", null, "tumbloo");
        if (SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO)) return;
        var details = SDL_GetError();
        SDL_Quit();
        throw new NoDisplayException(details ?? "no reason given");
    }

    public void Dispose() => SDL_Quit();
}
