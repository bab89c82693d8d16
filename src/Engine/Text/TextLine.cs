namespace Halvorn.Engine.Text;

/// <summary>One line of a text that was laid out.</summary>
/// <param name="Start">Its first character.</param>
/// <param name="End">The first one behind it.</param>
/// <param name="X">From the left edge of the room.</param>
/// <param name="Top">From the upper edge of the room.</param>
public sealed record TextLine(int Start, int End, float X, float Top, float Width, float Height)
{
    /// <summary>Its pieces as they stand from left to right.</summary>
    internal Piece[] Pieces { get; init; } = [];
}
