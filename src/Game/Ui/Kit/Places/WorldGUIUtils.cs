using System.Numerics;
using Halvorn.Core.Cells;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Input;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Park;

namespace Halvorn.Fennic.Ui.Kit.Places;

/// <summary>Finds places of the park and of the screen on a canvas, which is called by the name of its object.</summary>
public static class WorldGUIUtils
{
    public static CanvasRoot GetCanvas(string canvas)
    {
        foreach (var root in World.Current.System<CanvasStage>().Roots)
            if (root.Object.Name == canvas) return root;
        return World.Current.FindAll<CanvasRoot>(hidden: true).FirstOrDefault(root => root.Object.Name == canvas)
            ?? throw new InvalidOperationException($"canvas named '{canvas}' not found");
    }

    /// <summary>Where a point of the world is seen, from the middle of the canvas, as elements count that are tied to it.</summary>
    public static Vector2 World2UIPosition(Vector3 world, string canvas)
    {
        var (root, share) = (GetCanvas(canvas), World.Current.System<RenderStage>().MainCamera!.ToViewport(world));
        return (new Vector2(share.X, share.Y) - new Vector2(0.5f)) * new Vector2(root.Width, root.Height);
    }

    public static Vector2 Cell2UIPosition(Cell cell, string canvas) => World2UIPosition(cell.ToWorldPos(), canvas);

    /// <summary>Where a point of an element is seen, from the middle of its canvas.</summary>
    /// <param name="point">From the lower left corner of the element; without it, its middle.</param>
    public static Vector2 Element2UIPosition(Element element, Vector2? point = null)
    {
        if (element.Canvas is not { } root) return default;
        var pixel = element.ToPixels(point ?? new Vector2(element.Width, element.Height) / 2);
        return root.FromPixels(pixel) - new Vector2(root.Width, root.Height) / 2;
    }

    /// <summary>From the canvas's units to pixels, both from the lower left corner.</summary>
    public static Vector2 ScaledToScreen(Vector2 position, string canvas) => GetCanvas(canvas).ToPixels(position);

    public static Vector2 ScaledToCanvas(Vector2 pixels, string canvas) => GetCanvas(canvas).FromPixels(pixels);

    /// <summary>The pixel at which the pivot of an element is seen.</summary>
    public static Vector2 ToScreenPoint(Element rect) => rect.ToPixels(rect.Pivot * new Vector2(rect.Width, rect.Height));

    /// <summary>From pixels to the units of an element, from its pivot.</summary>
    public static Vector2 ScaledToRect(Vector2 pixel, Element rect) =>
        rect.FromPixels(pixel) - rect.Pivot * new Vector2(rect.Width, rect.Height);

    public static Vector2 MousePosition(string canvas) => ScaledToCanvas(World.Current.System<InputState>().Position, canvas);
}
