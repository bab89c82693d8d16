using System.Numerics;
using Halvorn.Core.Cells;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Input;
using Halvorn.Engine.Tweening;
using Halvorn.Fennic.Features.Extensions;
using Halvorn.Fennic.Input.ContextMenus;
using Halvorn.Fennic.Park;
using Halvorn.Fennic.Rendering.Cameras;

namespace Halvorn.Fennic.Input.Park;

/// <content>
/// Moves the view over the park: by a drag that coasts, at the rim of the window while another mode drags something, by keys and with the
/// wheel. The place that was grabbed stays under the pointer, and the middle of the window stays in the park.
/// </content>
public sealed partial class ParkInputComponent
{
    /// <summary>Cells a second at the very rim of the window, which a hand can follow, and how far from its middle that begins, as a share.</summary>
    private const float MaxBorderScrollCellsPerSecond = 8, MinBorderScrollDistanceFromCenter = 0.4f;

    /// <summary>Seconds that the pointer stays there before the view moves. Who only passes means what he sees.</summary>
    private const float BorderScrollPause = 0.5f;

    private const float HalfTurn = 180, WheelStep = 0.12f, WheelTime = 0.12f;

    private static readonly Key[]
        Up = [Key.Up, Key.W], Down = [Key.Down, Key.S], Left = [Key.Left, Key.A], Right = [Key.Right, Key.D],
        RotateLeft = [Key.Q], RotateRight = [Key.E];

    private readonly InertiaScrolling inertia = new(dragNormPerSecond: 3, dtMax: 0.25f);
    private IExtensionManager extensions = null!;
    private Vector3 dragStartWorld, currentDrag, borderScroll;
    private Gesture? scrolling;
    private bool rotatingByMouse, inputBlocked, firstTimeScrolling = true;
    private float? wheelGoal;
    private float wheelPace, secondsAtBorder;

    /// <summary>Cells a second.</summary>
    public float KeyScrollSpeed { get; set; } = 20;

    /// <summary>Degrees a second.</summary>
    public float KeyRotateSpeed { get; set; } = 30;

    /// <summary>Where the middle of the window shows the ground.</summary>
    public Vector3 GetCurrentWorldViewPosition() => CameraComponent.GetCurrentWorldViewPosition();

    public Cell GetCurrentWorldViewCell() => GetCurrentWorldViewPosition().FromWorldToCell();

    /// <summary>As much of a way as the middle of the window can go without leaving the park.</summary>
    public Vector3 ClampedOffset(Vector3 offset)
    {
        var bounds = focusing.FocusedBounds ?? extensions.GetAccessibleBounds();
        if (bounds.Area == 0) return offset;
        var view = GetCurrentWorldViewPosition();
        return offset with
        {
            X = Math.Clamp(view.X + offset.X, bounds.X, bounds.X2) - view.X,
            Z = Math.Clamp(view.Z + offset.Z, bounds.Y, bounds.Y2) - view.Z,
        };
    }

    /// <summary>The view stands still, wherever it was going.</summary>
    public void StopRunningMovement()
    {
        inertia.Reset();
        focusing.CancelCameraTransformTweening();
    }

    /// <summary>Grabs the place under the pointer, which stays there while the view is dragged.</summary>
    public void SnapshotPosition()
    {
        Look();
        dragStartWorld = currentWorldPos;
    }

    /// <summary>A drag that has begun on a pin is one of the park. It gets all the rest, since the pin may leave the window on the way.</summary>
    public void TakeOver(Gesture gesture)
    {
        gesture.HandOver(Object);
        OnBeginDrag(gesture);
    }

    public void OnBeginDrag(Gesture gesture)
    {
        if (gesture.Button == PointerButton.Middle) return;
        if (gesture.Button == PointerButton.Right && Override is not { AllowRotating: false })
        {
            rotatingByMouse = true;
            return;
        }
        if (gesture.Button == PointerButton.Left && Override is { AllowScroll: false } || ManyFingers) return;
        // The running mode wants to drag something there itself.
        if (!active && inputManager.Handles(GetCurrentCell())) return;
        (scrolling, holdDownTriggered, holdDownEntity) = (gesture, false, null);
        focusing.CancelCameraTransformTweening();
        SnapshotPosition();
        bus.Publish(new HideContextMenuMessage(this));
    }

    public void OnDrag(Gesture gesture)
    {
        if (gesture.Button == PointerButton.Middle || scrolling is not null && scrolling != gesture) return;
        Look();
        if (scrolling is not null) Scroll();
        else if (rotatingByMouse)
        {
            if (!inputBlocked) CameraComponent.Rotate(gesture.Step.X / CameraComponent.View.Pixels.Width * HalfTurn, tween: false);
        }
        else if (!pinching)
        {
            inputManager.InjectCurrentCell(CellAt(currentWorldPos));
            borderScroll = BorderScroll();
        }
    }

