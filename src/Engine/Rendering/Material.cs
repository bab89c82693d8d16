using System.Numerics;
using Halvorn.Engine.Modelling;
using Halvorn.Engine.Rendering.Drawing;

namespace Halvorn.Engine.Rendering;

/// <summary>
/// How a model looks beyond its mesh, as properties with names. Whoever holds it shares it; a copy is one's own.
/// Any name can be set and read back; those of <see cref="MaterialProperty"/> and of the mesh's dyes are drawn.
/// </summary>
public sealed class Material(string name, Blending blending = Blending.Solid)
{
    /// <summary>What a model has unless it is given another.</summary>
    public static readonly Material Plain = new("plain");

    private readonly Dictionary<string, Vector4> values = [];
    private readonly Dictionary<string, Texture> textures = [];
    private Look? look;

    /// <summary>The models that are to be drawn anew when it changes. There can be thousands, and some come and go in each frame.</summary>
    internal HashSet<ModelRenderer> Wearers { get; } = [];

    public string Name => name;
    public Blending Blending => blending;

    /// <summary>By how much of itself its picture is moved, as clouds drift and belts run. Let the picture repeat for that.</summary>
    public Vector2 PictureOffset
    {
        get;
        set
        {
            // Only beginning and ending to move changes with whom its models are drawn.
            var regroups = (field == default) != (value == default);
            field = value;
            if (regroups) Change();
        }
    }

    internal Look Look => look ??= new Look(this);

    /// <summary>The one that is drawn onto the mesh, whatever it is called.</summary>
    internal Texture? AnyTexture => textures.Values.FirstOrDefault();

    public bool Has(string property) => values.ContainsKey(property) || textures.ContainsKey(property);

    public float Number(string property) => values.GetValueOrDefault(property).X;

    /// <summary>A colour as it was set, with its opacity.</summary>
    public Vector4 Colour(string property, Vector4 otherwise = default) => values.GetValueOrDefault(property, otherwise);

    public Texture? Texture(string property) => textures.GetValueOrDefault(property);

    public void Set(string property, float value) => Set(property, new Vector4(value));

    [Obsolete("A whole number could be a value or a colour: write 1f or (Paint)0xFFFFFF.", error: true)]
    public void Set(string property, int value) => throw new NotSupportedException();

    public void Set(string property, Paint colour, float opacity = 1) => Set(property, new Vector4(colour.Colour, opacity));

    public void Set(string property, Vector4 value)
    {
        if (values.TryGetValue(property, out var known) && known == value) return;
        values[property] = value;
        Change();
    }

    public void Set(string property, Texture? texture)
    {
        if (textures.GetValueOrDefault(property) == texture) return;
        if (texture is null) textures.Remove(property);
        else textures[property] = texture;
        Change();
    }

    public void Clear(string property)
    {
        if (values.Remove(property) | textures.Remove(property)) Change();
    }

    public Material Copy()
    {
        var copy = new Material(name, blending) { PictureOffset = PictureOffset };
        foreach (var (property, value) in values) copy.values[property] = value;
        foreach (var (property, texture) in textures) copy.textures[property] = texture;
        return copy;
    }

    public override string ToString() => name;

    private void Change()
    {
        look = null;
        foreach (var model in Wearers) model.Touch();
    }
}
