/*
 * Sets the height anew from the surface in each frame, so the swing never adds up.
 */
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Rendering.Grounds;

namespace Halvorn.Fennic.Rendering;

/// <summary>Bobs on the water.</summary>
public sealed class Floating : Component
{
    private const double Beat = 1.6;
    private const float Reach = 0.04f;

    protected override void OnUpdate(float seconds)
    {
        var place = Transform.Position;
        // Its x shifts the phase, so neighbours along x don't bob in step.
        Transform.Position = place with { Y = ParkHeights.OnSurface(place).Y + Reach * (float)Math.Sin(World.Clock.Time * Beat + place.X) };
    }
}
