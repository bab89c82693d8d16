using System.Numerics;
using Halvorn.Engine.Modelling;

namespace Halvorn.Fennic.Rendering.Models.Creatures.Traits;

/// <summary>The round mane of a lion, with the ears in front of it.</summary>
public sealed record Mane : Trait
{
    public Paint Paint { get; init; } = Palette.Mane;
    /// <summary>Radius, seen from the middle of the head, as a share of the head.</summary>
    public float Size { get; init; } = 1.34f;

    public override void Add(ClayModel model, Anatomy at)
    {
        var paint = Paint.Sharp;
        var size = at.HeadRadius * Size;
        model.On("head").Ball(at.Head + new Vector3(0, -0.04f, -0.55f) * at.HeadRadius, size, paint, 0.03f, new(0, 0, 0.78f));
        for (var angle = 18; angle < 360; angle += 36)
        {
            var (x, y) = MathF.SinCos(angle * MathF.PI / 180);
            var tuft = at.Head + new Vector3(x * size * 0.98f, y * size * 0.98f - 0.01f, -at.HeadRadius * 0.32f);
            model.Ball(tuft, size * 0.31f, paint, 0.03f);
        }
        model.On("neck").Ball(at.Head + new Vector3(0, -0.8f, -0.36f) * at.HeadRadius, at.HeadRadius * 0.88f, paint, 0.06f);
    }
}
