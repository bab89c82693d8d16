using System.Numerics;

namespace Halvorn.Engine.Canvas;

/// <summary>The wheel does something over it.</summary>
public interface IWheelTarget : IPointerTarget
{
    /// <param name="steps">Notches to the right and away from the player.</param>
    /// <returns>False to leave it to the next one above.</returns>
    bool OnWheel(Vector2 steps);
}
