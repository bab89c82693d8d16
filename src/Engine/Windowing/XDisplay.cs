using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Halvorn.Engine.Windowing;

/// <summary>
/// Where windows are X11's, a program ends at the first error that the display reports, with a text for engineers.
/// This lets it go on instead, and tell the player itself.
/// </summary>
internal static unsafe class XDisplay
{
    private const byte BadWindow = 3;

    private static volatile bool windowLost;
    private static nuint own;

    /// <summary>Somebody has destroyed the window from outside.</summary>
    public static bool WindowLost => windowLost;

    public static void Prepare()
    {
        windowLost = false;
        if (!OperatingSystem.IsLinux() || Variable("DISPLAY") is null) return;
        // Where there is Wayland, too, X11 may still be chosen.
        if (Variable("WAYLAND_DISPLAY") is null) SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "x11"u8);
        // The driver's own complaints would drown ours.
        SDL_setenv_unsafe("LIBGL_DEBUG", "quiet", 0);
        if (!NativeLibrary.TryLoad("libX11.so.6", out var library) || !NativeLibrary.TryGetExport(library, "XSetErrorHandler", out var function)) return;
        ((delegate* unmanaged[Cdecl]<delegate* unmanaged[Cdecl]<nint, Error*, int>, nint>)function)(&Handle);
    }

    /// <summary>Only this window counts: a program that asks for what was copied here may be closed before it gets it.</summary>
    public static void Watch(SDL_Window* window) =>
        own = (nuint)SDL_GetNumberProperty(SDL_GetWindowProperties(window), SDL_PROP_WINDOW_X11_WINDOW_NUMBER, 0);

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static int Handle(nint display, Error* error)
    {
        if (error->Code == BadWindow && error->Resource == own) windowLost = true;
        return 0;
    }

    private static string? Variable(string name) => Environment.GetEnvironmentVariable(name) is { Length: > 0 } value ? value : null;

    [StructLayout(LayoutKind.Sequential)]
    private struct Error
    {
        public int Type;
        public nint Display;
        public nuint Resource, Serial;
        public byte Code, Request, Detail;
    }
}
