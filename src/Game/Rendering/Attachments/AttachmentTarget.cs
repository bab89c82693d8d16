using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.Rendering.Attachments;

/// <summary>A thing that knows where it belongs on a figure.</summary>
public sealed class AttachmentTarget : Component
{
    /// <summary>The point for all who don't name one.</summary>
    public string TargetId { get; set; } = "";
}
