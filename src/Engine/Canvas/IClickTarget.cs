namespace Halvorn.Engine.Canvas;

/// <summary>Was pressed and released without a drag in between, or chosen by a key.</summary>
public interface IClickTarget : IPointerTarget
{
    void OnClick(Gesture gesture);
}
