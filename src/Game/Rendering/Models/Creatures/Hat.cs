/*
 * Picks what Person.AddHat builds; None, the default, leaves room for a fringe.
 */
namespace Halvorn.Fennic.Rendering.Models;

public enum Hat
{
    None,
    Cap,
    SunHat,
    Ranger,
}
