namespace Halvorn.Fennic.Rendering.Models.People;

/// <summary>The names under which materials exchange the colours of people.</summary>
public static class MaterialColorPropertyName
{
    public const string HairBase = "_ColorHair2";
    public const string SkinBase = "_ColorSkin2";
    public const string Eye = "_ColorEye";
    public const string ShirtBase = "_ColorShirt2";
    public const string TrousersBase = "_ColorTrousers2";
    public const string ShoeBase = "_ColorShoe2";
    public const string MiscBase = "_ColorMisc2";
}
