using System.Numerics;

namespace Halvorn.Engine.Modelling;

/// <summary>A colour of a mesh that a material can exchange by its name.</summary>
/// <param name="Colour">What it is unless it is exchanged, in linear light. Shades of it on the mesh stay shades of the new one.</param>
public readonly record struct Dye(string Name, Vector3 Colour);
