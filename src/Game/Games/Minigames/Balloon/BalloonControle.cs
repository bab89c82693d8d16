/*
 * Gives the drag of a balloon its own cursor, its own input mode and arrows over the children who
 * still wait. HighlightObjects picks those children by their VisitorBalloonModule, so a child that
 * has been served gets no arrow.
 */
using System.Numerics;
using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.Input.Arrows;
using Halvorn.Fennic.Input.Dragging;

namespace Halvorn.Fennic.Games.Minigames.Balloon;

/// <summary>What dragging a balloon does.</summary>
public class BalloonControle(Image icon) : DragIconControl(icon)
{
    private static readonly Vector3 AboveChildren = new(0, 40, 0);

    public override DragDropCursor CreateCursor() => new BalloonDragDropCursor();

    /// <summary>Arrows take the place of what the children think of.</summary>
    public override void HighlightObjects()
    {
        HighlightsShown = true;
        // An ordinary visitor on the same layer has no VisitorBalloonModule. The pattern fails on
        // null as well, so he is left out.
        var waiting = EntityManager.GetEntitiesOfRendererLayer(SilentEntityManager.LAYER_AGENT)
            .Where(static child => child.GetModule<VisitorBalloonModule>() is { BalloonReceived: false });
        ServiceLocator.GetService<IMessageBus>()
            .Publish(new ShowEntityHighlightArrowsMessage(this, [.. waiting], [], [], AboveChildren, movingEntities: true));
    }

    public override DragDropInputMode CreateInputMode(DragDropManager manager, object draggedObject) =>
        new BalloonInputMode(manager, draggedObject, this);
}
