using Halvorn.Core.Entities;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Input.Placing.Bar;
using Halvorn.Fennic.Ui.Audio;
using Halvorn.Fennic.Ui.ParkTexts;
using SkiaSharp;

namespace Halvorn.Fennic.Input.Placing;

/// <summary>Runs while the player moves an entity that he may also turn. Its anchor stays on its cell when he does.</summary>
public class RotateAndPlaceInputMode(
    GameEntity entity, bool drag = false, bool discardFirstInvalidMsg = true, int stepSize = 1, bool shouldZoom = true,
    bool shouldRevert = true)
    : MoveEntityInputMode(entity, drag, discardFirstInvalidMsg, stepSize, shouldZoom, shouldRevert), IRotationInputMode
{
    private readonly float initialRotation = entity.Spatial.Rotation;
    private readonly int initialState = entity.Spatial.StateRevision;

    public virtual bool ShowRotateButton => true;

    public void Rotate(float degree, bool visualize)
    {
        var before = Entity.Spatial.Rotation;
        Turn(degree);
        Renew();
        if (!visualize) return;

        Sounds.PlaySound("rotate_object", ignoreAlreadyPlaying: true);
        ShowRotationEffect(Entity.Spatial.Rotation);
        if (Entity.Spatial.Rotation == before)
            Bus.Publish(new ShowScrollingMessageMessage(this, Loca.Get("placement_faces_path"), SKColors.White, Entity.Spatial.Cell));
        ShowMessages(Entity.Spatial.Cell);
    }

    protected override void CommitInternal()
    {
        Bus.Publish(new EntityRotatedMessage(this, Entity, OccupiedCells));
        base.CommitInternal();
    }

    protected override void CancelInternal()
    {
        // What hasn't left its place stays as it is, with its dirt and its fish.
        if (!Entity.Disposed && Entity.Spatial.StateRevision != initialState)
        {
            Entity.Spatial.MoveTo(StartCell);
            // Even if it looks there already: what lies about in an enclosure was strewn for the cells on which that was turned last.
            Turn(initialRotation - Entity.Spatial.Rotation);
            // What serves paths has turned to one by itself. As soon as it stands, it looks whether it is reached.
            Entity.Spatial.Rotation = initialRotation;
        }
        base.CancelInternal();
    }

    /// <summary>Turns it without showing what has come of that.</summary>
    protected void Turn(float degrees)
    {
        var anchor = Entity.Spatial.Cell;
        Entity.Spatial.RotateAround(0, 0, degrees);
        MoveTo(anchor);
        // The fence was built before that. Where an enclosure has grown beyond its anchor, it would stand beside its cells.
        Bus.Publish(new EntityRotatedMessage(this, Entity, OccupiedCells));
    }
}
