using System.Collections;
using System.Numerics;
using Halvorn.Core.Application;
using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Core.Input;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;
using Halvorn.Engine.Tweening;
using Halvorn.Fennic.Input.Park;
using Halvorn.Fennic.Park;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Rendering.Cameras;
using Halvorn.Fennic.Rendering.Grounds;
using Halvorn.Fennic.Ui.Pins;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Input.FrontView;

/// <summary>Lets the player look into an enclosure from its long side, as a visitor does, and go along it.</summary>
public class FrontViewInputMode : InputMode, ICameraInputOverride
{
    /// <summary>The layer of the people, who would stand in the way.</summary>
    public const string Characters = "Characters";

    private const float ClippingDistance = 8, CamLookDownRotation = 10, MovementBorderWidth = 4, TransitionTime = 0.3f;

    private readonly GameEntity enclosure;
    private readonly IMessageBus bus;
    private readonly List<MessageSubscriptionToken> tokens = [];
    private readonly ParkInputComponent park = ParkInputComponent.Instance;
    private (Vector3 Position, Vector3 Rotation, float Zoom, float Near, int Layers) before;

    /// <summary>The direction of the front, and from where to where the camera goes along it.</summary>
    private Vector3 along;
    private (float Low, float High) range;

    private bool arrived;
    private Routine? wayThere, wayBack;

    public FrontViewInputMode(GameEntity enclosure, IMessageBus? bus = null)
    {
        (this.enclosure, this.bus) = (enclosure, bus ?? ServiceLocator.GetService<IMessageBus>());
        var rotation = new Vector3(Camera.Transform.Angles.X, Camera.Rig.Yaw, 0);
        before = (Camera.Rig.Position, rotation, Camera.Zoom, Camera.View.Near, Camera.View.Layers);
    }

    public override bool ShouldScrollAtBorder => false;
    public bool AllowScroll => true;
    public bool AllowRotating => false;
    public bool AllowInertia => false;
    public bool IgnoreBounds => true;

    private CameraComponent Camera => park.CameraComponent;

    public override void Start()
    {
        tokens.Add(bus.Subscribe<ParkSwitchStartedMessage>(_ => Abandon()));
        tokens.Add(bus.Subscribe<DeInitializeApplicationMessage>(_ => Abandon()));
        wayThere = park.StartRoutine(GoThere());
        bus.Publish(new HideAllWindowsMessage(this));
        bus.Publish(new Navigate(this, typeof(FrontViewFrameWindow), mode: WindowMode.None));
        ClearView(true);
    }

    public override bool IsHotZone(Cell cell) => false;

    public Vector3 OverrideDeltaDrag(Vector3 delta)
    {
        if (!arrived) return Vector3.Zero;
        var now = Vector3.Dot(Camera.Transform.Position, along);
        return along * (Math.Clamp(now + Vector3.Dot(delta, along), range.Low, range.High) - now);
    }

    protected override void CommitInternal() { }

    protected override void CancelInternal() { }

    protected override void CleanUp()
    {
        wayBack = park.StartRoutine(GoBack());
        bus.Publish(new Navigate(this, typeof(FrontViewFrameWindow), NavigateAction.Close));
    }

    /// <summary>Where the rig of the camera goes: before the middle of that long side which the player sees already.</summary>
    private (Vector3 Position, Vector3 Rotation) FocusLongEnclosureSite()
    {
        var cells = enclosure.Spatial.OccupiedCells.Bounds;
        // A tank stands on a cabinet, which would fill half of the window. From this height its glass is in the middle.
        var height = before.Position.Y + ParkHeights.EnclosureFloor / 2;
        Vector3 size = new(cells.Width, 0, cells.Height), middle = new Vector3(cells.X, height, cells.Y) + size / 2;
        (along, var inward) = enclosure.Spatial.Rotation % 180 == 0 ? (Vector3.UnitX, Vector3.UnitZ) : (Vector3.UnitZ, Vector3.UnitX);
        var depth = Vector3.Dot(size, inward);
        if (Vector3.Dot(Camera.Transform.Forward, inward) < 0) inward = -inward;

        // Before a front that is narrower than both borders, the camera stays in the middle.
        var (centre, play) = (Vector3.Dot(middle, along), MathF.Max(0, Vector3.Dot(size, along) / 2 - MovementBorderWidth));
        range = (centre - play, centre + play);
        var distance = depth / 2 + Camera.CameraZoomRigPointsExtendedBounds[3].Z;
        return (middle - inward * distance, new(CamLookDownRotation, float.RadiansToDegrees(MathF.Atan2(inward.X, inward.Z)), 0));
    }

    private IEnumerator GoThere()
    {
        yield return Wait.EndOfFrame;
        // The menu that led here had raised the camera, and has let it down by now.
        before.Position.Y = Camera.Rig.Position.Y;
        var (position, rotation) = FocusLongEnclosureSite();
        yield return Glide(position, rotation, 1, ignoreBounds: true);
        (Camera.View.Near, Camera.View.Layers) = (ClippingDistance, before.Layers & ~Layers.Mask(Characters));
        arrived = true;
    }

    private IEnumerator GoBack()
    {
        yield return Wait.Until(() => arrived);
        Camera.View.Near = before.Near;
        yield return Glide(before.Position, before.Rotation, before.Zoom, ignoreBounds: false);
        // The last step is taken in the next frame, and giving up the focus would cancel it.
        yield return null;
        FinishedCleanUp();
    }

    private IEnumerator Glide(Vector3 position, Vector3 rotation, float zoom, bool ignoreBounds)
    {
        // The camera takes no new zoom while it is on its way to another.
        yield return Wait.Until(() => !park.World.System<Tweens>().Any(Camera));
        bus.Publish(new ZoomCameraMessage(this, ZoomType.FIXED, zoom, useTween: true, ignoreBounds));
        bus.Publish(new FocusTransformMessage(position, rotation, this, TransitionTime, forceCamValues: true, reset: true));
        yield return Wait.Seconds(TransitionTime + 0.01);
        // A press on the park stops the camera wherever it is.
        bus.Publish(new FocusTransformMessage(position, rotation, this, 0, forceCamValues: true, reset: true));
    }

    /// <summary>The park goes away, and there is no time for the way back.</summary>
    private void Abandon()
    {
        if (wayBack is null) ServiceLocator.GetService<IInputManager>().StopInputMode(InputModeStop.Cancel);
        park.StopRoutine(wayThere);
        park.StopRoutine(wayBack);
        Camera.Rig.Position = before.Position;
        bus.Publish(new ResetCameraMessage(this, rotationOnly: false));
        FinishedCleanUp();
    }

    private void FinishedCleanUp()
    {
        foreach (var token in tokens) token.Dispose();
        (Camera.View.Near, Camera.View.Layers) = (before.Near, before.Layers);
        bus.Publish(new UnfocusMessage(this));
        ClearView(false);
    }

    private void ClearView(bool clear)
    {
        bus.Publish(new BlockInputMessage(this, clear));
        bus.Publish(new ChangeParkUiVisibilityMessage(this, !clear));
        PinUIRenderManager.Instance?.SetHidden(this, clear);
    }
}
