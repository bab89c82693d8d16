namespace Halvorn.Engine.Text;

/// <summary>A part of a text that looks the same throughout.</summary>
/// <param name="End">The first character behind it.</param>
/// <param name="Icon">Drawn in place of its one character.</param>
/// <param name="Link">Where a click on it leads.</param>
/// <param name="Indent">How far its lines begin inside, in canvas units.</param>
/// <param name="Align">Where its lines stand, from 0 at the beginning to 1 at the end; none: as the whole text.</param>
internal sealed record Span(int End, TextStyle Style, string? Icon = null, string? Link = null, float Indent = 0, float? Align = null)
{
    /// <summary>An empty stretch of this width, in canvas units, in place of its one character.</summary>
    public float Gap { get; init; }

    /// <summary>In place of its one character stands an empty stretch that ends where lines with its indent begin.</summary>
    public bool ReachesIndent { get; init; }
}
