using System.Drawing;
using System.Numerics;
using Halvorn.Engine.Modelling;

namespace Halvorn.Fennic.Rendering.Grounds;

/// <summary>Makes the meshes on which a flat picture, drawn as a diamond, stands in the park. The ground itself needs none.</summary>
public static class MeshBuilder
{
    private const float PixelsPerUnit = 32;

    /// <summary>A square of two by two cells that shows the diamond in the upper half of a picture.</summary>
    public static Mesh CreateGroundTile() => new("GroundTile",
        [
            Flat(-0.5f, 0.5f, new(0.5f, 1)), Flat(1.5f, 0.5f, new(1, 0.75f)),
            Flat(-0.5f, -1.5f, new(0, 0.75f)), Flat(1.5f, -1.5f, new(0.5f, 0.5f)),
        ],
        [0, 1, 2, 1, 3, 2]);

    /// <summary>The top and the two front sides of a box, which a picture covers whole when it is seen across its front corner.</summary>
    /// <param name="width">Of the picture in pixels, as is the height.</param>
    /// <param name="area">Where it lies in its texture.</param>
    /// <param name="generateNormals">Without them it is lit like the ground.</param>
    public static Mesh CreateRenderBox(float width, float height, RectangleF area, bool generateNormals)
    {
        var (side, top) = (width / 2 / PixelsPerUnit, (height - width / 2) / PixelsPerUnit);
        return new Mesh("RenderBox",
            [At(0, 0, 0), At(0, 0, 1), At(1, 0, 0), At(0, 1, 0), At(0, 1, 1), At(1, 1, 0), At(1, 1, 1)],
            [1, 4, 3, 1, 3, 0, 0, 3, 5, 0, 5, 2, 3, 4, 6, 3, 6, 5]);

        Vertex At(int x, int y, int z)
        {
            var picture = new Vector2((1 + x - z) / 2f, ((x + z) * width / 4 + y * top * PixelsPerUnit) / height);
            var normal = generateNormals ? Vector3.Normalize(new Vector3(2 * x - 1, 0, 2 * z - 1)) : Vector3.UnitY;
            return new Vertex(
                new(x * side, y * top, z * side), normal, Vector3.One,
                Picture: new Vector2(area.X, area.Y) + picture * new Vector2(area.Width, area.Height));
        }
    }

    private static Vertex Flat(float x, float z, Vector2 picture) => new(new(x, 0, z), Vector3.UnitY, Vector3.One, Picture: picture);
}
