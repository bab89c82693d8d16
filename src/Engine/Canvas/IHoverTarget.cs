namespace Halvorn.Engine.Canvas;

/// <summary>Learns when the pointer comes over it or over something below it, and when it leaves.</summary>
public interface IHoverTarget : IPointerTarget
{
    void OnEnter(Gesture gesture);
    void OnLeave(Gesture gesture);
}
