namespace Halvorn.Fennic.Motion;

/// <summary>What the file "animations/species" says of all species.</summary>
public sealed class SpeciesMotions
{
    public List<SpeciesMotion> Species { get; set; } = [];
}
