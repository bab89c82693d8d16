using System.Numerics;

namespace Halvorn.Engine.Input;

/// <summary>A finger on the screen.</summary>
/// <param name="Position">Pixels from the lower left corner of the window.</param>
/// <param name="Delta">How far it has moved since the last frame.</param>
public readonly record struct Touch(int Finger, TouchPhase Phase, Vector2 Position, Vector2 Delta);
