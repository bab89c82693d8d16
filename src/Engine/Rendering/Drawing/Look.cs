using System.Numerics;
using Halvorn.Engine.Modelling;

namespace Halvorn.Engine.Rendering.Drawing;

/// <summary>A material as the graphics card gets it with each place.</summary>
internal sealed class Look
{
    public Look(Material material)
    {
        Tint = Paint.ToLinear(material.Colour(MaterialProperty.Colour, Vector4.One));
        Cover = Paint.ToLinear(material.Colour(MaterialProperty.Cover));
        Wear = new Vector4(
            material.Number(MaterialProperty.Dirt), ScratchesOf(material), material.Number(MaterialProperty.Rim),
            material.Number(MaterialProperty.Grey));
        Built = material.Has(MaterialProperty.Built) ? material.Number(MaterialProperty.Built) : 1;
        Picture = material.AnyTexture;
        if (material.Number(MaterialProperty.Outline) > 0) Outline = Paint.ToLinear(material.Colour(MaterialProperty.OutlineColour, Vector4.One));

        if (Cover.W > 0 || Wear != Vector4.Zero || Built < 1) Traits |= Traits.Dressed;
        if (Picture is not null) Traits |= Traits.Pictured;
        Traits |= material.Blending switch { Blending.Ghost => Traits.Ghost, Blending.Mark => Traits.Flat, _ => Traits.None };
    }

    public Traits Traits { get; }
    public Vector4 Tint { get; }
    public Vector4 Cover { get; }

    /// <summary>Dirt, scratches, shine of the rim, greyness.</summary>
    public Vector4 Wear { get; }
    public float Built { get; }
    public Texture? Picture { get; }

    /// <summary>The colour of the line around it; none without opacity.</summary>
    public Vector4 Outline { get; }

    /// <summary>How many there are, from 0 to 1, and above that a bit for each set that is left out: 2, 4 and 8.</summary>
    private static float ScratchesOf(Material material)
    {
        var packed = Math.Min(material.Number(MaterialProperty.Scratches), 1);
        for (var set = 0; set < MaterialProperty.ScratchSets.Count && packed > 0; set++)
            if (material.Colour(MaterialProperty.ScratchSets[set], Vector4.One).X == 0) packed += 2 << set;
        return packed;
    }
}
