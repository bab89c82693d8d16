/*
 * Leans the balloon as the pointer moves and, on release, sends it upwards with a sound unless a
 * drop handler under the pointer accepts it.
 */
using Halvorn.Engine.Canvas;
using Halvorn.Fennic.Input.Dragging;
using Halvorn.Fennic.Rendering.Effects;
using Halvorn.Fennic.Ui.Audio;
using Halvorn.Fennic.Ui.Kit.Places;

namespace Halvorn.Fennic.Games.Minigames.Balloon;

/// <summary>Runs while the player brings a balloon to a child. If he lets go of it anywhere else, it flies away.</summary>
public class BalloonInputMode(DragDropManager manager, object draggedObject, BalloonControle controle)
    : DragIconInputMode(manager, draggedObject, controle)
{
    public override void OnDrag(Gesture pointer)
    {
        base.OnDrag(pointer);
        // Dividing by the scale turns pixels into canvas units: a step of 150 at scale 2 counts as
        // 75, enough for a full lean from upright.
        if (Manager.Cursor is BalloonDragDropCursor { Canvas: { } canvas } balloon) balloon.Drag(pointer.Step.X / canvas.Scale);
    }

    public override void OnEndDrag(Gesture pointer)
    {
        // Nothing under the pointer, no handler above it and a refusal all count as a miss.
        // FlyAway needs the cursor's place, so it comes before the base ends the drag.
        if (pointer.Over?.FindAbove<ISceneDropHandler>()?.MayDrop(pointer) != true) FlyAway();
        base.OnEndDrag(pointer);
    }

    private void FlyAway()
    {
        if (Manager.Cursor is not { } balloon) return;
        Sounds.PlaySound(Sounds.THROW);
        Bus.Publish(new EffectMessage(this, new AnimatedEffect(WorldGUIUtils.Element2UIPosition(balloon), "BalloonUpwards")));
    }
}
