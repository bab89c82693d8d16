namespace Halvorn.Fennic.Rendering.Models.People;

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
