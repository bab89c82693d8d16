using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Rendering.Cameras;

/// <summary>Asks the camera to come nearer or go farther away.</summary>
/// <param name="sender">Who wants it.</param>
/// <param name="type">How.</param>
/// <param name="newZoom">Where to, from 0 far to 1 near; only for <see cref="ZoomType.FIXED"/>.</param>
/// <param name="useTween">It glides there.</param>
/// <param name="ignoreBounds">It may come nearer than players can bring it.</param>
public sealed class ZoomCameraMessage(object sender, ZoomType type, float newZoom = 0, bool useTween = true, bool ignoreBounds = false)
    : MessageBase(sender)
{
    public ZoomType Type => type;
    public float NewZoomValue => newZoom;
    public bool UseTween => useTween;
    public bool IgnoreBounds => ignoreBounds;
}
