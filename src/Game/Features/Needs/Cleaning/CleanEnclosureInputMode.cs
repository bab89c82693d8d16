/*
 * Start collects the active dirt of the enclosure once. From then on Use tests the pointer's ray
 * against that list, DirtComponent counts the strokes, and CommitInternal looks whether all of it
 * is gone. ShowDragHints runs beside this as a coroutine and shares the list and the flag wiped
 * with Use.
 */
using System.Collections;
using Halvorn.Core.Cells;
using Halvorn.Core.Service;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.Features.Needs.Commands;
using Halvorn.Fennic.Features.Needs.Panels;
using Halvorn.Fennic.Input.Dragging;
using Halvorn.Fennic.Rendering.Effects;
using Halvorn.Fennic.Ui.Kit.Places;

namespace Halvorn.Fennic.Features.Needs.Cleaning;

/// <summary>Runs while the player wipes the dirt out of an enclosure. As long as he finds none, a hand shows him where it lies.</summary>
public class CleanEnclosureInputMode(DragDropManager manager, object draggedObject, CleanEnclosureControl controle)
    : CareDragMode(manager, draggedObject, controle, controle.Session, "hint_clean_enclosure_input_mode")
{
    private const float HintInterval = 5;

    private List<DirtComponent> dirt = [];
    private bool wiped;

    public override void Start()
    {
        dirt = [.. Manager.World.FindAll<DirtComponent>().Where(piece => piece.Object.Active && piece.Enclosure == Session.Module)];
        base.Start();
        ServiceLocator.GetService<ICoroutineStarter>().StartCoroutine(ShowDragHints());
    }

    /// <summary>A sponge that only lies there cleans nothing.</summary>
    protected override bool Use(Ray ray, bool moved)
    {
        foreach (var piece in dirt)
        {
            // The first piece hit that is not gone takes the stroke, and the rest are not looked
            // at. Resting on it still returns true, but only a move reaches OnDragOver.
            if (piece.IsGone || !ray.Passes(piece.Bounds)) continue;
            if (moved) piece.OnDragOver();
            wiped |= moved;
            return true;
        }
        return false;
    }

    protected override void OnCellChanged(Cell? cell) => Lure("playerCleaning");

    protected override void CommitInternal()
    {
        // An empty list passes too; the command itself still checks that the need waits. The panel
        // is told to hide whether or not dirt is left.
        if (dirt.TrueForAll(static piece => piece.IsGone)) new CleanEnclosureCommand(controle.Enclosure).Execute();
        Bus.Publish(new ToggleCareUIMessage(this, enclosure: null, show: false));
    }

    /// <summary>Also for the last piece, which may be behind a house.</summary>
    private IEnumerator ShowDragHints()
    {
        while (true)
        {
            // Cleared each round, so that it tells only of the last five seconds: whoever has
            // wiped in that time gets no hand.
            wiped = false;
            yield return Wait.Seconds(HintInterval);
            if (Session.IsOver || dirt.Find(static piece => !piece.IsGone) is not { } piece) yield break;
            if (!wiped && Manager.World.System<CanvasStage>().Front is null)
                EffectsHelper.ShowTutorialDragHand(WorldGUIUtils.World2UIPosition(piece.Transform.Position, "UI_Ingame"));
        }
    }
}
