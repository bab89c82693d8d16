/*
 * Turns a material's named properties into fixed values ready for drawing, with colours made
 * linear. It reads them only once, in the constructor; Material builds it on first use and drops
 * it at a change, so the next reader gets a new one.
 */
using System.Numerics;

namespace Halvorn.Engine.Rendering;

/// <summary>A material as the graphics card gets it with each place.</summary>
internal sealed class Look
{
    public Look(Material material)
    {
        // White when unset, so that multiplying by it changes nothing.
        var colour = material.Colour(MaterialProperty.Colour, Vector4.One);
        Tint = Linear(colour);
        Cover = Linear(material.Colour(MaterialProperty.Cover));
        Wear = new Vector4(
            material.Number(MaterialProperty.Dirt), material.Number(MaterialProperty.Scratches), material.Number(MaterialProperty.Rim),
            material.Number(MaterialProperty.Grey));
        // Number gives 0 for an unset name, which would count as not built at all.
        Built = material.Has(MaterialProperty.Built) ? material.Number(MaterialProperty.Built) : 1;
        Picture = material.Texture(MaterialProperty.Picture);
        Outline = material.Number(MaterialProperty.Outline) > 0
            ? Linear(material.Colour(MaterialProperty.OutlineColour, Vector4.One)) with { W = material.Number(MaterialProperty.Outline) }
            : default;
    }

    public Vector4 Tint { get; }
    public Vector4 Cover { get; }

    /// <summary>Dirt, scratches, shine of the rim, greyness.</summary>
    public Vector4 Wear { get; }
    public float Built { get; }
    public Texture? Picture { get; }

    /// <summary>Colour and strength of the line around it.</summary>
    public Vector4 Outline { get; }

    /// <summary>
    /// Opacity is a share and not a light, so it stays as it is; a channel of 0.5 becomes about
    /// 0.22.
    /// </summary>
    private static Vector4 Linear(Vector4 colour) =>
        new(MathF.Pow(colour.X, 2.2f), MathF.Pow(colour.Y, 2.2f), MathF.Pow(colour.Z, 2.2f), colour.W);
}
