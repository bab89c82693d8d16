/*
 * Fans eleven thin rods out of one root inside the top of the head, on the head bone.
 */
using System.Numerics;
using Halvorn.Engine.Modelling;

namespace Halvorn.Fennic.Rendering.Models.Creatures.Traits;

/// <summary>Stiff golden feathers that stand up from the head like rays.</summary>
public sealed record Crown : Trait
{
    public float Length { get; init; } = 0.12f;
    public Paint Paint { get; init; } = 0xF2B93A;

    public override void Add(ClayModel model, Anatomy at)
    {
        var root = at.Head + new Vector3(0, 0.75f, -0.3f) * at.HeadRadius;
        model.On("head");
        for (var i = 0; i < 11; i++)
        {
            // 2.4 radians are about the golden angle, 137.5 degrees, so no two feathers point the
            // same way.
            var (x, z) = MathF.SinCos(i * 2.4f);
            // Feathers 0, 3, 6 and 9 stand steeper and fill the middle.
            var spread = i % 3 == 0 ? 0.3f : 0.75f;
            // Normalized, so steep and flat feathers are equally long; the -0.3 leans them back.
            var way = Vector3.Normalize(new Vector3(x * spread, 1, z * spread - 0.3f));
            model.Add(Lathe.Rod(Paint, root, root + way * Length, 0.007f, 0.005f, 4));
        }
    }
}
