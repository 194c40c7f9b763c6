using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Tumbloo.Desktop;

/// <summary>Drawn by the processor and copied into the window.</summary>
sealed unsafe class MemoryPicture(SDL_Window* window) : IWindowPicture
{
    SDL_Surface* m_pixels;
    SKSurface? m_surface;

    public bool WaitsForDisplay => false;

    public SKCanvas Begin(int width, int height)
    {
        if (m_pixels == null || m_pixels->w != width || m_pixels->h != height)
        {
            Dispose();
            m_pixels = SDL_CreateSurface(width, height, SDL_PixelFormat.SDL_PIXELFORMAT_XRGB8888);
            m_surface = SKSurface.Create(new(width, height, SKColorType.Bgra8888, SKAlphaType.Opaque), m_pixels->pixels, m_pixels->pitch);
        }

        m_surface!.Canvas.ResetMatrix();
        m_surface.Canvas.Clear(SKColors.Black);
        return m_surface.Canvas;
    }

    public void Show()
    {
        // The window's own pixels may have any format, and are others after each change of size.
        var target = SDL_GetWindowSurface(window);
        if (target == null) return;
        SDL_BlitSurface(m_pixels, null, target, null);
        SDL_UpdateWindowSurface(window);
    }

    public void Dispose()
    {
        m_surface?.Dispose();
        SDL_DestroySurface(m_pixels);
        m_surface = null;
        m_pixels = null;
    }
}
