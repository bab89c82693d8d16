using System.Numerics;

namespace Halvorn.Engine.Input;

/// <summary>The wheel was turned, or two fingers were spread over a pad.</summary>
/// <param name="Position">Pixels from the lower left corner of the window.</param>
/// <param name="Steps">Notches to the right and up, whichever way the player has set his wheel to turn.</param>
public readonly record struct WheelEvent(Vector2 Position, Vector2 Steps);
