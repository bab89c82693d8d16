using System.Numerics;
using Halvorn.Engine.Modelling;

namespace Halvorn.Fennic.Rendering.Models.Creatures.Traits;

/// <summary>Fur of another colour about the eyes: the sad look of a panda, the mask of a raccoon.</summary>
public sealed record EyePatches : Trait
{
    public Paint? Paint { get; init; }
    /// <summary>Width and height as shares of the head.</summary>
    public Vector2 Size { get; init; } = new(0.27f, 0.36f);
    /// <summary>Degrees that the lower end stands outward.</summary>
    public float Tilt { get; init; } = 24;
    /// <summary>Moves them outward from the eyes, in degrees.</summary>
    public float Outward { get; init; } = 2;

    public override void Add(ClayModel model, Anatomy at)
    {
        var turn = at.Animal.EyeTurn;
        foreach (var (_, x) in ClayModel.Sides)
            model.On("head").Add(Lathe.Ball((Paint ?? at.Animal.Dark), at.HeadRadius, 10, 6).Scaled(Size.X, Size.Y, 0.16f)
                .Turned(tilt: x * Tilt).Turned(nod: -6).Turned(turn: x * (turn + Outward)).At(Features.OnBall(at.Head, at.HeadRadius * 0.93f, x * (turn + Outward), 7)));
    }
}
