using System.Runtime.InteropServices;

namespace Halvorn.Engine.Device;

/// <summary>What native libraries have let go of, graphics drivers above all, and Linux's own library still keeps for them.</summary>
public static unsafe class SpareMemory
{
    private const int TrimThreshold = -1, MapThreshold = -3;

    /// <summary>Bytes. What is larger than that comes from the system each time, and goes back as soon as it is let go of.</summary>
    private const int Largest = 8 << 20;

    /// <summary>What the next frames find ready: so many pieces of so many bytes.</summary>
    private const int Pieces = 4, Piece = 4 << 20;

    private const int Page = 4096;

    /// <summary>
    /// Keeps it from now on. A driver that draws with the processor takes many megabytes for each frame and lets go of them after it: the
    /// system would have to clear them anew each time.
    /// </summary>
    public static void Keep()
    {
        if (!TryFind("mallopt", out var found)) return;
        var set = (delegate* unmanaged[Cdecl]<int, int, int>)found;
        set(TrimThreshold, 256 << 20);
        set(MapThreshold, Largest);
    }

    /// <summary>
    /// Gives it back to the system, all but what the next frames may need: a window that opens would wait while the system clears memory for
    /// it. Other systems do both by themselves. Frames wait for this, too.
    /// </summary>
    public static void Tidy()
    {
        if (!TryFind("malloc_trim", out var found)) return;
        ((delegate* unmanaged[Cdecl]<nuint, int>)found)(0);
        var ready = stackalloc byte*[Pieces];
        for (var i = 0; i < Pieces; i++)
        {
            ready[i] = (byte*)NativeMemory.Alloc(Piece);
            // The system gives a page only to whoever writes on it.
            for (var at = 0; at < Piece; at += Page) ready[i][at] = 1;
        }
        for (var i = 0; i < Pieces; i++) NativeMemory.Free(ready[i]);
    }

    private static bool TryFind(string function, out nint address)
    {
        address = 0;
        return OperatingSystem.IsLinux() && NativeLibrary.TryLoad("libc.so.6", out var library)
            && NativeLibrary.TryGetExport(library, function, out address);
    }
}
