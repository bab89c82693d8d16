using Halvorn.Engine.Canvas;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Guidance.Hints;
using Halvorn.Fennic.Input.Dragging;

namespace Halvorn.Fennic.Ui.Pins;

/// <summary>Runs while the player drags a pin over others of its kind, and clicks each of them on the way.</summary>
/// <param name="hint">The key of what the advisor says meanwhile.</param>
public class SweepPinsInputMode<TPin>(DragDropManager manager, object draggedObject, DragDropControle controle, string hint)
    : DragDropDragMode(manager, draggedObject, controle) where TPin : Pin
{
    /// <summary>Pixels between the places at which the way is looked at.</summary>
    private const float Stride = 16;

    /// <summary>By their configurations: what is seen of a pin may show another one soon after.</summary>
    private readonly HashSet<PinConfig> swept = [];

    public override bool PreventOutOfScreen => true;

    public override void Start()
    {
        base.Start();
        Bus.Publish(new ShowHintMessage(this, new HintConfig(hint, Loca.Get(hint))));
        Sweep(DraggedObject as TPin);
    }

    public override void OnDrag(Gesture pointer)
    {
        var canvases = Manager.World.System<CanvasStage>();
        // A click may open a popup, which ends the drag.
        foreach (var place in pointer.Trail(Stride))
            if (Manager.IsDragging) Sweep(canvases.At(place)?.FindAbove<TPin>());
        if (Manager.IsDragging) base.OnDrag(pointer);
    }

    protected override void CleanUp()
    {
        base.CleanUp();
        Bus.Publish(new HideHintMessage(this, hint));
    }

    private void Sweep(TPin? pin)
    {
        if (pin is not null && swept.Add(pin.Config)) pin.OnClick();
    }
}
