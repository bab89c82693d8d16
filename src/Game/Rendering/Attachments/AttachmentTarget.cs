using System.Numerics;
using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.Rendering.Attachments;

/// <summary>A thing that knows where it belongs on a figure.</summary>
public sealed class AttachmentTarget : Component
{
    /// <summary>The point for all who don't name one.</summary>
    public string TargetId { get; set; } = "";

    /// <summary>The part by which it is held, if that is not its origin. It is then taken off by the name of that part.</summary>
    public SceneObject? TargetParent { get; set; }

    /// <summary>It strives upward, however the hand turns that holds it.</summary>
    public bool Floats { get; set; }

    protected override void OnLateUpdate(float seconds)
    {
        if (Floats) Transform.Rotation = Quaternion.Identity;
    }
}
