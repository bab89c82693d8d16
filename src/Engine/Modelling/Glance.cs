using System.Numerics;
using Halvorn.Engine.Scene;

namespace Halvorn.Engine.Modelling;

/// <summary>How a mesh looks from afar: small pictures from several sides above, to tell whether another mesh could stand for it.</summary>
internal sealed class Glance
{
    private const int Sides = 4;

    /// <summary>Each pixel is the mean of so many by so many samples.</summary>
    private const int Fine = 3;

    private readonly int width;

    /// <summary>Colour and how much of the pixel is covered, for all pixels of all sides.</summary>
    private readonly Vector4[] pixels;

    /// <param name="bounds">What the pictures show.</param>
    /// <param name="width">Of each picture, in pixels.</param>
    public Glance(Corner[] corners, int[] triangles, Bounds bounds, int width)
    {
        this.width = width;
        pixels = new Vector4[Sides * width * width];
        Seen = new int[triangles.Length / 3];
        for (var side = 0; side < Sides; side++) Look(side, corners, triangles, bounds);
    }

    /// <summary>How differently a coarser mesh looks at the size at which it takes the place of the finer one.</summary>
    public static float Difference(Mesh mesh, (Corner[] Corners, int[] Triangles) coarser)
    {
        var width = (int)(2 * MathF.Sqrt(coarser.Triangles.Length / 3));
        return new Glance(mesh.Corners, mesh.Triangles, mesh.Bounds, width)
            .DifferenceTo(new Glance(coarser.Corners, coarser.Triangles, mesh.Bounds, width));
    }

    /// <summary>On how many samples each triangle is seen.</summary>
    public int[] Seen { get; }

    /// <summary>0 for the same look; 1 if nothing of it is where it was.</summary>
    public float DifferenceTo(Glance other)
    {
        var (difference, all) = (0f, 0f);
        for (var i = 0; i < pixels.Length; i++)
        {
            var apart = Vector4.Abs(pixels[i] - other.pixels[i]);
            difference += MathF.Max(apart.W, MathF.Max(apart.X, MathF.Max(apart.Y, apart.Z)));
            all += pixels[i].W;
        }
        return difference / MathF.Max(all, 1);
    }

    private void Look(int side, Corner[] corners, int[] triangles, Bounds bounds)
    {
        var size = width * Fine;
        var turned = Quaternion.CreateFromAxisAngle(Vector3.UnitX, -0.7f)
            * Quaternion.CreateFromAxisAngle(Vector3.UnitY, 0.4f + side * MathF.Tau / Sides);
        var scale = size / bounds.Size.Length();
        var seen = new Vector3[corners.Length];
        for (var i = 0; i < seen.Length; i++)
            seen[i] = Vector3.Transform(corners[i].Position - bounds.Middle, turned) * scale + new Vector3(size / 2f, size / 2f, 0);

        var (depths, colours, nearest) = (new float[size * size], new Vector4[size * size], new int[size * size]);
        Array.Fill(depths, float.MaxValue);
        for (var i = 0; i < Seen.Length; i++) Fill(i);
        for (var i = 0; i < colours.Length; i++)
        {
            pixels[(side * width + i / size / Fine) * width + i % size / Fine] += colours[i] / (Fine * Fine);
            if (colours[i].W > 0) Seen[nearest[i]]++;
        }

        void Fill(int triangle)
        {
            var (one, two, three) = (triangles[triangle * 3], triangles[triangle * 3 + 1], triangles[triangle * 3 + 2]);
            var (a, b, c) = (seen[one], seen[two], seen[three]);
            var area = Cross(b - a, c - a);
            // What faces away goes round the other way.
            if (area >= 0) return;
            var (low, high) = (Vector3.Min(Vector3.Min(a, b), c), Vector3.Max(Vector3.Max(a, b), c));
            for (var y = Math.Max((int)low.Y, 0); y <= Math.Min((int)high.Y, size - 1); y++)
            for (var x = Math.Max((int)low.X, 0); x <= Math.Min((int)high.X, size - 1); x++)
            {
                var at = new Vector3(x + 0.5f, y + 0.5f, 0);
                var (p, q) = (Cross(b - at, c - at) / area, Cross(c - at, a - at) / area);
                if (p < 0 || q < 0 || p + q > 1) continue;
                var depth = a.Z * p + b.Z * q + c.Z * (1 - p - q);
                if (depth >= depths[x + y * size]) continue;
                (depths[x + y * size], nearest[x + y * size]) = (depth, triangle);
                var (shade, up) = (
                    corners[one].Shade * p + corners[two].Shade * q + corners[three].Shade * (1 - p - q),
                    corners[one].Normal.Y * p + corners[two].Normal.Y * q + corners[three].Normal.Y * (1 - p - q));
                colours[x + y * size] = new Vector4(shade * (0.75f + 0.25f * up), 1);
            }
        }

        static float Cross(Vector3 a, Vector3 b) => a.X * b.Y - a.Y * b.X;
    }
}
