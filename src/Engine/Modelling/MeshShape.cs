using System.Numerics;
using Halvorn.Engine.Scene;

namespace Halvorn.Engine.Modelling;

/// <summary>What rays meet of a mesh: only its places, and only as finely as one can point.</summary>
internal sealed class MeshShape
{
    /// <summary>Triangles. A mesh with more is replaced by a coarser one.</summary>
    private const int Most = 400;

    private readonly (Vector3 Place, int Bone)[] corners;
    private readonly int[] triangles;

    public MeshShape(Mesh mesh)
    {
        while (mesh.TriangleCount > Most && mesh.Coarser is { } coarser) mesh = coarser;
        using var body = mesh.Lend();
        corners = new (Vector3, int)[body.Corners.Length];
        triangles = body.Triangles.ToArray();
        for (var i = 0; i < corners.Length; i++) corners[i] = (body.Corners[i].Position, body.Corners[i].Bone);
    }

    /// <summary>How far along a ray it is hit, from whichever side; none if the ray misses it.</summary>
    /// <param name="ray">In the space of the mesh.</param>
    /// <param name="bones">How it is posed, if it is.</param>
    public float? Hit(Ray ray, Matrix4x4[]? bones)
    {
        var reach = float.PositiveInfinity;
        for (var i = 0; i < triangles.Length; i += 3)
        {
            var start = At(i);
            var (one, other, way) = (At(i + 1) - start, At(i + 2) - start, ray.Origin - start);
            var (across, aside) = (Vector3.Cross(ray.Direction, other), Vector3.Cross(way, one));
            var scale = 1 / Vector3.Dot(one, across);
            var (u, v) = (Vector3.Dot(way, across) * scale, Vector3.Dot(ray.Direction, aside) * scale);
            // A triangle that is seen from its edge gives no number, and isn't hit.
            if (u >= 0 && v >= 0 && u + v <= 1 && Vector3.Dot(other, aside) * scale is >= 0 and var distance && distance < reach) reach = distance;
        }
        return float.IsFinite(reach) ? reach : null;

        Vector3 At(int corner)
        {
            var (place, bone) = corners[triangles[corner]];
            return bones is null ? place : Vector3.Transform(place, bones[bone]);
        }
    }
}
