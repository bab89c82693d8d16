using Halvorn.Engine.Rendering.Terrain;

namespace Halvorn.Fennic.Rendering.Grounds;

/// <summary>A look of the ground, and what grows there by itself.</summary>
/// <param name="Kind">How it is drawn.</param>
/// <param name="Wild">The same where nobody tends it.</param>
/// <param name="Plants">Models, each with the share of cells that it grows on.</param>
/// <param name="WildPlants">The same where nobody tends it.</param>
public sealed record GroundMaterial(
    GroundKind Kind, GroundKind Wild, IReadOnlyList<(string Model, float Share)> Plants, IReadOnlyList<(string Model, float Share)> WildPlants);
