using System.Numerics;
using System.Runtime.CompilerServices;
using Halvorn.Engine.Modelling;

namespace Halvorn.Engine.Animation;

/// <summary>
/// The bones of a model as animations see them. Names that mean something here: "neck", "head", "eyes" and "mouth" look about, blink and
/// eat; the first bone and those that begin with "leg", "shin", "foot" or "spine" carry the body.
/// </summary>
public sealed class Skeleton
{
    private static readonly ConditionalWeakTable<Mesh, Skeleton> Known = [];
    private static readonly string[] Carrying = ["leg", "shin", "foot", "spine"];

    private static readonly Vector3[] Sides =
    [
        -Vector3.UnitY, Vector3.UnitY, -Vector3.UnitX, Vector3.UnitX, -Vector3.UnitZ, Vector3.UnitZ, new(0, -1, -1), new(0, -1, 1),
        new(-1, -1, 0), new(1, -1, 0),
    ];

    private readonly Dictionary<Clip, int[]> tracks = [];

    private Skeleton(Mesh mesh)
    {
        Bones = mesh.Bones;
        (Neck, Head, Eyes, Mouth) = (Find("neck"), Find("head"), Find("eyes"), Find("mouth"));
        LegLength = Math.Max(Bones[0].Pivot.Y, 0.05f);

        var skins = mesh.Corners.ToLookup(corner => corner.Bone, corner => corner.Position);
        Tips =
        [
            .. Bones.Select((bone, i) => skins[i].DefaultIfEmpty(bone.Pivot).MaxBy(point => Vector3.DistanceSquared(point, bone.Pivot))),
        ];
        Supports =
        [
            .. from i in Enumerable.Range(0, Bones.Count)
            where i == 0 || Carrying.Any(name => Bones[i].Name.StartsWith(name, StringComparison.Ordinal))
            where skins.Contains(i)
            from point in Sides.Select(side => skins[i].MaxBy(point => Vector3.Dot(point, side))).Distinct()
            select (i, point),
        ];
        Ground = Supports.Select(support => support.Point.Y).DefaultIfEmpty(0).Min();
    }

    public IReadOnlyList<Bone> Bones { get; }

    /// <summary>What steps and jumps are measured by: how high the first bone is.</summary>
    public float LegLength { get; }

    /// <summary>How much quicker a small figure moves than a large one.</summary>
    public float Tempo => Math.Clamp(MathF.Sqrt(0.4f / LegLength), 0.7f, 1.5f);

    internal int Neck { get; }
    internal int Head { get; }
    internal int Eyes { get; }
    internal int Mouth { get; }

    /// <summary>The far end of each bone.</summary>
    internal Vector3[] Tips { get; }

    /// <summary>Points of the skin that may come to lie on the ground, and how low they are at rest.</summary>
    internal (int Bone, Vector3 Point)[] Supports { get; }
    internal float Ground { get; }

    public static Skeleton Of(Mesh mesh) => Known.GetValue(mesh, static mesh => new Skeleton(mesh));

    /// <summary>The number of a bone, or -1.</summary>
    public int Find(string name)
    {
        for (var i = 0; i < Bones.Count; i++)
            if (Bones[i].Name == name) return i;
        return -1;
    }

    /// <summary>Whether a bone hangs on another one, or is it.</summary>
    public bool IsBelow(int bone, int above)
    {
        for (; bone >= 0; bone = Bones[bone].Parent)
            if (bone == above) return true;
        return false;
    }

    /// <summary>For each bone its place in the frames of a clip, or -1.</summary>
    internal int[] TracksOf(Clip clip) => tracks.TryGetValue(clip, out var known) ? known : tracks[clip] = FindTracks(clip.Frames.Bones);

    private int[] FindTracks(string[] moved) => [.. Bones.Select(bone => Array.IndexOf(moved, bone.Name))];
}
