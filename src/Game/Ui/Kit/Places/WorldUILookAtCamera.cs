using System.Numerics;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.Ui.Kit.Places;

/// <summary>Turns its object as the main camera is turned, so that a label in the park is always read from the front.</summary>
public sealed class WorldUILookAtCamera : Component
{
    /// <summary>The largest share of the window's height that a length of one may take up. A label that comes nearer grows no further.</summary>
    public float Largest { get; set; } = float.MaxValue;

    /// <summary>Whoever carries it may have turned in this frame, and so may the camera.</summary>
    protected override void OnLateUpdate(float seconds)
    {
        if (World.System<RenderStage>().MainCamera is not { } camera) return;
        Transform.Rotation = camera.Transform.Rotation;
        if (Largest == float.MaxValue) return;
        var seen = camera.ToViewport(Transform.Position + Transform.Up).Y - camera.ToViewport(Transform.Position).Y;
        Transform.LocalScale = new Vector3(seen > Largest ? Largest / seen : 1);
    }
}
