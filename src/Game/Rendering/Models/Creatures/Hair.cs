/*
 * Picks the shape Person.AddHair adds to the common hair; Short, the default, adds none.
 */
namespace Halvorn.Fennic.Rendering.Models;

public enum Hair
{
    Short,
    Long,
    Bun,
    Curly,
    Ponytail,
}
