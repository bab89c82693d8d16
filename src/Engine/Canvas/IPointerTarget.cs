namespace Halvorn.Engine.Canvas;

/// <summary>
/// A component that the pointer can do something to. What lies topmost under the pointer is asked first, then what is above it in the
/// tree: the nearest object with a running component for an event gets it, on all such components.
/// </summary>
public interface IPointerTarget;
