using System.Numerics;
using Halvorn.Engine.Modelling;

namespace Halvorn.Fennic.Rendering.Models.Creatures.Traits;

/// <summary>A belt of another colour about the body: the black shoulders of a panda, the silver back of a gorilla.</summary>
public sealed record Band : Trait
{
    public Paint? Paint { get; init; }
    /// <summary>Where it is, from 0 at the hip to 1 at the shoulder, and how wide, as a share of the girth.</summary>
    public float At { get; init; } = 1;
    public float Width { get; init; } = 0.42f;
    public float Girth { get; init; } = 1.07f;

    public override void Add(ClayModel model, Anatomy at) => model.On(At < 0.5f ? "body" : "chest").Ball(
        Vector3.Lerp(at.Hip, at.Shoulder, At), float.Lerp(at.Girth, at.Chest, At) * Girth, (Paint ?? at.Animal.Dark).Sharp,
        thin: new(0, 0, Width));
}
