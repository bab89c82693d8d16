namespace Halvorn.Fennic.Rendering.Models.People;

/// <summary>The hair that people can have.</summary>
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
    Braid,
    Tower,
}
