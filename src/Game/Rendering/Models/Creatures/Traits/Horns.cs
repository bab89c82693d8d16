using System.Numerics;
using Halvorn.Engine.Modelling;

namespace Halvorn.Fennic.Rendering.Models.Creatures.Traits;

/// <summary>A pair of horns that bend backward in an arc, from the stubs of a goat to the sweep of an ibex.</summary>
public sealed record Horns : Trait
{
    public float Length { get; init; } = 0.16f;
    public float Girth { get; init; } = 0.032f;
    /// <summary>Degrees that they lean outward, that they point backward where they grow, and that they bend until their tips.</summary>
    public float Lean { get; init; } = 14;
    public float Rise { get; init; } = 20;
    public float Curl { get; init; } = 60;
    /// <summary>Thickens every second piece.</summary>
    public float Ridges { get; init; }
    /// <summary>A knob at the end, as a giraffe has it.</summary>
    public float Knob { get; init; }
    public Paint? Paint { get; init; }

    public override void Add(ClayModel model, Anatomy at)
    {
        var pieces = Ridges > 0 ? 8 : Curl > 0 ? 4 : 1;
        var paint = Paint ?? at.Animal.Dark;
        foreach (var (_, x) in ClayModel.Sides)
        {
            var from = at.Head + new Vector3(x * 0.32f, 0.84f, 0.05f) * at.HeadRadius;
            for (var i = 0; i < pieces; i++)
            {
                var bend = (Rise + Curl * i / pieces) * MathF.PI / 180;
                var lean = Lean * MathF.PI / 180;
                var to = from + new Vector3(x * MathF.Sin(lean), MathF.Cos(bend) * MathF.Cos(lean), -MathF.Sin(bend)) * (Length / pieces);
                var (thick, thin) = (ThicknessAt(i), ThicknessAt(i + 1));
                model.On("head").Add(Lathe.Rod(paint, from, to, thick * (i % 2 == 0 ? 1 + Ridges : 1), thin, 6));
                from = to;
            }
            if (Knob > 0) model.Add(Lathe.Ball(paint, Knob, 7, 4).At(from));
        }

        float ThicknessAt(int piece) => Girth * (Knob > 0 ? 1 : 1 - 0.8f * piece / pieces);
    }
}
