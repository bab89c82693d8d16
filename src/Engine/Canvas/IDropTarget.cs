namespace Halvorn.Engine.Canvas;

/// <summary>Something that is dragged can be let go over it.</summary>
public interface IDropTarget : IPointerTarget
{
    void OnDrop(Gesture gesture);
}
