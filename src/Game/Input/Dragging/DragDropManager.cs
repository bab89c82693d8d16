using Halvorn.Core.Input;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Input;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Input.Park;
using Halvorn.Fennic.Ui.Kit.Lists;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Queue;

namespace Halvorn.Fennic.Input.Dragging;

/// <summary>
/// Runs the drags that lead from the canvas into the park, one at a time. It stands beside the input of the park, so that both hear of the
/// pointer while it drags something, even if the window from which that was taken has closed.
/// </summary>
public sealed class DragDropManager : Component, IDragTarget
{
    /// <summary>In front of all windows.</summary>
    private const int Front = 20000;

    private readonly List<MessageSubscriptionToken> tokens = [];
    private DragDropInputMode? mode;
    private IUIManager windows = null!;

    /// <summary>What the player drags at present.</summary>
    public static object? ItemBeingDragged { get; private set; }

    public IMessageBus Bus { get; private set; } = null!;
    public IInputManager InputManager { get; private set; } = null!;
    public DragDropCursor? Cursor { get; private set; }
    public bool IsDragging => mode is not null;

    /// <summary>Takes over the pointer and what it has picked up.</summary>
    /// <returns>False if there is nothing to drag, or something is dragged already.</returns>
    public bool DoDragDrop(IDragObjectDataProvider data, Gesture pointer)
    {
        if (IsDragging || data.DragSource is not { } source) return false;
        Play("Stereo Out_gui_drag");
        DoDragDrop(source, data.Sprite, data.DragControle(), data.DragCursorType);
        pointer.HandOver(Object);
        // A drag may end before it has begun.
        if (IsDragging) Bus.Publish(new ChangeSwipeEnabledStateMessage(this, false));
        return true;
    }

    /// <summary>Begins without a pointer, for what the player has in his hand as long as a panel is open.</summary>
    public void DoDragDrop(object draggedObject, Sprite? sprite, DragDropControle? controle, DragCursorType cursorType)
    {
        if (IsDragging) return;
        ItemBeingDragged = draggedObject;
        controle ??= new DragDropControle();
        var cursor = controle.CreateCursor();
        (cursor.Sprite, cursor.IsTool) = (sprite, cursorType is not (DragCursorType.Default or DragCursorType.Balloon));
        RegisterCursor(Object.Create("Cursor").Add(new CanvasRoot { Order = Front }).Object.Create("Thing").Add(cursor));
        mode = controle.CreateInputMode(this, draggedObject);
        InputManager.StartInputMode(mode);
        HangOnPointer();
    }

    public void OnDrag(Gesture pointer)
    {
        Cursor?.StopTween();
        mode?.OnDrag(pointer);
    }

    public void OnEndDrag(Gesture pointer)
    {
        if (mode is null) return;
        Play("Stereo Out_gui_drop");
        mode.OnEndDrag(pointer);
    }

    /// <summary>The drag is over, and the player has nothing in his hand.</summary>
    public void CancelInput()
    {
        DestroyCursor();
        (mode, ItemBeingDragged) = (null, null);
        Bus.Publish(new ChangeSwipeEnabledStateMessage(this, true));
    }

    /// <summary>From now on this hangs on the pointer. It stands on a canvas of its own, which goes with it.</summary>
    public void RegisterCursor(DragDropCursor cursor)
    {
        DestroyCursor();
        Cursor = cursor;
    }

    public void DestroyCursor()
    {
        Cursor?.Above?.Object.Destroy();
        Cursor = null;
    }

    protected override void OnCreate()
    {
        Bus = ServiceLocator.GetService<IMessageBus>();
        InputManager = ServiceLocator.GetService<IInputManager>();
        windows = ServiceLocator.GetService<IUIManager>();
        windows.OnNextUIShown += OnNextUIShown;
        ServiceLocator.RegisterSingleton<DragDropManager, DragDropManager>(singleton: this);
        tokens.Add(Bus.Subscribe<ToggleCursorVisibilityMesssage>(message => Cursor?.Object.ActiveSelf = message.visibility));
        // Errors are told without waiting for their turn.
        tokens.Add(Bus.Subscribe<PopupOpenedMessage>(_ => OnNextUIShown(this, EventArgs.Empty)));
    }

    protected override void OnUpdate(float seconds) => HangOnPointer();

    /// <summary>Late, so that nobody else takes the same key for his own once the drag is over.</summary>
    protected override void OnLateUpdate(float seconds)
    {
        if (World.System<InputState>().Pressed(Key.Escape)) CallOff();
    }

    protected override void OnDestroy()
    {
        foreach (var token in tokens) token.Dispose();
        ItemBeingDragged = null;
        windows.OnNextUIShown -= OnNextUIShown;
    }

    private void HangOnPointer()
    {
        if (mode is not null) Cursor?.MoveTo(World.System<InputState>().Position, mode.PreventOutOfScreen);
    }

    private void OnNextUIShown(object? sender, EventArgs shown)
    {
        if (mode is { OutlivesWindows: false }) CallOff();
    }

    private void CallOff()
    {
        if (IsDragging) InputManager.StopInputMode(InputModeStop.Cancel);
    }

    private void Play(string sound) => World.System<CanvasStage>().Play(sound);
}
