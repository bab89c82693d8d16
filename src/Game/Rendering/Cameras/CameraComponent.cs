using System.Numerics;
using Halvorn.Core.Cells;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Input;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Tweening;
using Halvorn.Fennic.Features.Buildings;
using Halvorn.Fennic.Input;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Kinds;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Ui.Settings;

namespace Halvorn.Fennic.Rendering.Cameras;

/// <summary>
/// The camera of the park. It hangs on a rig that others move over the park; it comes nearer along a curve within the rig, and turns the
/// rig about the place that the player looks at.
/// </summary>
public sealed partial class CameraComponent : Component
{
    private const float ZoomStep = 0.3f, ZoomTime = 0.3f, TurnTime = 0.5f, TurnStep = -45;

    /// <summary>In a house it starts this many cells past the ticket office, or half of the view would be foyer and lawn.</summary>
    private const int IntoHouse = 4;

    /// <summary>And this much of its way further back, so that one sees that it is a house.</summary>
    private const float BackInHouse = 0.12f;

    private readonly Track way = new();
    private CameraView view = null!;
    private IMessageBus messageBus = null!;
    private IInstanceManager instances = null!;
    private Tweens tweens = null!;
    private Vector3 initialRigPosition;
    private Quaternion initialRigRotation;
    private float usualFieldOfView, adjustedAspect, lastZoom;
    private bool fixedZoom, tweening, ignoreZoomBounds;
    private ZoomCameraMessage? wayBack;

    /// <summary>
    /// The ways on which the camera comes nearer, as curves in the space of the rig: four points each, of which the inner two are leant to.
    /// </summary>
    public Vector3[] CameraZoomRigPoints { get; set; } = [];

    /// <summary>For players who want to see more of their park at once.</summary>
    public Vector3[] CameraExperimentalZoomRigPoints { get; set; } = [];

    /// <summary>For parks within a building.</summary>
    public Vector3[] CameraZoomRigPointsTerra { get; set; } = [];

    /// <summary>For a look from so near that only the game can ask for it.</summary>
    public Vector3[] CameraZoomRigPointsExtendedBounds { get; set; } = [];

    /// <summary>The way that counts for this player in this park.</summary>
    public Vector3[] CurrentZoomRigPoints =>
        InHouse ? CameraZoomRigPointsTerra
        : ServiceLocator.GetService<ISettingsManager>().Settings.UseExtendedZoom ? CameraExperimentalZoomRigPoints
        : CameraZoomRigPoints;

    /// <summary>From 0 far to 1 near. Setting it moves nothing: the next zoom goes on from there.</summary>
    public float Zoom { get; set; }

    /// <summary>How far the player has turned the view, in degrees.</summary>
    public float CameraRotationOffset { get; set; }

    /// <summary>A pointer on the screen that turns with the view.</summary>
    public Transform? MoveArrows { get; set; }

    public CameraView View => view;

    /// <summary>What carries the camera.</summary>
    public Transform Rig => Object.Parent!.Transform;

    /// <summary>Where the middle of the window shows the ground.</summary>
    public Vector3 GetCurrentWorldViewPosition() => view.ViewportRay(new(0.5f)).Ground() ?? Transform.Position with { Y = 0 };

    /// <summary>Brings it nearer (or away) at once, if nothing else moves it.</summary>
    public void ZoomBy(float change)
    {
        if (change != 0 && !tweening) SetCameraZoom(Math.Clamp(Zoom + change, 0, 1));
    }

    /// <summary>The nearest zoom at which something in the middle of the view takes up no more than a share of the window.</summary>
    public float ZoomToSee(Vector3 size, float share)
    {
        var (rig, target) = (CurrentRig, GetCurrentWorldViewPosition());
        var (across, slope) = (new Vector2(size.X, size.Z).Length(), Math.Abs(Transform.Forward.Y));
        var high = Math.Max(across * slope + size.Y * MathF.Sqrt(1 - slope * slope), across / adjustedAspect);
        var distance = high / share / 2 / MathF.Tan(float.DegreesToRadians(view.FieldOfView / 2));
        return Enumerable.Range(0, 101).Select(static step => step / 100f)
            .LastOrDefault(zoom => Vector3.Distance(Vector3.Transform(rig.At(zoom), Rig.ToWorld), target) >= distance);
    }

    /// <summary>Turns the view.</summary>
    /// <param name="direction">Degrees, clockwise seen from above.</param>
    /// <returns>False if the camera is on its way elsewhere.</returns>
    public bool Rotate(float direction, bool tween)
    {
        if (Object.Parent!.Tweening()) return false;
        AdjustRotationOffset(direction);
        if (tween) GlideAround(direction);
        else Turn(direction);
        return true;
    }

    /// <summary>Turns the view by one step, for a button.</summary>
    public void Rotate() => Rotate(TurnStep, tween: true);

    /// <summary>Counts a turn that something else has made.</summary>
    public void AdjustRotationOffset(float direction) => CameraRotationOffset = (CameraRotationOffset + direction) % 360;

    protected override void OnCreate()
    {
        view = Object.Find<CameraView>()!;
        usualFieldOfView = view.FieldOfView;
        (initialRigPosition, initialRigRotation) = (Rig.LocalPosition, Rig.LocalRotation);
        tweens = World.System<Tweens>();
        instances = ServiceLocator.GetService<IInstanceManager>();
        messageBus = ServiceLocator.GetService<IMessageBus>();
        messageBus.Subscribe<ZoomCameraMessage>(OnZoomCamera);
        messageBus.Subscribe<ResetCameraMessage>(OnResetCamera);
        messageBus.Subscribe<BlockInputMessage>(message => inputBlocked = message.Blocked);
        messageBus.Subscribe<ChangeCameraRaycastLayerMessage>(OnChangeRaycastLayer);
    }

