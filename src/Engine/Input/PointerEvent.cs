using System.Numerics;

namespace Halvorn.Engine.Input;

/// <summary>Something that the mouse (pointer 0) or a finger (1 and up) did.</summary>
/// <param name="Position">Pixels from the lower left corner of the window.</param>
public readonly record struct PointerEvent(int Pointer, PointerPhase Phase, Vector2 Position, PointerButton Button = PointerButton.Left);
