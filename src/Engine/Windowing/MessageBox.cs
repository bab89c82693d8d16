using static SDL.SDL3;

namespace Halvorn.Engine.Windowing;

/// <summary>The system's own small window, for what has to be said when the game has none.</summary>
public static class MessageBox
{
    /// <summary>Waits until the player has closed it. Without a display it shows nothing.</summary>
    public static unsafe void ShowError(string title, string text) =>
        SDL_ShowSimpleMessageBox(SDL.SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, title, text, null);
}
