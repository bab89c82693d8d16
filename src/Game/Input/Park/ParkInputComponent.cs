using System.Numerics;
using Halvorn.Core.Application;
using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Core.Input;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Input;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Features.Extensions;
using Halvorn.Fennic.Features.Shop.Browsing;
using Halvorn.Fennic.Input.ContextMenus;
using Halvorn.Fennic.Input.Interaction;
using Halvorn.Fennic.Input.Placing.Bar;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Rendering.Cameras;
using Halvorn.Fennic.Rendering.Entities;
using Halvorn.Fennic.Rendering.Grounds;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Input.Park;

/// <summary>
/// Turns what the pointer does over the park into cells and entities for the running mode. When no other mode runs it is the mode itself:
/// then a click selects what stands there, and a drag moves the view.
/// </summary>
public sealed partial class ParkInputComponent
    : Component, IInputMode, IWorldPositionProvider, IPressTarget, IClickTarget, IDragTarget, IHoverTarget, IWheelTarget
{
    private const float HoldDownTriggerTime = 0.6f;

    private IMessageBus bus = null!;
    private IInputManager inputManager = null!;
    private IInstanceManager instances = null!;
    private FocusingController focusing = null!;
    private InputState input = null!;
    private Vector3 currentWorldPos;
    private bool active, pressedInMode, holdDownTriggered, pinching;
    private float holdDownTime;
    private GameEntity? holdDownEntity;
    private IClickableSceneObject? lastClicked;
    private Gesture? hovering;
    private SceneObject? hovered;

    public static ParkInputComponent Instance { get; private set; } = null!;

    public CameraComponent CameraComponent { get; set; } = null!;

    /// <summary>A menu is open around something in the park.</summary>
    public bool ContextMenuOpen { get; private set; }

    public bool ShouldScrollAtBorder => false;

    private ICameraInputOverride? Override => inputManager.GetCurrentInputMode() as ICameraInputOverride;

    /// <summary>The cell under the pointer, or the last one if it has left the park.</summary>
    public Cell GetCurrentCell()
    {
        Look();
        return CellAt(currentWorldPos);
    }

    /// <summary>The same on ground that lies higher; none if the pointer is not over the park.</summary>
    public Cell? GetCurrentCellOnHigherGround(float elevation) =>
        PointerIsOverPark && CameraComponent.View.Ray(input.Position).Ground(elevation) is { } point ? CellAt(point) : null;

    protected override void OnCreate()
    {
        Instance = this;
        input = World.System<InputState>();
        instances = ServiceLocator.GetService<IInstanceManager>();
        extensions = ServiceLocator.GetService<IExtensionManager>();
        inputManager = ServiceLocator.GetService<IInputManager>();
        inputManager.DefaultInputMode = this;
        inputManager.StopInputMode(InputModeStop.Cancel);
        inputManager.WorldView = this;
        bus = ServiceLocator.GetService<IMessageBus>();
        bus.Subscribe<DeInitializeApplicationMessage>(_ => (holdDownEntity, ContextMenuOpen, firstTimeScrolling) = (null, false, true));
        bus.Subscribe<ContextMenuOpenedMessage>(_ => ContextMenuOpen = true);
        bus.Subscribe<ContextMenuClosedMessage>(_ => ContextMenuOpen = false);
        bus.Subscribe<BlockInputMessage>(message => inputBlocked = message.Blocked);
        focusing = new FocusingController(this, CameraComponent, bus);
    }

    protected override void OnUpdate(float seconds)
    {
        pinching &= input.Touches.Count > 0;
        HoldDown(seconds);
        TellHovered();
        MoveView(seconds);
        FollowPointer();
    }

    /// <summary>The pointer may still hold what the last mode was about. Letting that go is no click.</summary>
    public void Start()
    {
        active = true;
        (lastClicked, holdDownEntity) = (null, null);
    }

    public void Commit() => active = false;
    public void Cancel() => active = false;
    public void SetCurrentCell(Cell? cell) { }
    public void SetDown(bool down, Cell cell, GameEntity? entity) { }
    public bool IsHotZone(Cell cell) => true;

    public void OnClicked(Cell cell)
    {
        if (!focusing.IsInteractionLocked) lastClicked?.OnClicked();
    }

    public void OnEntitySelected(GameEntity entity)
    {
        if (active && !focusing.IsInteractionLocked) entity.GetModule<EntityInteractionModule>()?.Interact(InteractionType.Click);
    }

    public void OnEntityHeldDown(GameEntity entity) => entity.GetModule<EntityInteractionModule>()?.Interact(InteractionType.HeldDown);

    public void OnPress(Gesture gesture)
    {
        if (gesture.Button != PointerButton.Left) return;
        // From the second finger on until all are lifted, they belong to the camera.
        if (pinching = ManyFingers)
        {
            holdDownEntity = null;
            return;
        }
        // What was held before may have ended in a drag, and not in a click.
        (holdDownEntity, holdDownTriggered, pressedInMode) = (EntityUnder(gesture), false, !active);
        if (gesture.Clicks == 1) focusing.CancelCameraTransformTweening();
        inputManager.InjectDown(GetCurrentCell(), holdDownEntity);
    }

    public void OnRelease(Gesture gesture)
    {
        if (gesture.Button != PointerButton.Left) return;
        var cell = GetCurrentCell();
        if (!pinching) inputManager.InjectCurrentCell(cell);
        inputManager.InjectUp(cell);
        holdDownEntity = null;
    }

    public void OnClick(Gesture gesture)
    {
        if (gesture.Button == PointerButton.Right && inputManager.GetCurrentInputMode() is ICommittableInputMode)
            inputManager.StopInputMode(InputModeStop.Cancel);
        if (gesture.Button != PointerButton.Left || ManyFingers || pinching) return;
        if (holdDownTriggered)
        {
            // It has done what it was held for.
            holdDownTriggered = false;
            return;
        }
        // To let go has ended the mode in which he pressed. What lies there is not meant.
        if (active && pressedInMode) return;
        // The second half of a double click leaves the menu open that the first has opened.
        if (ContextMenuOpen && gesture.Clicks > 1) return;
        var entity = EntityUnder(gesture);
        lastClicked = entity is null ? gesture.Over?.FindAbove<IClickableSceneObject>() : null;
        var cell = GetCurrentCell();
        inputManager.InjectCurrentCell(cell);
        inputManager.InjectClicked(cell);
        if (ContextMenuOpen) bus.Publish(new HideContextMenuMessage(this));
        else if (entity is not null) inputManager.InjectEntitySelected(entity);
        bus.Publish(new Navigate(this, typeof(ShopWindow), NavigateAction.Close));
    }

    public void OnDoubleClick()
    {
        var cell = GetCurrentCell();
        if (inputManager.Handles(cell)) inputManager.InjectDoubleClick(cell);
    }

    public void OnEnter(Gesture gesture) => hovering = gesture;
    public void OnLeave(Gesture gesture) => hovering = null;

    private bool ManyFingers => input.Touches.Count > 1;

    private bool PointerIsOverPark => CameraComponent.View.Pixels.Contains((int)input.Position.X, (int)input.Position.Y);

    /// <summary>Takes over which place of the ground the pointer is on.</summary>
    private void Look()
    {
        if (PointerIsOverPark) currentWorldPos = CameraComponent.View.Ray(input.Position).Ground() ?? currentWorldPos;
    }

    /// <summary>The entity whose model is under the pointer, or else one that stands on the cell there.</summary>
    private GameEntity? EntityUnder(Gesture gesture)
    {
        var over = gesture.Over;
        if (over?.FindAbove<GameEntityComponent>()?.GameEntity is { } shown && shown.HasModule<EntityInteractionModule>()) return shown;
        if (over?.FindAbove<IClickableSceneObject>() is not (null or GameEntityComponent) || instances.Current is null) return null;
        // A raised floor hides the cells behind it.
        var seen = PointerIsOverPark && ParkHeights.Under(CameraComponent.View.Ray(input.Position)) is { } point
            ? CellAt(point) : GetCurrentCell();
        return instances.Current.EntityManager.GetEntitiesAt(seen)
            .FirstOrDefault(static entity => entity.HasModule<EntityInteractionModule>());
    }

    private void FollowPointer()
    {
        if (hovering is null || rotatingByMouse || pinching) return;
        if (inputManager.GetCurrentInputMode() is IPointerFollowingInputMode { FollowsPointer: true })
            inputManager.InjectCurrentCell(GetCurrentCell());
    }

    private void HoldDown(float seconds)
    {
        if (holdDownEntity is null || holdDownTriggered)
        {
            holdDownTime = 0;
            return;
        }
        holdDownTime += seconds;
        // What does nothing when it is held can be clicked as slowly as one likes.
        if (holdDownTime < HoldDownTriggerTime || active && !holdDownEntity.HasModule<IEntityHeldDownHandler>()) return;
        holdDownTriggered = true;
        inputManager.InjectEntityHeldDown(holdDownEntity);
    }

    /// <summary>Everything in the park lies below this object: the pointer enters that once, and then one thing after the other.</summary>
    private void TellHovered()
    {
        if (hovering?.Over == hovered) return;
        if (hovered.Exists()) hovered.FindAbove<IClickableSceneObject>()?.OnPointerExit();
        hovered = hovering?.Over;
        hovered?.FindAbove<IClickableSceneObject>()?.OnPointerEnter();
    }

    private static Cell CellAt(Vector3 point) => Cell.GetCell((int)MathF.Floor(point.X), (int)MathF.Floor(point.Z));
}
