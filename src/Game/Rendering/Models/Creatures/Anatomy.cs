using System.Numerics;

namespace Halvorn.Fennic.Rendering.Models.Creatures;

/// <summary>Where the parts of an animal are, for traits that are stuck onto them.</summary>
/// <param name="Head">The middle of the head, <paramref name="HeadRadius"/> its radius.</param>
/// <param name="Snout">The tip of the muzzle or the root of the beak.</param>
/// <param name="Chest">Thickness at the shoulder, <paramref name="Girth"/> at the hip.</param>
public readonly record struct Anatomy(
    Creature Animal, Vector3 Head, float HeadRadius, Vector3 Snout, Vector3 Shoulder, float Chest, Vector3 Hip, float Girth)
{
    /// <summary>Thickness of the neck at the head.</summary>
    public float Neck { get; init; }

    /// <summary>The line on top of the neck, from behind the head to the withers, and the way out of it.</summary>
    public (Vector3 From, Vector3 To, Vector3 Outward) Nape
    {
        get
        {
            var way = Head - Shoulder;
            var outward = Vector3.Normalize(new Vector3(0, way.Z, -way.Y));
            if (outward.Y < 0 && way.Z > 0) outward = -outward;
            return (Head - way * 0.15f + outward * Neck, Shoulder + outward * Chest * 0.9f, outward);
        }
    }
}
