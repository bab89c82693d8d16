using System.Numerics;
using Halvorn.Engine.Modelling;

namespace Halvorn.Fennic.Rendering.Models.Creatures;

/// <summary>Where the parts of an animal are, for traits that are stuck onto them.</summary>
/// <param name="Head">The middle of the head, <paramref name="HeadRadius"/> its radius.</param>
/// <param name="Snout">The tip of the muzzle or the root of the beak.</param>
/// <param name="Chest">Thickness at the shoulder, <paramref name="Girth"/> at the hip.</param>
public readonly record struct Anatomy(
    Creature Animal, Vector3 Head, float HeadRadius, Vector3 Snout, Vector3 Shoulder, float Chest, Vector3 Hip, float Girth);
