using SkiaSharp;

namespace Halvorn.Engine.Canvas.Drawing;

/// <summary>The shadow under a panel: how far it falls, and how soft it is.</summary>
public sealed record Shadow(float Drop, float Blur, SKColor Colour);
