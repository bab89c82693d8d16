using System.Numerics;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.Rendering.Houses;

/// <summary>A wall that sinks into the ground while the camera is behind it, so that it never hides what is in the house.</summary>
public sealed class CutawayWall : Component
{
    /// <summary>How far it sinks, in cells, and how long that takes.</summary>
    private const float Depth = 11, Seconds = 0.35f;

    /// <summary>It begins to sink this far before the camera has reached it.</summary>
    private const float Ahead = 1.5f;

    /// <summary>From 0 to 1; none before the camera was first looked for.</summary>
    private float? raised;

    protected override void OnLateUpdate(float seconds)
    {
        if (World.System<RenderStage>().MainCamera is not { } camera) return;
        var wanted = Vector3.Dot(Transform.Position - camera.Eye, Transform.Forward) > Ahead ? 1f : 0;
        if (raised == wanted) return;
        var share = raised is { } before ? before + Math.Clamp(wanted - before, -seconds / Seconds, seconds / Seconds) : wanted;
        raised = share;
        Transform.LocalPosition = new Vector3(0, -Depth * (1 - share) * (1 - share), 0);
    }
}
