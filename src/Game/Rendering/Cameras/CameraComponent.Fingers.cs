using System.Numerics;
using Halvorn.Engine.Input;

namespace Halvorn.Fennic.Rendering.Cameras;

/// <content>Two fingers spread to come nearer, or turn the view: what they begin with is what they do until one lifts.</content>
public sealed partial class CameraComponent
{
    private float rotationAngleBuffer, zoomMagnitudeBuffer;
    private bool inputBlocked;

    /// <summary>How much nearer it comes when two fingers spread over the whole window.</summary>
    public float ZoomSpeed { get; set; } = 2;

    /// <summary>How far fingers have to spread before that counts, as a share of the window.</summary>
    public float ZoomThreshold { get; set; } = 0.1f;

    public float RotationSpeed { get; set; } = 1;

    /// <summary>How far fingers have to turn before that counts, in degrees.</summary>
    public float RotationTreshold { get; set; } = 7.5f;

    private void FollowFingers(IReadOnlyList<Touch> touches)
    {
        if (touches is not [var one, var other])
        {
            ForgetFingers();
            return;
        }
        var pixels = new Vector2(view.Pixels.Width, view.Pixels.Height);
        var now = (other.Position - one.Position) / pixels;
        var before = (other.Position - other.Delta - one.Position + one.Delta) / pixels;
        var turn = AngleBetween(before, now);
        var spread = now.Length() - before.Length();
        if (MathF.Abs(rotationAngleBuffer) > RotationTreshold) Rotate(turn * RotationSpeed, tween: false);
        else if (MathF.Abs(zoomMagnitudeBuffer) > ZoomThreshold) ZoomBy(ZoomSpeed * spread);
        else (rotationAngleBuffer, zoomMagnitudeBuffer) = (rotationAngleBuffer + turn, zoomMagnitudeBuffer + spread);
    }

    private void ForgetFingers() => rotationAngleBuffer = zoomMagnitudeBuffer = 0;

    /// <summary>In degrees, counter-clockwise on the screen.</summary>
    private static float AngleBetween(Vector2 from, Vector2 to) =>
        MathF.Atan2(from.X * to.Y - from.Y * to.X, Vector2.Dot(from, to)) * 180 / MathF.PI;
}
