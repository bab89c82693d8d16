using SkiaSharp;

namespace Halvorn.Engine.Canvas.Drawing;

public sealed record Shadow(float Drop, float Blur, SKColor Colour);
