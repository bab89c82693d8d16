using SkiaSharp;

namespace Halvorn.Engine.Text;

/// <param name="Rim">Colour of the outline that keeps light letters readable on any ground.</param>
/// <param name="RimWidth">How far the outline reaches; grows with the letters unless it is given.</param>
public sealed record TextStyle(float Size, Font Font, SKColor Colour, SKColor? Rim = null, float? RimWidth = null)
{
    public float LineHeight => MathF.Round(Size * 1.35f);

    /// <summary>Letters with an outline stand a little further apart, or they would touch.</summary>
    public float Spacing => Rim is null ? 0 : Size * 0.03f;

    public bool Italic { get; init; }
    public bool Underlined { get; init; }
    public bool Struck { get; init; }
}
