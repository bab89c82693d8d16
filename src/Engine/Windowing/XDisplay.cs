using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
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

    /// <summary>Somebody has destroyed the window from outside.</summary>
    public static bool WindowLost => windowLost;

    public static void Prepare()
    {
        windowLost = false;
        if (!OperatingSystem.IsLinux() || Variable("DISPLAY") is null || Variable("WAYLAND_DISPLAY") is not null) return;
        SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "x11"u8);
        // The driver's own complaints would drown ours.
        SDL_setenv_unsafe("LIBGL_DEBUG", "quiet", 0);
        if (!NativeLibrary.TryLoad("libX11.so.6", out var library) || !NativeLibrary.TryGetExport(library, "XSetErrorHandler", out var function)) return;
        ((delegate* unmanaged[Cdecl]<delegate* unmanaged[Cdecl]<nint, Error*, int>, nint>)function)(&Handle);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static int Handle(nint display, Error* error)
    {
        if (error->Code == BadWindow) windowLost = true;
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
