using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Rendering.Cameras;

/// <summary>The camera is to look at the park as it did at first.</summary>
public sealed class ResetCameraMessage(object sender, bool rotationOnly) : MessageBase(sender)
{
    /// <summary>It stays where it is, and only turns back.</summary>
    public bool RotationOnly => rotationOnly;
}
