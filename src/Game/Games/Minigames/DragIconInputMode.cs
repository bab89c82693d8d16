using Halvorn.Engine.Canvas;
using Halvorn.Engine.Input;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Input.Dragging;
using Halvorn.Fennic.Ui.Pins;

namespace Halvorn.Fennic.Games.Minigames;

/// <summary>Runs while the player has the tool of a little game in his hand. It is gone from its panel, and touches only what it is for.</summary>
/// <param name="layer">That of the scene in which those are.</param>
public class DragIconInputMode(
    DragDropManager manager, object draggedObject, DragIconControl control, string layer = MinigameTarget.Layer)
    : DragDropDragMode(manager, draggedObject, control)
{
    /// <summary>Pixels between the places at which the way is looked at.</summary>
    private const float Stride = 16;

    private int layersBefore;
    private bool hasLeftPanel;

    /// <summary>Panels stand at the rim, and taking something from there isn't meant to move the view.</summary>
    public override bool ShouldScrollAtBorder => hasLeftPanel && base.ShouldScrollAtBorder;

    public override bool PreventOutOfScreen => true;

    private InputState Input => Manager.World.System<InputState>();

    public override void Start()
    {
        base.Start();
        (layersBefore, Input.SceneLayers) = (Input.SceneLayers, Layers.Mask(layer));
        control.Icon.Alpha = 0;
        // They would catch the pointer before those below them do.
        PinUIRenderManager.Instance?.SetHidden(this, true);
    }

    public override void OnDrag(Gesture pointer)
    {
        var canvases = Manager.World.System<CanvasStage>();
        hasLeftPanel |= canvases.At(pointer.Position) is null;
        foreach (var place in pointer.Trail(Stride)) canvases.Under(place)?.FindAbove<ISceneDropHandler>()?.OnDragOver(pointer);
        base.OnDrag(pointer);
    }

    protected override void CleanUp()
    {
        base.CleanUp();
        Input.SceneLayers = layersBefore;
        control.Icon.Alpha = 1;
        PinUIRenderManager.Instance?.SetHidden(this, false);
    }
}
