using SkiaSharp;

namespace Halvorn.Engine.Text;

/// <summary>What a text has to fit into.</summary>
/// <param name="Lines">How many it may take.</param>
/// <param name="Align">Where its lines stand, from 0 at the beginning to 1 at the end.</param>
public readonly record struct TextRoom(
    float Width = float.PositiveInfinity, float Height = float.PositiveInfinity, int Lines = int.MaxValue, float Align = 0)
{
    public TextRoom() : this(float.PositiveInfinity) { }

    /// <summary>The text holds <see cref="Markup"/>.</summary>
    public bool Rich { get; init; }

    /// <summary>Letters get smaller before any are left out.</summary>
    public bool Shrinks { get; init; } = true;

    /// <summary>Lines get about equally long.</summary>
    public bool Balanced { get; init; } = true;

    /// <summary>Draws a picture that stands in the text.</summary>
    public Action<SKCanvas, string, SKRect>? Icons { get; init; }
}
