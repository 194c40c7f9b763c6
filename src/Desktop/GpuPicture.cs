/*
 * Lets Skia draw straight into the window through an OpenGL context. TryCreate gives null where
 * that fails, and GameWindow then turns to MemoryPicture. After that each frame is a Begin, the
 * drawing and a Show, on a surface that is kept until the window's size changes.
 */
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Tumbloo.Desktop;

/// <summary>Drawn by the graphics card.</summary>
sealed unsafe class GpuPicture : IWindowPicture
{
    const uint Rgba8 = 0x8058;
    const int UnusedMilliseconds = 5000;

    readonly SDL_Window* m_window;
    readonly SDL_GLContextState* m_gl;
    readonly GRContext m_context;
    GRBackendRenderTarget? m_target;
    SKSurface? m_surface;

    GpuPicture(SDL_Window* window, SDL_GLContextState* gl, GRContext context, bool waitForDisplay)
    {
        m_window = window;
        m_gl = gl;
        m_context = context;
        // True only if waiting was asked for and the driver accepted it; GameWindow.ShortestFrame
        // chooses its pace by this.
        WaitsForDisplay = SDL_GL_SetSwapInterval(waitForDisplay ? 1 : 0) && waitForDisplay;
    }

    public bool WaitsForDisplay { get; }

    /// <summary>None where the system can't draw this way.</summary>
    public static GpuPicture? TryCreate(SDL_Window* window, bool waitForDisplay)
    {
        var gl = SDL_GL_CreateContext(window);
        if (gl == null) return null;
        // Some systems crash when asked for the functions of another window system.
        var functions = GRGlInterface.Create(name => name.StartsWith("egl") ? 0 : SDL_GL_GetProcAddress(name));
        var context = functions == null ? null : GRContext.CreateGl(functions);
        if (context != null) return new(window, gl, context, waitForDisplay);
        SDL_GL_DestroyContext(gl);
        return null;
    }

    public SKCanvas Begin(int width, int height)
    {
        // Before the first picture the target is null, which differs from any width, so the height
        // is not looked at.
        if (m_target?.Width != width || m_target.Height != height)
        {
            m_surface?.Dispose();
            m_target?.Dispose();
            m_target = new(width, height, sampleCount: 0, stencilBits: 8, new GRGlFramebufferInfo(0, Rgba8));
            m_surface = SKSurface.Create(m_context, m_target, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888);
        }

        // The canvas outlives the frame, so a transformation left on it would shift the next
        // picture.
        m_surface!.Canvas.ResetMatrix();
        m_surface.Canvas.Clear(SKColors.Black);
        return m_surface.Canvas;
    }

    public void Show()
    {
        // Skia may hold drawing commands back, so they have to reach OpenGL before the buffers are
        // swapped.
        m_context.Flush();
        SDL_GL_SwapWindow(m_window);
        // Otherwise everything stays that was ever shown, up to a quarter of a gigabyte.
        m_context.PurgeUnusedResources(UnusedMilliseconds);
    }

    public void Dispose()
    {
        // What was made last goes first: Skia's objects need the OpenGL context while they are
        // released.
        m_surface?.Dispose();
        m_target?.Dispose();
        m_context.Dispose();
        SDL_GL_DestroyContext(m_gl);
    }
}
