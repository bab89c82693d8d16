namespace Halvorn.Engine.Rendering.Terrain;

/// <summary>A square of cells that is drawn anew as a whole; those at the far edges are smaller.</summary>
internal readonly record struct Patch(int Number, int X, int Z, int Width, int Depth);
