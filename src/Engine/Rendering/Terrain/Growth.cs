using Halvorn.Engine.Modelling;

namespace Halvorn.Engine.Rendering.Terrain;

/// <summary>What a kind of ground is strewn with: tufts, flowers, pebbles. Nothing of it is an object of the world.</summary>
/// <param name="PerCell">How many there are on a cell, on average.</param>
/// <param name="Size">How large the largest ones are; the smallest are half as large.</param>
public sealed record Growth(Mesh Mesh, float PerCell, float Size = 1);
