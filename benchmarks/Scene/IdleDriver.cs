using System.Runtime.InteropServices;
using Halvorn.Engine.Windowing;
using Silk.NET.OpenGL;
using SkiaSharp;

namespace Halvorn.Benchmarks.Scene;

/// <summary>A graphics driver that does nothing and agrees to everything: what remains is the work of the program itself.</summary>
internal static unsafe class IdleDriver
{
    private static readonly string[] Drawing = ["glDraw", "glMultiDraw", "glClear", "glBlit", "glFlush", "glFinish"];

    public static GL Open() => GL.GetApi(name => name switch
    {
        "glGetShaderiv" or "glGetProgramiv" => (nint)(delegate* unmanaged<uint, uint, int*, void>)&Agree,
        "glCheckFramebufferStatus" => (nint)(delegate* unmanaged<nint>)&Complete,
        _ => (nint)(delegate* unmanaged<nint>)&Nothing,
    });

    /// <summary>For the interface, which asks more questions: the window's own driver answers them, but draws nothing.</summary>
    public static SKSurface OpenSheet(Window window)
    {
        using var functions = GRGlInterface.Create(name =>
            name.StartsWith("egl", StringComparison.Ordinal) ? 0
            : Drawing.Any(word => name.StartsWith(word, StringComparison.Ordinal)) ? (nint)(delegate* unmanaged<nint>)&Nothing
            : window.Gl.Context.TryGetProcAddress(name, out var address) ? address : 0);
        var context = GRContext.CreateGl(functions);
        return SKSurface.Create(context, budgeted: false, new SKImageInfo(window.Width, window.Height));
    }

    [UnmanagedCallersOnly]
    private static nint Nothing() => 0;

    [UnmanagedCallersOnly]
    private static void Agree(uint thing, uint question, int* answer) => *answer = 1;

    [UnmanagedCallersOnly]
    private static nint Complete() => (nint)GLEnum.FramebufferComplete;
}
