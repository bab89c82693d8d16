using System.Numerics;
using Halvorn.Engine.Canvas;

namespace Halvorn.Fennic.Ui.Hud;

/// <summary>Finds the places to which things fly over the canvas.</summary>
internal static class Landing
{
    /// <summary>Where a point of an element is seen, from the middle of a canvas that fills the window.</summary>
    /// <param name="point">From the lower left corner of the element.</param>
    public static Vector2 FromMiddle(this Element element, Vector2 point) =>
        element.Canvas is { } canvas ? canvas.FromPixels(element.ToPixels(point)) - new Vector2(canvas.Width, canvas.Height) / 2 : default;

    public static Vector2 MiddleFromMiddle(this Element element) => element.FromMiddle(new(element.Width / 2, element.Height / 2));
}
