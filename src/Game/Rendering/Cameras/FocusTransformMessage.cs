using System.Numerics;
using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Rendering.Cameras;

/// <summary>Asks the camera to look at a point of the world, from a certain side.</summary>
/// <param name="position">Comes to the middle of the window; none to stay.</param>
/// <param name="rotation">The nod of the camera (x) and where it looks (y), in degrees; none to keep both.</param>
/// <param name="sender">Who wants it.</param>
/// <param name="duration">Seconds.</param>
/// <param name="forceCamValues">The point is where the rig of the camera itself is to go, even beyond the park.</param>
/// <param name="reset">It also changes its height, until an <see cref="Park.UnfocusMessage"/> comes.</param>
public sealed class FocusTransformMessage(
    Vector3? position, Vector3? rotation, object sender, float duration = 0.3f, bool forceCamValues = false, bool reset = false)
    : MessageBase(sender)
{
    public Vector3? FocusPosition => position;
    public Vector3? FocusRotation => rotation;
    public bool ChangePosition => position is not null;

    public bool ChangeRotation => rotation is not null;

    public float TransformDuration => duration;
    public bool ForceCameraValues => forceCamValues;
    public bool Reset => reset;
}
