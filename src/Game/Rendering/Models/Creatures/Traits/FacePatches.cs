using System.Numerics;
using Halvorn.Engine.Modelling;

namespace Halvorn.Fennic.Rendering.Models.Creatures.Traits;

/// <summary>Fur of another colour in the face, as a rule about the eyes: the sad look of a panda, the mask of a raccoon.</summary>
public sealed record FacePatches : Trait
{
    public Paint? Paint { get; init; }
    /// <summary>Width and height as shares of the head.</summary>
    public Vector2 Size { get; init; } = new(0.27f, 0.36f);
    /// <summary>Degrees that the lower end stands outward.</summary>
    public float Tilt { get; init; } = 24;
    /// <summary>Where they are, seen from the eyes: outward and upward, in degrees.</summary>
    public Vector2 Shift { get; init; } = new(2, -3);

    public override void Add(ClayModel model, Anatomy at)
    {
        var (turn, lift) = (at.Animal.EyeTurn + Shift.X, 10 + Shift.Y);
        foreach (var (_, x) in ClayModel.Sides)
            model.On("head").Add(Lathe.Ball(Paint ?? at.Animal.Dark, at.HeadRadius, 10, 6).Scaled(Size.X, Size.Y, 0.13f)
                .Turned(tilt: x * Tilt).Turned(nod: -lift).Turned(turn: x * turn)
                .At(Features.OnSkin(model, at.Head, x * turn, lift) - Features.OnBall(default, at.HeadRadius * 0.085f, x * turn, lift)));
    }
}
