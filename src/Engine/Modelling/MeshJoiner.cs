/*
 * Appends the corners and triangles of each mesh, moved to its place, to common lists. For each
 * mesh it first makes tables that lead from its own bone and dye numbers to the joined ones, then
 * rewrites the numbers packed into its corners.
 */
using System.Numerics;

namespace Halvorn.Engine.Modelling;

/// <summary>Makes one mesh of several. Bones and dyes of the same name become one, as the first mesh has them.</summary>
public static class MeshJoiner
{
    public static Mesh Join(string name, IEnumerable<(Mesh Mesh, Matrix4x4 Place)> parts)
    {
        var (corners, triangles, bones, dyes) = (new List<Corner>(), new List<int>(), new List<Bone>(), new List<Dye>());
        foreach (var (mesh, place) in parts)
        {
            var boneNumbers = new uint[byte.MaxValue + 1];
            for (var i = 0; i < mesh.Bones.Count; i++)
            {
                var bone = mesh.Bones[i];
                // A parent has to come before its children, as its new number is looked up here.
                // Below 0 there is none.
                var parent = bone.Parent < 0 ? bone.Parent : (int)boneNumbers[bone.Parent];
                var placed = bone with { Parent = parent, Pivot = Vector3.Transform(bone.Pivot, place) };
                boneNumbers[i] = NumberIn(bones, placed, known => known.Name == bone.Name);
            }
            // 0 means no dye and stays 0. A mesh's second dye that is fourth in the joined list
            // goes from 2 to 4.
            uint[] dyeNumbers = [0, .. mesh.Dyes.Select(dye => 1 + NumberIn(dyes, dye, known => known.Name == dye.Name))];

            var first = corners.Count;
            triangles.AddRange(mesh.Triangles.Select(corner => first + corner));
            foreach (var corner in mesh.Corners)
            {
                var normal = Vector3.Normalize(Vector3.TransformNormal(corner.Normal, place));
                var held = 0u;
                // Each number has 8 bits, so the joined bones must not exceed 256. The slots keep
                // their order, and so the weights still fit.
                for (var shift = 0; shift < 32; shift += 8) held |= boneNumbers[corner.Bones >> shift & 255] << shift;
                corners.Add(corner with
                {
                    Position = Vector3.Transform(corner.Position, place),
                    PackedNormal = new Corner(new Vertex(default, normal, default), default).PackedNormal,
                    Finish = corner.Finish & 0xFFFFFF | dyeNumbers[corner.Finish >> 24] << 24,
                    Bones = held,
                });
            }
        }
        return new Mesh(name, [.. corners], [.. triangles], bones) { Dyes = dyes };
    }

    private static uint NumberIn<T>(List<T> all, T item, Predicate<T> same)
    {
        if (!all.Exists(same)) all.Add(item);
        return (uint)all.FindIndex(same);
    }
}
