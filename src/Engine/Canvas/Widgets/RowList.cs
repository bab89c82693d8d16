using System.Numerics;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using SkiaSharp;

namespace Halvorn.Engine.Canvas.Widgets;

/// <summary>A list of any length. Only as many rows exist as are to be seen; what leaves at one end comes in again at the other.</summary>
public class RowList : ScrollView
{
    private readonly List<(SceneObject Thing, int Index)> rows = [];
    private Action<SceneObject, int>? fill;
    private int count;

    /// <summary>What a row is made of.</summary>
    public Template? Row { get; set; }

    public float RowHeight { get; set => Change(ref field, value); } = 56;

    /// <summary>Shows other things, from the place where it stands.</summary>
    /// <param name="fill">Shows the thing of a number in a row.</param>
    public void Show(int count, Action<SceneObject, int> fill)
    {
        (this.count, this.fill) = (count, fill);
        for (var i = 0; i < rows.Count; i++) rows[i] = (rows[i].Thing, -1);
        Relayout();
    }

    public void ShowRow(int index) => Reveal(SKRect.Create(0, index * (RowHeight + Gap), 1, RowHeight));

    protected override Vector2 MeasureContent(float width) => new(width, count * (RowHeight + Gap) - Gap + Padding.Down);

    protected override void ArrangeContent(SKPoint corner, Vector2 size)
    {
        var step = RowHeight + Gap;
        var first = Math.Max(0, (int)((-corner.Y - Padding.Top) / step));
        var last = Math.Min(count, (int)((Height - corner.Y - Padding.Top) / step) + 1);
        while (rows.Count < last - first && Row is not null) rows.Add((Row.Create(Object), -1));
        if (rows.Count == 0) return;

        for (var i = first; i < first + rows.Count; i++)
        {
            // A thing always comes into the same row, so that scrolling by one changes one.
            var place = i % rows.Count;
            var (thing, shown) = rows[place];
            if (i >= count)
            {
                rows[place] = (thing, -1);
                thing.ActiveSelf = false;
                continue;
            }
            thing.ActiveSelf = true;
            if (shown != i)
            {
                rows[place] = (thing, i);
                fill!(thing, i);
            }
            var room = SKRect.Create(corner.X + Padding.Left, corner.Y + Padding.Top + i * step, size.X - Padding.Across, RowHeight);
            if (thing.Find<Element>() is { } row) Place(row, room);
        }
    }
}
