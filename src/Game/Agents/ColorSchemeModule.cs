/*
 * Keeps a person's colours and mirrors them into a material as soon as there is one. A colour's
 * setter stores the value and then writes it, which does nothing while ColorableMaterial is null.
 * Setting the material writes the stored colours again, so colours and material may come in either
 * order.
 */
using Halvorn.Core.Entities;
using Halvorn.Engine.Modelling;
using Halvorn.Engine.Rendering;
using static Halvorn.Fennic.Rendering.Models.People.MaterialColorPropertyName;

namespace Halvorn.Fennic.Agents;

/// <summary>The colours of one person, which it writes into his material.</summary>
/// <param name="useRandomColors">They are drawn whenever his figure is built.</param>
public sealed class ColorSchemeModule(bool useRandomColors) : InstanceCounted<ColorSchemeModule>, IGameEntityModule
{
    public GameEntity Owner { get; set; } = null!;
    public bool UseRandomColors { get; set; } = useRandomColors;

    /// <summary>His own: nobody else may use it.</summary>
    public Material? ColorableMaterial
    {
        get;
        set
        {
            // The field must be set first, since the writes go through ColorableMaterial. The
            // assignments of the colours to themselves look idle, but they run the setters.
            field = value;
            (HairColor, SkinColor, EyeColor) = (HairColor, SkinColor, EyeColor);
            (ShirtColor, TrousersColor, ShoeColor, MiscColor) = (ShirtColor, TrousersColor, ShoeColor, MiscColor);
        }
    }

    /// <summary>
    /// The argument stores the colour before Write runs, so it is kept even without a material.
    /// </summary>
    public VisitorColorCombination HairColor { get; set => Write(HairBase, HairShadow, field = value); }
    public VisitorColorCombination SkinColor { get; set => Write(SkinBase, SkinShadow, field = value); }
    public VisitorColorCombination ShirtColor { get; set => Write(ShirtBase, ShirtShadow, field = value); }
    public VisitorColorCombination TrousersColor { get; set => Write(TrousersBase, TrousersShadow, field = value); }
    public VisitorColorCombination ShoeColor { get; set => Write(ShoeBase, ShoeShadow, field = value); }
    public VisitorColorCombination MiscColor { get; set => Write(MiscBase, MiscShadow, field = value); }

    public Paint EyeColor
    {
        get;
        set
        {
            field = value;
            ColorableMaterial?.Set(Eye, value);
        }
    }

    private void Write(string light, string shade, VisitorColorCombination colours)
    {
        ColorableMaterial?.Set(light, colours.Base);
        ColorableMaterial?.Set(shade, colours.Shadow);
    }
}
