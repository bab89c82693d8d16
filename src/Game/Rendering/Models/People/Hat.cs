namespace Halvorn.Fennic.Rendering.Models.People;

/// <summary>What people can wear on their heads.</summary>
public enum Hat
{
    None,
    Cap,
    SunHat,
    Ranger,
    Bobble,
    TopHat,
    Beret,
    Hood,
    Helmet,
    Penguin,
    FennecEars,
}
