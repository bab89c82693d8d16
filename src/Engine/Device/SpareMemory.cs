using System.Runtime.InteropServices;

namespace Halvorn.Engine.Device;

/// <summary>What native libraries have let go of, graphics drivers above all, and Linux's own library still keeps for them.</summary>
public static unsafe class SpareMemory
{
    /// <summary>Gives it back to the system. Other systems do so by themselves.</summary>
    public static void Return()
    {
        if (OperatingSystem.IsLinux() && NativeLibrary.TryLoad("libc.so.6", out var library)
            && NativeLibrary.TryGetExport(library, "malloc_trim", out var trim))
            ((delegate* unmanaged[Cdecl]<nuint, int>)trim)(0);
    }
}
