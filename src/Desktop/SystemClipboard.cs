using Engine;
using static SDL.SDL3;

namespace Tumbloo.Desktop;

/// <summary>The clipboard that all programs share.</summary>
sealed class SystemClipboard : Clipboard
{
    public override string Text
    {
        get => SDL_GetClipboardText() ?? "";
        set => SDL_SetClipboardText(value);
    }
}
