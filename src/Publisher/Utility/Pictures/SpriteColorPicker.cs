using System.Numerics;
using Halvorn.Engine.Canvas.Drawing;
using SkiaSharp;

namespace Marvet.Utility;

/// <summary>Finds the colour of a place in a picture.</summary>
public static class SpriteColorPicker
{
    /// <param name="position">In pixels from the middle, to the right and up.</param>
    public static SKColor PickSpriteColor(Sprite sprite, Vector2 position) =>
        sprite.ColourAt((int)(sprite.Size.X / 2 + position.X), (int)(sprite.Size.Y / 2 - position.Y));
}
