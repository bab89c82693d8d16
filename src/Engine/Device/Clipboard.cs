using static SDL.SDL3;

namespace Halvorn.Engine.Device;

/// <summary>The text that the system hands from one program to another. Empty if there is none.</summary>
public static class Clipboard
{
    public static string Text
    {
        get => SDL_GetClipboardText() ?? "";
        set => SDL_SetClipboardText(value);
    }
}
