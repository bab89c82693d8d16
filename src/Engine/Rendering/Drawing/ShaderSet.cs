using Silk.NET.OpenGL;

namespace Halvorn.Engine.Rendering.Drawing;

/// <summary>All programs for one quality setting, each made when it is first needed.</summary>
internal sealed class ShaderSet(GL gl, Quality quality) : IDisposable
{
    private readonly List<ShaderProgram> made = [];
    private readonly ShaderProgram?[] things = new ShaderProgram?[(int)Traits.All + 1], shadows = [null, null], shapes = [null, null];

    public ShaderProgram Land => field ??= Make(
        ["ground.vert"], quality.Details ? ["lighting.glsl", "ground.glsl", "painting.glsl", "ground.frag"] : ["lighting.glsl", "ground.glsl", "ground.frag"]);
    public ShaderProgram GroundTile => field ??= Make(["screen.vert"], ["ground.glsl", "painting.glsl", "tile.frag"], tiled: true);
    public ShaderProgram Water => field ??= Make(["water.vert"], ["lighting.glsl", "ground.glsl", "water.frag"]);
    public ShaderProgram Contact => field ??= Make(["contact.vert"], ["contact.frag"]);
    public ShaderProgram Glow => field ??= Screen("glow");
    public ShaderProgram Finish => field ??= Screen("finish");
    public ShaderProgram Outline => field ??= Screen("outline");
    public ShaderProgram Dim => field ??= Screen("dim");

    public ShaderProgram Thing(Traits traits) =>
        things[(int)traits] ??= Make(["model.glsl", "thing.vert"], ["lighting.glsl", "thing.frag"], traits);

    public ShaderProgram Shadow(Traits traits) => Of(shadows, "shadow", traits);
    public ShaderProgram Shape(Traits traits) => Of(shapes, "shape", traits);

    public void Dispose()
    {
        foreach (var program in made) program.Dispose();
    }

    /// <summary>Where a thing is does not depend on how it looks.</summary>
    private ShaderProgram Of(ShaderProgram?[] set, string name, Traits traits) =>
        set[(int)(traits & Traits.Posed)] ??= Make(["model.glsl", name + ".vert"], [name + ".frag"], traits & Traits.Posed);

    private ShaderProgram Screen(string name) => Make(["screen.vert"], [name + ".frag"]);

    private ShaderProgram Make(string[] vertex, string[] fragment, Traits traits = Traits.None, bool tiled = false)
    {
        var program = new ShaderProgram(
            gl, vertex, fragment, ("SHADOW_TAPS", quality.ShadowSize > 0 ? quality.ShadowTaps : 0), ("DETAILS", quality.Details ? 1 : 0),
            ("TILES", quality.Details ? 0 : 1), ("TILED", tiled ? 1 : 0),
            Switch(Traits.Posed), Switch(Traits.Dressed), Switch(Traits.Pictured), Switch(Traits.Ghost), Switch(Traits.Flat));
        made.Add(program);
        return program;

        (string, int) Switch(Traits trait) => (trait.ToString().ToUpperInvariant(), (traits & trait) != 0 ? 1 : 0);
    }
}
