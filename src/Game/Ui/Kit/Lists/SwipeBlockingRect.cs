using System.Numerics;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.Ui.Kit.Lists;

/// <summary>A part of a page on which no swipe begins, such as a slider or a picture that is turned.</summary>
public class SwipeBlockingRect : Component
{
    /// <summary>What it covers; without one, its own element.</summary>
    public Element? Rect { get; set; }

    public bool BlockEnabled { get; set; }

    public bool Blocks(Vector2 pixel) => BlockEnabled && (Rect ?? Object.Find<Element>())?.Holds(pixel) == true;
}
