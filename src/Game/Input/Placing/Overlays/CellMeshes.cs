using Halvorn.Core.Tiles;
using Halvorn.Engine.Modelling;
using System.Numerics;

namespace Halvorn.Fennic.Input.Placing.Overlays;

/// <summary>The shapes of the marks of one colour, each made once. They have a pale frame, so that green is seen on grass.</summary>
public sealed class CellMeshes(Paint colour)
{
    private const float Height = 0.01f, Frame = 0.05f;

    private readonly Dictionary<(float Margin, int Tile), Mesh> made = [];

    /// <inheritdoc cref="CellMarks.Show"/>
    public Mesh Get(float margin, int tile)
    {
        if (!made.TryGetValue((margin, tile), out var mesh)) made[(margin, tile)] = mesh = Create(margin, tile);
        return mesh;
    }

    /// <summary>Cuts the cell into patches along the frame and the margin, and leaves out those in a corner that is missing.</summary>
    private Mesh Create(float margin, int tile)
    {
        var (vertices, triangles) = (new List<Vertex>(), new List<int>());
        var (xs, zs) = (Cuts(Tile.EDGE_NW, Tile.EDGE_SE), Cuts(Tile.EDGE_SW, Tile.EDGE_NE));
        for (var column = 1; column < xs.Length; column++)
        for (var row = 1; row < zs.Length; row++)
        {
            if ((tile & CornerOf((xs[column - 1] + xs[column]) / 2, (zs[row - 1] + zs[row]) / 2)) != 0) continue;

            var framing = column == 1 || row == 1 || column == xs.Length - 1 || row == zs.Length - 1;
            var paint = framing ? colour.Towards(0xFFFFFF, 0.8f) : colour;
            var first = vertices.Count;
            for (var corner = 0; corner < 4; corner++)
                vertices.Add(new(new(xs[column - 1 + corner % 2], Height, zs[row - 1 + corner / 2]), Vector3.UnitY, paint.Linear));
            triangles.AddRange([first + 2, first + 1, first, first + 2, first + 3, first + 1]);
        }
        return new Mesh("cell", [.. vertices], [.. triangles]);

        float[] Cuts(int lowEdge, int highEdge)
        {
            var (low, high) = ((tile & lowEdge) != 0 ? margin : 0, (tile & highEdge) != 0 ? 1 - margin : 1);
            float[] notches = tile >= Tile.TIP_N ? [margin, 1 - margin] : [];
            return [.. notches.Concat([low, low + Frame, high - Frame, high]).Distinct().Order()];
        }

        int CornerOf(float x, float z) => (x < margin, x > 1 - margin, z < margin, z > 1 - margin) switch
        {
            (true, _, _, true) => Tile.TIP_N,
            (_, true, _, true) => Tile.TIP_E,
            (_, true, true, _) => Tile.TIP_S,
            (true, _, true, _) => Tile.TIP_W,
            _ => 0,
        };
    }
}