    protected override void OnUpdate(float seconds)
    {
        FitScreen();
        if (!inputBlocked) FollowFingers(World.System<InputState>().Touches);
    }

    /// <summary>The player may change the shape of the window at any time.</summary>
    private void FitScreen()
    {
        var pixels = view.Pixels;
        var aspect = (float)pixels.Width / Math.Max(pixels.Height, 1);
        if (aspect == adjustedAspect) return;
        adjustedAspect = aspect;
        view.FieldOfView = usualFieldOfView;
        view.AdjustFoV();
    }

    private void Turn(float degrees)
    {
        Rig.TurnAround(GetCurrentWorldViewPosition(), Vector3.UnitY, degrees);
        MoveArrows?.LocalRotation *= Quaternion.CreateFromAxisAngle(Vector3.UnitZ, float.DegreesToRadians(degrees));
    }

    private void GlideAround(float direction)
    {
        tweening = true;
        var turned = 0f;
        tweens.Start(Object.Parent, 0, direction, TurnTime, angle =>
        {
            Turn(angle - turned);
            turned = angle;
        }).Ease(Easing.InOutCubic).OnDone(EndTween);
    }

    /// <summary>The player goes on looking at the same place.</summary>
    private void SetCameraZoom(float zoom)
    {
        var target = GetCurrentWorldViewPosition();
        Zoom = zoom;
        Transform.LocalPosition = CurrentRig.At(zoom);
        Transform.LookAt(target);
    }

    private bool InHouse => instances.Current?.ParkManager.ParkTemplate.Type.IsSpecial() == true;

    private Track CurrentRig
    {
        get
        {
            // Testers move the points while the game runs.
            way.SetCurves(ignoreZoomBounds ? CameraZoomRigPointsExtendedBounds : CurrentZoomRigPoints);
            return way;
        }
    }

    private void OnZoomCamera(ZoomCameraMessage message)
    {
        // Who changes his mind while the camera is still coming nearer gets back all the same.
        if (message.Type == ZoomType.REVERT && fixedZoom) tweens.Cancel(this, callDone: true);
        // A view that turns has to come to rest first.
        if (tweening && message.Type == ZoomType.REVERT) wayBack = message;
        if (tweening || message.Type == ZoomType.REVERT && !fixedZoom) return;
        var target = Math.Clamp(message.Type switch
        {
            ZoomType.IN => Zoom + ZoomStep,
            ZoomType.OUT => Zoom - ZoomStep,
            ZoomType.FIXED => message.NewZoomValue,
            _ => lastZoom,
        }, 0, 1);
        fixedZoom = message.Type == ZoomType.FIXED || fixedZoom && message.Type != ZoomType.REVERT;
        lastZoom = Zoom;
        ignoreZoomBounds = message.IgnoreBounds;
        if (message.UseTween)
        {
            tweening = true;
            tweens.Start(this, Zoom, target, ZoomTime, SetCameraZoom).Ease(Easing.OutSine).OnDone(EndTween);
        }
        else
        {
            SetCameraZoom(target);
            ignoreZoomBounds = false;
        }
    }

    private void EndTween()
    {
        tweening = ignoreZoomBounds = false;
        if (wayBack is not { } message) return;
        wayBack = null;
        OnZoomCamera(message);
    }

    private void OnResetCamera(ResetCameraMessage message)
    {
        if (message.RotationOnly)
        {
            Rotate(-CameraRotationOffset, tween: true);
            return;
        }
        tweens.Cancel(this);
        Object.Parent!.CancelTweens();
        wayBack = null;
        EndTween();
        CameraRotationOffset = 0;
        Rig.LocalRotation = initialRigRotation;
        (Transform.LocalPosition, Transform.LocalRotation) = (Vector3.Zero, Quaternion.Identity);
        Zoom = NearestZoom();
        if (InHouse) SetCameraZoom(Zoom - BackInHouse);
        ForgetFingers();
        if (instances.Current?.ParkManager.ParkData?.ParkType == ParkType.Main) Rig.LocalPosition = initialRigPosition;
        else if (Entrance is { } entrance) messageBus.Publish(new FocusMessage(entrance, this, tween: false));
    }

    /// <summary>Where on its way the camera starts.</summary>
    private float NearestZoom()
    {
        var rig = CurrentRig;
        return Enumerable.Range(0, 101).Select(static step => step / 100f).MinBy(zoom => rig.At(zoom).LengthSquared());
    }

    /// <summary>The middle of the building that visitors come to first.</summary>
    private Cell? Entrance
    {
        get
        {
            var office = instances.Current?.EntityManager.GetEntitiesOfType(GameEntityTypeZaz.BUILDINGS)
                .FirstOrDefault(static building => building.GetModule<BuildingDataProvider>()?.BuildingType == BuildingType.TICKET_OFFICE);
            if (office is null) return null;
            office.Spatial.OccupiedCells.CalcBarycenter(out var x, out var y);
            return Cell.GetCell((int)x, (int)y + (InHouse ? IntoHouse : 0));
        }
    }

    private void OnChangeRaycastLayer(ChangeCameraRaycastLayerMessage message) => World.System<InputState>().SceneLayers =
        message.SelectedLayers is [ChangeCameraRaycastLayerMessage.Layer.All]
            ? Layers.Everything : Layers.Mask([.. message.SelectedLayers.Select(static layer => layer.ToString())]);
}
