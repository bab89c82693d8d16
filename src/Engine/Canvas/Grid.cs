using System.Numerics;
using Halvorn.Engine.Canvas.Drawing;
using SkiaSharp;

namespace Halvorn.Engine.Canvas;

/// <summary>Its members stand in cells of one size, line by line. A last line that isn't full is aligned by itself.</summary>
public class Grid : Group
{
    private readonly List<SKRect> free = [];

    /// <summary>How many stand in a line; 0: as many as fit.</summary>
    public int Columns { get; set => Change(ref field, value); }

    /// <summary>How many lines it has room for, even if they are not full; 0: as many as there are.</summary>
    public int Lines { get; set => Change(ref field, value); }

    /// <summary>The size of a cell; not a number: an equal share of the room, or as high as the highest member wants to be.</summary>
    public Vector2 Cell { get; set => Change(ref field, value); } = new(float.NaN);

    /// <summary>Between two lines, if not the same as between two members of a line.</summary>
    public float LineGap { get; set => Change(ref field, value); } = float.NaN;

    /// <summary>Where the cells stand if there is more room.</summary>
    public Spot Content { get; set => Change(ref field, value); } = Spot.TopLeft;

    /// <summary>Where its lines have room for more, the places are seen as faint plates.</summary>
    public bool ShowsPlaces { get; set => Change(ref field, value); }

    private float Between => float.IsNaN(LineGap) ? Gap : LineGap;

    private protected override bool Spreads => !(LineGap < 0);

    protected override Extent MeasureWidth()
    {
        var members = Placed;
        var cell = Cell.X;
        if (float.IsNaN(cell))
        {
            cell = 0;
            foreach (var member in members) cell = MathF.Max(cell, member.AskWidth().Wanted);
        }
        var columns = Columns > 0 ? Columns : members.Count;
        return new(cell + Padding.Across, Math.Max(0, columns * (cell + Gap) - Gap) + Padding.Across);
    }

    protected override Extent MeasureHeight(float width)
    {
        var members = Placed;
        var (columns, cell) = CellsIn(width - Padding.Across, float.NaN, members);
        var lines = LinesFor(members.Count, columns);
        return Extent.Fixed(Math.Max(0, lines * (cell.Y + Between) - Between) + Padding.Down);
    }

    protected override void ArrangeMembers()
    {
        var members = Placed;
        free.Clear();
        if (members.Count == 0 && !ShowsPlaces) return;
        var inside = Inside;
        var (columns, cell) = CellsIn(inside.Width, inside.Height, members);
        var lines = LinesFor(members.Count, columns);
        var share = ShareOf(Content);
        var top = inside.Top + (inside.Height - (lines * (cell.Y + Between) - Between)) * (1 - share.Y);
        var places = ShowsPlaces ? Math.Max(members.Count, Lines * columns) : members.Count;
        for (var i = 0; i < places; i++)
        {
            var inLine = Math.Min(columns, places - i / columns * columns);
            var x = inside.Left + (inside.Width - (inLine * (cell.X + Gap) - Gap)) * share.X + i % columns * (cell.X + Gap);
            var y = top + i / columns * (cell.Y + Between);
            var place = new SKRect(MathF.Round(x), MathF.Round(y), MathF.Round(x + cell.X), MathF.Round(y + cell.Y));
            if (i < members.Count) Place(members[i], place);
            else free.Add(place);
        }
        if (ShowsPlaces) RedrawItself();
    }

    protected override void Paint(SKCanvas canvas, SKRect area)
    {
        foreach (var place in free) canvas.Fill(place, Theme.Panels.Sand.Radius, Theme.Colours.Sand.WithAlpha(128));
    }

    private (int Columns, Vector2 Cell) CellsIn(float width, float height, List<Element> members)
    {
        var cell = Cell;
        var widest = cell.X;
        if (float.IsNaN(widest) && Columns == 0)
        {
            widest = 1;
            foreach (var member in members) widest = MathF.Max(widest, member.AskWidth().Wanted);
        }
        var columns = Columns > 0 ? Columns : Math.Max(1, (int)((width + Gap) / (widest + Gap) + 0.001f));
        if (float.IsNaN(cell.X)) cell.X = (width + Gap) / columns - Gap;
        if (!float.IsNaN(cell.Y)) return (columns, cell);

        var lines = Math.Max(1, LinesFor(members.Count, columns));
        cell.Y = (height + Between) / lines - Between;
        if (!float.IsNaN(height)) return (columns, cell);
        cell.Y = 0;
        foreach (var member in members) cell.Y = MathF.Max(cell.Y, member.AskHeight(cell.X).Wanted);
        return (columns, cell);
    }

    private int LinesFor(int members, int columns) => Math.Max(Lines, (members + columns - 1) / columns);
}
