using Halvorn.Core.Messages;
using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.Rendering.Attachments;

/// <summary>A thing has been hung on a figure in the park.</summary>
public sealed class AttachMessage(object sender, AttachmentController point, SceneObject thing) : MessageBase(sender)
{
    public AttachmentController AttachmentController => point;
    public SceneObject AttachedSceneObject => thing;
}
