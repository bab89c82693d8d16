/*
 * Holds an icon name, shows it on a reward tile and offers itself to the drag system as the thing
 * dragged.
 */
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Input.Dragging;
using Halvorn.Gallery.Widgets;

namespace Halvorn.Gallery.Kit;

/// <summary>Something for animals.</summary>
public sealed class Treat : Component, IDragObjectDataProvider
{
    public string Icon
    {
        get;
        set
        {
            field = value;
            // Needs a tile to be found from this object, or setting the icon fails. The initial
            // empty value goes straight to the backing field and doesn't run this setter.
            Object.Find<RewardTile>()!.Icon = value;
        }
    } = "";

    public Sprite? Sprite => IconBook.Find(Icon);
    public object DragSource => this;
    public Transform DragObjectPosition => Transform;
    public DragDropControle? DragControle() => null;
    public DragCursorType DragCursorType => Icon is "food" ? DragCursorType.AnimalFeed : DragCursorType.Default;
    public bool MayDrag() => true;
}
