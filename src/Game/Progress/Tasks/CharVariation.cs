namespace Halvorn.Fennic.Progress.Tasks;

/// <summary>Which portrait of a character is wanted.</summary>
public enum CharVariation
{
    Big = 0,
    Small = 1,
    Happy = 2,
    Medium = 3,
}
