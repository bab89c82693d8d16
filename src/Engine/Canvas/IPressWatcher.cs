namespace Halvorn.Engine.Canvas;

/// <summary>Learns of each press on it or on something below it, without taking it away from whoever is pressed.</summary>
public interface IPressWatcher : IPointerTarget
{
    void OnPointerDown(Gesture gesture);

    /// <summary>Comes before the click, which can still be called off.</summary>
    void OnPointerUp(Gesture gesture);
}
