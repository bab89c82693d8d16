/*
 * Builds each shader program when its property is first read and keeps it for later reads. The
 * properties go through Make, directly or by way of Model or Screen, which passes in the quality's
 * values and lists the program for Dispose.
 */
using Halvorn.Engine.Rendering.Graphics;
using Silk.NET.OpenGL;

namespace Halvorn.Engine.Rendering;

/// <summary>All programs for one quality setting, each made when it is first needed.</summary>
internal sealed class ShaderSet(GL gl, Quality quality) : IDisposable
{
    private readonly List<ShaderProgram> made = [];

    public ShaderProgram Shadow => field ??= Model("shadow", false);
    public ShaderProgram PosedShadow => field ??= Model("shadow", true);
    public ShaderProgram Thing => field ??= Model("thing", false);
    public ShaderProgram PosedThing => field ??= Model("thing", true);
    public ShaderProgram Land => field ??= Make(["ground.vert"], ["lighting.glsl", "ground.glsl", "ground.frag"]);
    public ShaderProgram Water => field ??= Make(["water.vert"], ["lighting.glsl", "ground.glsl", "water.frag"]);
    public ShaderProgram Contact => field ??= Make(["contact.vert"], ["contact.frag"]);
    public ShaderProgram Glow => field ??= Screen("glow");
    public ShaderProgram Finish => field ??= Screen("finish");

    public void Dispose()
    {
        // Goes by the list, as reading the properties here would build programs that were never
        // needed.
        foreach (var program in made) program.Dispose();
    }

    /// <summary>
    /// Still and posed variants share their sources and differ only in POSED.
    /// </summary>
    private ShaderProgram Model(string name, bool posed) => Make(["model.glsl", name + ".vert"], ["lighting.glsl", name + ".frag"], posed);

    private ShaderProgram Screen(string name) => Make(["screen.vert"], [name + ".frag"]);

    private ShaderProgram Make(string[] vertex, string[] fragment, bool posed = false)
    {
        // A shadow size of 0 forces SHADOW_TAPS to 0, whatever ShadowTaps says; Quality.Low gives
        // 1, with DETAILS 0.
        var program = new ShaderProgram(
            gl, vertex, fragment, ("SHADOW_TAPS", quality.ShadowSize > 0 ? quality.ShadowTaps : 0), ("DETAILS", quality.Details ? 1 : 0),
            ("POSED", posed ? 1 : 0));
        made.Add(program);
        return program;
    }
}
