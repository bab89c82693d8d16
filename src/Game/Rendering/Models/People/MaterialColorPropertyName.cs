/*
 * Gives the names with which Person dyes its paints, so that a material can find and replace them.
 * A Base name is its Shadow name with a 2 added.
 */
namespace Halvorn.Fennic.Rendering.Models.People;

/// <summary>The names under which materials exchange the colours of people.</summary>
public static class MaterialColorPropertyName
{
    public const string HairBase = "_ColorHair2", HairShadow = "_ColorHair";
    public const string SkinBase = "_ColorSkin2", SkinShadow = "_ColorSkin";
    public const string Eye = "_ColorEye";
    public const string ShirtBase = "_ColorShirt2", ShirtShadow = "_ColorShirt";
    public const string TrousersBase = "_ColorTrousers2", TrousersShadow = "_ColorTrousers";
    public const string ShoeBase = "_ColorShoe2", ShoeShadow = "_ColorShoe";
    /// <summary>
    /// Hat and backpack both use MiscBase and so share one colour slot.
    /// </summary>
    public const string MiscBase = "_ColorMisc2", MiscShadow = "_ColorMisc";
}
