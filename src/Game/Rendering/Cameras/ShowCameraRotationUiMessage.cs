using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Rendering.Cameras;

/// <summary>The slider that turns the camera is to be seen for a while.</summary>
public sealed class ShowCameraRotationUiMessage(object sender) : MessageBase(sender);
