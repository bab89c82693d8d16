using System.Numerics;
using Halvorn.Core.Application;
using Halvorn.Core.Cells;
using Halvorn.Core.Messages;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Tweening;
using Halvorn.Fennic.Park;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Rendering.Cameras;

namespace Halvorn.Fennic.Input.Park;

/// <summary>Brings the camera to where something wants the player to look, and keeps him there if it has to.</summary>
public sealed class FocusingController
{
    private const float FocusTime = 0.3f;

    private readonly ParkInputComponent park;
    private readonly SceneObject rigObject;
    private readonly Transform camera, rig;
    private Tween? running;
    private Action<float>? goTo;
    private float previousHeight;
    private bool reset;

    public FocusingController(ParkInputComponent park, CameraComponent camera, IMessageBus messageBus)
    {
        (this.park, this.camera, rig, rigObject) = (park, camera.Transform, camera.Rig, camera.Object.Parent!);
        messageBus.Subscribe<FocusMessage>(OnFocus);
        messageBus.Subscribe<UnfocusMessage>(_ => OnUnfocus());
        messageBus.Subscribe<FocusTransformMessage>(OnFocusTransform);
        // Whoever asked for it is gone with the park.
        messageBus.Subscribe<ParkSwitchStartedMessage>(_ => OnUnfocus());
        messageBus.Subscribe<DeInitializeApplicationMessage>(_ => OnUnfocus());
    }

    /// <summary>Nothing in the park can be selected.</summary>
    public bool IsInteractionLocked { get; private set; }

    /// <summary>Where the player can look; none for the whole park.</summary>
    public Rectangle2D? FocusedBounds { get; private set; }

    /// <summary>The camera stays where it is, and nobody is called.</summary>
    /// <param name="forceFinishValues">It jumps to where it was going first.</param>
    public void CancelCameraTransformTweening(bool forceFinishValues = false)
    {
        if (forceFinishValues) goTo?.Invoke(1);
        running?.Cancel();
        goTo = null;
    }

    private void OnFocus(FocusMessage message)
    {
        park.StopRunningMovement();
        var viewed = park.GetCurrentWorldViewPosition();
        var delta = new Vector3(message.Cell.X - MathF.Floor(viewed.X), 0, message.Cell.Y - MathF.Floor(viewed.Z));
        if (message.Tween) FocusTransform(park.ClampedOffset(delta), null, message.OnFocused, FocusTime);
        else rig.Position += delta;
        (IsInteractionLocked, FocusedBounds) = (message.LockInputAfterwards, message.FocusedBounds);
    }

    private void OnFocusTransform(FocusTransformMessage message)
    {
        park.StopRunningMovement();
        if (message.Reset && !reset) (reset, previousHeight) = (true, rig.Position.Y);
        Vector3? move = null;
        if (message.FocusPosition is { } position)
        {
            move = position - (message.ForceCameraValues ? rig.Position : park.GetCurrentWorldViewPosition());
            if (!message.Reset) move = move.Value with { Y = 0 };
            if (!message.ForceCameraValues) move = park.ClampedOffset(move.Value);
        }
        FocusTransform(move, message.FocusRotation, null, message.TransformDuration);
    }

    /// <summary>It rises or sinks back to where it was; it keeps its place over the park.</summary>
    private void OnUnfocus()
    {
        (IsInteractionLocked, FocusedBounds) = (false, null);
        if (!reset) return;
        reset = false;
        CancelCameraTransformTweening();
        FocusTransform(new Vector3(0, previousHeight - rig.Position.Y, 0), null, null, 0);
    }

    /// <param name="move">How far the rig goes.</param>
    /// <param name="rotation">The nod of the camera and the turn of both.</param>
    private void FocusTransform(Vector3? move, Vector3? rotation, Func<Cell?, bool>? callback, float duration)
    {
        if (move is null or { X: 0, Y: 0, Z: 0 } && rotation is null)
        {
            callback?.Invoke(null);
            return;
        }
        var (from, turnedFrom, cameraFrom) = (rig.Position, rig.Angles, camera.Angles);
        goTo = share =>
        {
            if (move is { } way) rig.Position = from + way * share;
            if (rotation is not { } target) return;
            rig.Angles = turnedFrom with { Y = Between(turnedFrom.Y, target.Y, share) };
            camera.Angles = new(Between(cameraFrom.X, target.X, share), rig.Angles.Y, 0);
        };
        running = rigObject.World.System<Tweens>().Start(rigObject, duration, goTo).Ease(Easing.InOutCubic).OnDone(() =>
        {
            goTo = null;
            callback?.Invoke(park.GetCurrentCell());
        });
    }

    /// <summary>The short way around.</summary>
    private static float Between(float from, float to, float share) => from + MathF.IEEERemainder(to - from, 360) * share;
}
