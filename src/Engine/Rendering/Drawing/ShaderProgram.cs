/*
 * Compiles and links one shader program from embedded text and sets its numbers by name. The
 * constructor joins version, switches and frame.glsl into one header for both shaders, links them,
 * and ties the "Frame" block and the texture names to their fixed places. Set writes to whichever
 * program is in use, so Use must come before it; the constructor leaves its own program in use.
 */
using System.Numerics;
using Silk.NET.OpenGL;

namespace Halvorn.Engine.Rendering.Drawing;

/// <summary>A vertex and a fragment shader, each put together from embedded files behind frame.glsl.</summary>
internal sealed class ShaderProgram : IShader, IDisposable
{
    private readonly GL gl;
    private readonly uint program;
    /// <summary>
    /// Places of uniforms by name, so that the driver is asked once for each.
    /// </summary>
    private readonly Dictionary<string, int> places = [];

    /// <param name="switches">What the files ask for with #if.</param>
    public ShaderProgram(GL gl, string[] vertex, string[] fragment, IEnumerable<(string Name, int Value)> switches)
    {
        this.gl = gl;
        program = gl.CreateProgram();
        var header = "#version 330 core\n";
        // Switches must stand behind the version line, which GLSL wants first, and before the
        // files that test them.
        foreach (var (name, value) in switches) header += $"#define {name} {value}\n";
        header += Read("frame.glsl");
        var (corners, pixels) = (Attach(ShaderType.VertexShader, header, vertex), Attach(ShaderType.FragmentShader, header, fragment));
        gl.LinkProgram(program);
        // While they are attached, drivers keep all that they have read in them.
        gl.DetachShader(program, corners);
        gl.DetachShader(program, pixels);
        if (gl.GetProgram(program, ProgramPropertyARB.LinkStatus) == 0)
            throw new InvalidOperationException($"{vertex[^1]} with {fragment[^1]}: {gl.GetProgramInfoLog(program)}");

        // Binding 0 is where WorldDrawing.Refresh puts the frame values. A program that does not
        // use the block reports uint.MaxValue and is left alone.
        if (gl.GetUniformBlockIndex(program, "Frame") is var frame && frame != uint.MaxValue) gl.UniformBlockBinding(program, frame, 0);
        Use();
        for (var unit = 0; unit < TextureUnits.Names.Length; unit++) Set(TextureUnits.Names[unit], unit);
    }

    public void Use() => gl.UseProgram(program);

    public void Set(string name, float value) => gl.Uniform1(At(name), value);
    public void Set(string name, int value) => gl.Uniform1(At(name), value);
    public void Set(string name, Vector2 value) => gl.Uniform2(At(name), value);
    public void Set(string name, Vector3 value) => gl.Uniform3(At(name), value);

    public void Dispose() => gl.DeleteProgram(program);

    private uint Attach(ShaderType type, string header, string[] files)
    {
        var shader = gl.CreateShader(type);
        gl.ShaderSource(shader, header + string.Concat(files.Select(Read)));
        gl.CompileShader(shader);
        if (gl.GetShader(shader, ShaderParameterName.CompileStatus) == 0)
            throw new InvalidOperationException($"{files[^1]}: {gl.GetShaderInfoLog(shader)}");
        gl.AttachShader(program, shader);
        // This only marks the shader while it is attached; it goes away once the constructor
        // detaches it.
        gl.DeleteShader(shader);
        return shader;
    }

    /// <summary>
    /// A name that the program lacks gives -1, which is remembered too, and OpenGL ignores values
    /// set there. So the constructor can set all texture names on every program.
    /// </summary>
    private int At(string name)
    {
        if (!places.TryGetValue(name, out var place)) places[name] = place = gl.GetUniformLocation(program, name);
        return place;
    }

    private static string Read(string name)
    {
        using var stream = typeof(ShaderProgram).Assembly.GetManifestResourceStream(name) ?? throw new FileNotFoundException(name);
        return new StreamReader(stream).ReadToEnd();
    }
}
