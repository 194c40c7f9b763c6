using System.Diagnostics;
using System.Runtime.InteropServices;
using Engine;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Tumbloo.Desktop;

/// <summary>Runs a game in a window until it or the player ends it.</summary>
public static class DesktopGame
{
    /// <summary>Calls <paramref name="start"/> once, then shows frame after frame; <paramref name="shown"/> hears how long each took.</summary>
    public static void Run(StartOptions options, Log log, Action<Runtime> start, Action<Runtime, double>? shown = null)
    {
        ReturnFreedPixels();
        // Before SDL, which leaves signals alone that already have a listener.
        using var terminate = PosixSignalRegistration.Create(PosixSignal.SIGTERM, AskToQuit);
        using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, AskToQuit);

        using var library = new SdlLibrary();
        using var window = new GameWindow("Tumbloo", log, options.Unpaced);
        ShowSky(window);
        using var runtime = new Runtime(new() { DataFolder = options.DataFolder, Log = log });
        using var sound = new SoundDevice(runtime.Sound, log);
        var events = new WindowEvents(window, runtime);
        WindowIcon.Show(window, runtime.Resources);
        start(runtime);
        // Loads the first scene. That happens at the end of the frame, so it has nothing to draw but black.
        runtime.Frame(0);

        var pacer = new FramePacer(options.Unpaced ? 0 : window.ShortestFrame);
        var lastScene = "";
        var began = Stopwatch.GetTimestamp();
        while (!runtime.QuitAsked && Stopwatch.GetElapsedTime(began).TotalSeconds < options.ExitAfter)
        {
            events.Read();
            if (window.IsMinimised)
            {
                events.Wait();
                pacer.Forget();
                continue;
            }

            var seconds = pacer.NextFrame();
            var canvas = window.BeginPicture();
            runtime.Device.ScreenSize = window.Size;
            runtime.Frame(seconds, canvas);
            window.ShowPicture();
            shown?.Invoke(runtime, seconds);

            if (runtime.Scenes.Active.Name == lastScene) continue;
            lastScene = runtime.Scenes.Active.Name;
            log.Write($"Scene \"{lastScene}\" is shown.");
        }
    }

    /// <summary>
    /// The C library of Linux takes each freed block as a sign that more of its size will come, and soon keeps them all.
    /// Large ones are to go back at once; what each frame needs again may stay.
    /// </summary>
    static unsafe void ReturnFreedPixels()
    {
        const int trimThreshold = -1;
        const int mmapThreshold = -3;
        if (!OperatingSystem.IsLinux() || !NativeLibrary.TryLoad("libc.so.6", out var library)) return;
        var mallopt = (delegate* unmanaged<int, int, int>)NativeLibrary.GetExport(library, "mallopt");
        mallopt(mmapThreshold, 256 << 10);
        mallopt(trimThreshold, 32 << 20);
    }

    /// <summary>The sky that the game begins with, while everything else is still to be loaded.</summary>
    static void ShowSky(GameWindow window)
    {
        var canvas = window.BeginPicture();
        using var sky = SKShader.CreateLinearGradient(new(0, 0), new(0, window.Size.Y), [Palette.SkyTop, Palette.SkyBottom], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = sky };
        canvas.DrawPaint(paint);
        window.ShowPicture();
    }

    static void AskToQuit(PosixSignalContext context)
    {
        unsafe
        {
            // Also wakes a minimised game; any thread may push. Where there is no queue yet, the system ends the program itself.
            var quit = new SDL_Event { type = (uint)SDL_EventType.SDL_EVENT_QUIT };
            context.Cancel = SDL_PushEvent(&quit);
        }
    }
}
