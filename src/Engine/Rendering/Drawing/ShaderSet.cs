using Halvorn.Engine.Modelling;
using Halvorn.Engine.Rendering.Particles;
using Silk.NET.OpenGL;

namespace Halvorn.Engine.Rendering.Drawing;

/// <summary>
/// All programs for one quality setting, each made when it is first needed. Whatever a program does not need is left out of it, as slow
/// machines would reckon it for every pixel in vain.
/// </summary>
internal sealed class ShaderSet(GL gl, Quality quality, bool lamps) : IDisposable
{
    private static readonly string[] Lit = ["light.glsl", "lighting.glsl"], LitEarly = ["light.glsl", "cornerlight.glsl"];

    /// <summary>The number of the stamp with leaves, behind those of the particles.</summary>
    public static readonly int LeafStamp = Enum.GetValues<ParticleShape>().Length;

    private readonly Dictionary<(string Name, Traits Traits, Pattern Pattern), ShaderProgram> made = [];

    /// <summary>Where lamps are, it may also be day.</summary>
    public bool Suits(Quality other, bool shining) => (lamps || !shining) && other.Details == quality.Details && Taps(other) == Taps(quality);

    public ShaderProgram PlainLand => Land(Traits.Plain);
    public ShaderProgram BorderLand => Land(Traits.None);
    public ShaderProgram RaisedLand => Land(Traits.Plain, "raised");
    public ShaderProgram Water =>
        Get("water") ?? Make("water", [.. LitEarly, "water.vert"], [.. Lit, "scattered.glsl", "ground.glsl", "water.frag"]);
    public ShaderProgram Particle => Get("particle") ?? Make("particle", [.. LitEarly, "particle.vert"], [.. Lit, "particle.frag"]);
    public ShaderProgram Contact => Get("contact") ?? Make("contact", ["ground.glsl", "contact.vert"], ["contact.frag"]);
    public ShaderProgram Glow => Screen("glow");
    public ShaderProgram Finish => Screen("finish");
    public ShaderProgram Outline => Screen("outline");
    public ShaderProgram Dim => Screen("dim");

    /// <summary>Paints the kinds of ground, for the <see cref="TileSet"/> that lets go of it.</summary>
    public ShaderProgram NewGroundPainter() => New(["screen.vert"], ["ground.glsl", "painting.glsl", "tile.frag"], Traits.Tiled);

    /// <summary>Paints particles and leaves.</summary>
    /// <inheritdoc cref="NewGroundPainter"/>
    public ShaderProgram NewStampPainter() => New(["screen.vert"], ["stamp.frag"]);

    public ShaderProgram Thing(Traits traits, Pattern pattern)
    {
        // Where light falls on corners only, bumps are lost. What has no light at all is of one colour.
        if (!quality.Details && pattern is Pattern.Facets || (traits & Traits.Flat) != 0) pattern = Pattern.None;
        var posed = (traits & Traits.Posed) != 0;
        // Each program takes memory and time to be made, and all sorts of animals and people are about.
        if (posed) traits |= Traits.Dyed;
        if (pattern is Pattern.Stripes or Pattern.Patches or Pattern.Spots or Pattern.Rosettes || posed && pattern is Pattern.None)
            (traits, pattern) = (traits | Traits.Coated, Pattern.None);
        return Get("thing", traits, pattern) ?? Make(
            "thing", ["model.glsl", .. LitEarly, "thing.vert"], [.. Lit, "scattered.glsl", "thing.frag"], traits, pattern);
    }

    /// <summary>Where a thing is does not depend on how it looks.</summary>
    public ShaderProgram Shadow(Traits traits) => Shape("shadow", traits);
    public ShaderProgram Shape(Traits traits) => Shape("shape", traits);

    public void Dispose()
    {
        foreach (var program in made.Values) program.Dispose();
    }

    private static int Taps(Quality quality) => quality.ShadowSize > 0 ? quality.ShadowTaps : 0;

    private ShaderProgram Land(Traits traits, string name = "ground") => Get(name, traits) ?? Make(
        name, [.. LitEarly, "ground.vert"],
        [.. Lit, "ground.glsl", .. quality.Details ? ["painting.glsl"] : Array.Empty<string>(), "covers.glsl", name + ".frag"], traits);

    private ShaderProgram Shape(string name, Traits traits)
    {
        traits &= Traits.Posed | Traits.Swaying;
        return Get(name, traits) ?? Make(name, ["model.glsl", name + ".vert"], [name + ".frag"], traits);
    }

    private ShaderProgram Screen(string name) => Get(name) ?? Make(name, ["screen.vert"], [name + ".frag"]);

    private ShaderProgram? Get(string name, Traits traits = Traits.None, Pattern pattern = Pattern.None) =>
        made.GetValueOrDefault((name, traits, pattern));

    private ShaderProgram Make(
        string name, string[] vertex, string[] fragment, Traits traits = Traits.None, Pattern pattern = Pattern.None) =>
        made[(name, traits, pattern)] = New(vertex, fragment, traits, pattern);

    private ShaderProgram New(string[] vertex, string[] fragment, Traits traits = Traits.None, Pattern pattern = Pattern.None)
    {
        var switches = new List<(string, int)>
        {
            ("SHADOW_TAPS", Taps(quality)), ("DETAILS", quality.Details ? 1 : 0),
            ("LAMPS", lamps ? 1 : 0), ("PATTERN", (int)pattern),
            ("LEAFSTAMP", LeafStamp),
        };
        foreach (var trait in Enum.GetValues<Traits>()) switches.Add((trait.ToString().ToUpperInvariant(), (traits & trait) != 0 ? 1 : 0));
        foreach (var known in Enum.GetValues<Pattern>()) switches.Add((known.ToString().ToUpperInvariant(), (int)known));
        return new ShaderProgram(gl, vertex, fragment, switches);
    }
}
