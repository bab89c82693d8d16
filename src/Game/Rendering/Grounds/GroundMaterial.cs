using Halvorn.Engine.Rendering.Terrain;

namespace Halvorn.Fennic.Rendering.Grounds;

/// <summary>A look of the ground.</summary>
/// <param name="Kind">How it is drawn, with what it is strewn with.</param>
/// <param name="Wild">The same where nobody tends it.</param>
/// <param name="Trees">Models that grow on it then, each with its share of the places that have room for one.</param>
public sealed record GroundMaterial(GroundKind Kind, GroundKind Wild, IReadOnlyList<(string Model, float Share)> Trees)
{
    /// <summary>If it is the floor of a house: what lies around that.</summary>
    public GroundKind? Outside { get; init; }
}
