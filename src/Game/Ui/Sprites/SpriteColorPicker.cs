using System.Numerics;
using Halvorn.Engine.Canvas.Drawing;
using SkiaSharp;

namespace Halvorn.Fennic.Ui.Sprites;

/// <summary>Finds the colour at a place of a picture.</summary>
public static class SpriteColorPicker
{
    /// <param name="sprite">The picture.</param>
    /// <param name="position">Pixels from its middle, y upward.</param>
    public static SKColor PickSpriteColor(Sprite sprite, Vector2 position) =>
        sprite.ColourAt((int)(sprite.Size.X / 2 + position.X), (int)(sprite.Size.Y / 2 - position.Y));
}
