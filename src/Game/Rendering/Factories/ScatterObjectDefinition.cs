using Halvorn.Core.Cells;

namespace Halvorn.Fennic.Rendering.Factories;

/// <summary>A small thing that is strewn over the ground.</summary>
/// <param name="Type">The kind of park where it lies.</param>
/// <param name="Skin">The template that shows it.</param>
/// <param name="Variant">Chooses among grounds; none for those without a variant.</param>
/// <param name="Rate">How often it is taken, compared with others.</param>
/// <param name="Occupation">The cells that it covers.</param>
/// <param name="BorderWidth">How many cells around it have to be free.</param>
public sealed record ScatterObjectDefinition(string Type, string Skin, string? Variant, int Rate, CellSet Occupation, int BorderWidth);
