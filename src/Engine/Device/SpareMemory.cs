using System.Runtime.InteropServices;

namespace Halvorn.Engine.Device;

/// <summary>What native libraries have let go of, graphics drivers above all, and Linux's own library still keeps for them.</summary>
public static unsafe class SpareMemory
{
    private const int TrimThreshold = -1, MapThreshold = -3;

    /// <summary>
    /// Keeps it until it is returned. A driver that draws with the processor takes many megabytes for each frame and lets go of them after
    /// it: the system would have to clear them anew each time.
    /// </summary>
    public static void Keep()
    {
        var set = (delegate* unmanaged[Cdecl]<int, int, int>)Find("mallopt");
        if (set is null) return;
        set(TrimThreshold, 256 << 20);
        // Textures go back as soon as they are deleted.
        set(MapThreshold, 1 << 20);
    }

    /// <summary>Gives it back to the system. Other systems do so by themselves.</summary>
    public static void Return()
    {
        var trim = (delegate* unmanaged[Cdecl]<nuint, int>)Find("malloc_trim");
        if (trim is not null) trim(0);
    }

    private static nint Find(string function) =>
        OperatingSystem.IsLinux() && NativeLibrary.TryLoad("libc.so.6", out var library)
        && NativeLibrary.TryGetExport(library, function, out var address) ? address : 0;
}
