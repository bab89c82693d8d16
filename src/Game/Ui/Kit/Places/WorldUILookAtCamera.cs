using System.Numerics;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.Ui.Kit.Places;

/// <summary>Turns its object as the main camera is turned, so that a label in the park is always read from the front.</summary>
public sealed class WorldUILookAtCamera : Component
{
    /// <summary>The share of the window's height that a length of one always takes up. Without it, a label grows from near.</summary>
    public float? SeenSize { get; set; }

    /// <summary>Whoever carries it may have turned in this frame, and so may the camera.</summary>
    protected override void OnLateUpdate(float seconds)
    {
        if (World.System<RenderStage>().MainCamera is not { } camera) return;
        Transform.Rotation = camera.Transform.Rotation;
        if (SeenSize is not { } wanted) return;
        var seen = camera.ToViewport(Transform.Position + Transform.Up).Y - camera.ToViewport(Transform.Position).Y;
        if (seen > 0) Transform.LocalScale = new Vector3(wanted / seen);
    }
}
