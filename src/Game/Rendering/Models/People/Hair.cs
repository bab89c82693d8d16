namespace Halvorn.Fennic.Rendering.Models.People;

public enum Hair
{
    Short,
    Bald,
    Bob,
    Long,
    Bun,
    Curly,
    Ponytail,
    Pigtails,
    Tower,
}