    public void OnEndDrag(Gesture gesture)
    {
        if (scrolling == gesture) scrolling = null;
        if (rotatingByMouse) bus.Publish(new ShowCameraRotationUiMessage(this));
        rotatingByMouse = false;
        borderScroll = Vector3.Zero;
    }

    public bool OnWheel(Vector2 steps)
    {
        if (inputBlocked || Override is { AllowScroll: false }) return true;
        // Near the ground, a small way is a great change.
        var from = wheelGoal ?? CameraComponent.Zoom;
        wheelGoal = Math.Clamp(from + steps.Y * WheelStep * (1.2f - from), 0, 1);
        return true;
    }

    private void Scroll()
    {
        if (ManyFingers)
        {
            // They zoom or turn; the one that stays goes on from where it is then.
            dragStartWorld = currentWorldPos;
            return;
        }
        var delta = dragStartWorld - currentWorldPos;
        currentDrag = Override?.OverrideDeltaDrag(delta) ?? delta;
        if (!firstTimeScrolling) return;
        firstTimeScrolling = false;
        bus.Publish(new FirstTimeScrollingMessage(this));
    }

    private void MoveView(float seconds)
    {
        FollowWheel(seconds);
        var drag = Override is { AllowInertia: false }
            ? currentDrag : inertia.Advance(scrolling is not null, currentDrag, MathF.Max(seconds, 0.02f));
        currentDrag = Vector3.Zero;
        // What is dragged may be gone while the pointer is still held there.
        secondsAtBorder = borderScroll != Vector3.Zero && inputManager.SchouldScrollAtBorder ? secondsAtBorder + seconds : 0;
        Move((secondsAtBorder > BorderScrollPause ? borderScroll * seconds : Vector3.Zero) + drag);
        if (inputBlocked || World.System<CanvasStage>().Front is not null) return;

        var keys = new Vector3(Held(Right) - Held(Left), 0, Held(Up) - Held(Down)) * KeyScrollSpeed * seconds;
        if (keys != Vector3.Zero && ContextMenuOpen) bus.Publish(new HideContextMenuMessage(this));
        Move(AsSeen(keys));
        var turn = (Held(RotateLeft) - Held(RotateRight)) * KeyRotateSpeed * seconds;
        if (turn != 0) CameraComponent.Rotate(turn, tween: false);
        if (input.Pressed(Key.Home)) bus.Publish(new ResetCameraMessage(this, rotationOnly: true));
    }

    private void Move(Vector3 offset)
    {
        if (offset == Vector3.Zero) return;
        CameraComponent.Rig.Position += Override is { IgnoreBounds: true } ? offset : ClampedOffset(offset);
    }

    /// <summary>The camera glides to the distance that the wheel asks for, toward the place under the pointer.</summary>
    private void FollowWheel(float seconds)
    {
        if (wheelGoal is not { } goal) return;
        Look();
        var (zoom, held) = (CameraComponent.Zoom, currentWorldPos);
        CameraComponent.ZoomBy(Damping.Follow(zoom, goal, ref wheelPace, WheelTime, seconds) - zoom);
        // It is there, or something else moves the camera.
        if (MathF.Abs(CameraComponent.Zoom - goal) < 0.001f || CameraComponent.Zoom == zoom) (wheelGoal, wheelPace) = (null, 0);
        Look();
        Move(held - currentWorldPos);
    }

    /// <summary>Nothing in the inner four fifths of the window, and faster the nearer the pointer comes to the rim.</summary>
    private Vector3 BorderScroll()
    {
        var pixels = CameraComponent.View.Pixels;
        var share = new Vector2((input.Position.X - pixels.X) / pixels.Width, (input.Position.Y - pixels.Y) / pixels.Height);
        var factor = 0.2f + 0.8f * (1 - CameraComponent.Zoom / 1.5f);
        return AsSeen(new Vector3(Speed(share.X), 0, Speed(share.Y)) * factor);

        static float Speed(float share)
        {
            var away = MathF.Abs(share - 0.5f) - MinBorderScrollDistanceFromCenter;
            return MathF.CopySign(
                MathF.Max(0, away) * MaxBorderScrollCellsPerSecond / (0.5f - MinBorderScrollDistanceFromCenter), share - 0.5f);
        }
    }

    /// <summary>A way across the window, from left to right (x) and away from the player (z), as a way over the ground.</summary>
    private Vector3 AsSeen(Vector3 way) =>
        Vector3.Transform(way, Quaternion.CreateFromAxisAngle(Vector3.UnitY, CameraComponent.Rig.Yaw * MathF.PI / 180));

    private int Held(Key[] keys)
    {
        foreach (var key in keys)
            if (input.Held(key)) return 1;
        return 0;
    }
}
