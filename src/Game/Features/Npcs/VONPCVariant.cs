namespace Halvorn.Fennic.Features.Npcs;

/// <summary>One of the looks of a sort of guest.</summary>
public sealed class VONPCVariant
{
    public string VariantId { get; set; } = "";
}
