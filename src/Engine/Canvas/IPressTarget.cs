namespace Halvorn.Engine.Canvas;

/// <summary>Learns when a button or finger goes down on it, and when that one goes up again, wherever it is then.</summary>
public interface IPressTarget : IPointerTarget
{
    void OnPress(Gesture gesture);
    void OnRelease(Gesture gesture);
}
