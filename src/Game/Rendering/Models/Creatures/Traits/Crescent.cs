using System.Numerics;
using Halvorn.Engine.Modelling;

namespace Halvorn.Fennic.Rendering.Models.Creatures.Traits;

/// <summary>The pale moon on the chest of a moon bear.</summary>
public sealed record Crescent : Trait
{
    public override void Add(ClayModel model, Anatomy at)
    {
        var middle = at.Shoulder + new Vector3(0, -0.42f, 0.9f) * at.Chest;
        foreach (var (_, x) in ClayModel.Sides)
            model.On("chest").Add(Features.Leaf(
                at.Animal.Light, middle + new Vector3(0, -0.12f, 0) * at.Chest, middle + new Vector3(x * 0.62f, 0.42f, -0.22f) * at.Chest, at.Chest * 0.3f,
                new(x * 0.3f, -0.2f, 1), 0.5f, true, 7));
    }
}
