using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Halvorn.Benchmarks.Scene;

/// <summary>A graphics driver that does nothing and agrees to everything: what remains is the work of the program itself.</summary>
internal static unsafe class IdleDriver
{
    public static GL Open() => GL.GetApi(name => name switch
    {
        "glGetShaderiv" or "glGetProgramiv" => (nint)(delegate* unmanaged<uint, uint, int*, void>)&Agree,
        "glCheckFramebufferStatus" => (nint)(delegate* unmanaged<nint>)&Complete,
        _ => (nint)(delegate* unmanaged<nint>)&Nothing,
    });

    [UnmanagedCallersOnly]
    private static nint Nothing() => 0;

    [UnmanagedCallersOnly]
    private static void Agree(uint thing, uint question, int* answer) => *answer = 1;

    [UnmanagedCallersOnly]
    private static nint Complete() => (nint)GLEnum.FramebufferComplete;
}
