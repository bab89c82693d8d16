using Halvorn.Engine.Input;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.Debug.LevelDesign;

/// <summary>Turns each tree below it another way when the key L is pressed, so that a wood doesn't look stamped.</summary>
public sealed class SetRandomAtmoTreeRotation : Component
{
    protected override void OnUpdate(float seconds)
    {
        if (!World.System<InputState>().Pressed(Key.L)) return;
        foreach (var tree in Object.FindAllBelow<ModelRenderer>()) tree.Transform.Angles = new(0, 360 * Dice.Shared.NextSingle(), 0);
    }
}
