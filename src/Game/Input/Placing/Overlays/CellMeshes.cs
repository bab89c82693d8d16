using System.Numerics;
using Halvorn.Core.Tiles;
using Halvorn.Engine.Modelling;

namespace Halvorn.Fennic.Input.Placing.Overlays;

/// <summary>The shapes of the marks on cells, each made once. A seam lies between two marks, so that the cells can be counted.</summary>
public sealed class CellMeshes
{
    private const float Height = 0.01f, Seam = 0.04f;

    private readonly Dictionary<(float Margin, int Tile), Mesh> made = [];

    /// <param name="margin">How far it keeps from where the area ends.</param>
    /// <param name="tile">Where that is: the type of a <see cref="Tile"/>.</param>
    public Mesh Get(float margin, int tile)
    {
        if (!made.TryGetValue((margin, tile), out var mesh)) made[(margin, tile)] = mesh = Create(margin, tile);
        return mesh;
    }

    private static Mesh Create(float margin, int tile)
    {
        var (vertices, triangles) = (new List<Vertex>(), new List<int>());
        var (left, right, near, far) = (Inset(Tile.EDGE_NW), 1 - Inset(Tile.EDGE_SE), Inset(Tile.EDGE_SW), 1 - Inset(Tile.EDGE_NE));
        if (tile < Tile.TIP_N) Add(left, right, near, far);
        else
        {
            // Three strips, of which the outer ones are short where a corner is cut out.
            Add(left, margin, Inset(Tile.TIP_W), 1 - Inset(Tile.TIP_N));
            Add(margin, 1 - margin, near, far);
            Add(1 - margin, right, Inset(Tile.TIP_S), 1 - Inset(Tile.TIP_E));
        }
        return new Mesh("cell", [.. vertices], [.. triangles]);

        float Inset(int side) => (tile & side) != 0 ? margin : Seam;

        void Add(float x, float x2, float z, float z2)
        {
            var first = vertices.Count;
            foreach (var corner in (ReadOnlySpan<Vector2>)[new(x, z), new(x2, z), new(x, z2), new(x2, z2)])
                vertices.Add(new(new(corner.X, Height, corner.Y), Vector3.UnitY, Vector3.One));
            triangles.AddRange([first + 2, first + 1, first, first + 2, first + 3, first + 1]);
        }
    }
}
