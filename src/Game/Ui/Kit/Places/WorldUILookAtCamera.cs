using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.Ui.Kit.Places;

/// <summary>Turns its object as the main camera is turned, so that a label in the park is always read from the front.</summary>
public sealed class WorldUILookAtCamera : Component
{
    /// <summary>Whoever carries it may have turned in this frame, and so may the camera.</summary>
    protected override void OnLateUpdate(float seconds)
    {
        if (World.System<RenderStage>().MainCamera is { } camera) Transform.Rotation = camera.Transform.Rotation;
    }
}
