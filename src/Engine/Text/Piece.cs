namespace Halvorn.Engine.Text;

/// <summary>Some characters that are drawn by one font in one direction, and that no line ends within.</summary>
/// <param name="Level">Odd ones run to the left.</param>
/// <param name="Glyphs">None for icons, gaps and the ends of lines.</param>
/// <param name="Width">In letters of full size.</param>
/// <param name="Begins">A line may begin with it.</param>
internal sealed record Piece(int Start, int End, int Span, byte Level, Face Face, Glyphs? Glyphs, float Width, bool Begins)
{
    public bool ToLeft => Level % 2 == 1;
    public bool Blank { get; init; }
    public bool EndsLine { get; init; }
}
