namespace Halvorn.Fennic.Features.Animals;

/// <summary>A rare colour of a species. Its chances count tenths of a percent.</summary>
public sealed class VOAnimalVariant
{
    public string VariantId { get; set; } = "";

    /// <summary>That a young one has it although its parents haven't.</summary>
    public uint RandomChance { get; set; }

    /// <summary>That parents pass it on.</summary>
    public uint BreedingChance { get; set; }
}
