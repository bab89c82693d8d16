using Halvorn.Engine.Scene;
using Halvorn.Engine.Sketching;
using SkiaSharp;

namespace Halvorn.Fennic.Debug.Pages.Testing;

/// <summary>Draws the box of a collider for as long as it is there.</summary>
internal sealed class CollisionVisualizer(BoxCollider collider) : Component
{
    protected override void OnLateUpdate(float seconds)
    {
        if (collider.Exists()) World.System<Wires>().Box(collider.Box, SKColors.Lime, collider.Transform.ToWorld);
    }
}
