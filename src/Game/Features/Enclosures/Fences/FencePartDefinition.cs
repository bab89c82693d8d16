using Halvorn.Core.Cells;

namespace Halvorn.Fennic.Features.Enclosures.Fences;

/// <summary>Which cells of the border a section of a fence covers.</summary>
/// <param name="Type">The name of the section.</param>
/// <param name="Skin">The fence.</param>
/// <param name="Occupation">Seen from the cell that it stands on.</param>
public sealed record FencePartDefinition(string Type, string Skin, CellSet Occupation);
