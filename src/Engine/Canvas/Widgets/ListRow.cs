/*
 * Lays its members out from the right end and paints icon and words into what they leave free.
 * ArrangeMembers gives the members their widths, and PaintControl takes the same widths off again
 * before it writes. Pressing changes the ground's colour and not the size.
 */
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Layout;
using SkiaSharp;

namespace Halvorn.Engine.Canvas.Widgets;

/// <summary>A line of a list: icon, title, a note below it. What is put into it stands at its end.</summary>
public class ListRow : Control
{
    public ListRow() => Padding = new(12, 0);

    [Words]
    public string Title { get; set => Show(ref field, value); } = "";

    [Words]
    public string Note { get; set => Show(ref field, value); } = "";

    [IconName]
    public string? Icon { get; set => Show(ref field, value); }

    protected override bool Springs => false;
    protected override float Radius => Theme.Radii.Field;

    protected override Extent MeasureWidth() => new(160, 240);

    protected override Extent MeasureHeight(float width) => Extent.Fixed(Theme.Sizes.Row);

    protected override void ArrangeMembers()
    {
        var flow = new Flow(Inside, Theme.Space.Small);
        // Goes backwards because each member takes its place from the right: the last one stands
        // at the very end, and all keep their order.
        for (var i = Placed.Count - 1; i >= 0; i--)
        {
            var member = Placed[i];
            var width = member.AskWidth().Wanted;
            Place(member, flow.Right(width).Middle(width, MathF.Min(member.AskHeight(width).Wanted, Theme.Sizes.ButtonSmall)));
        }
    }

    protected override void PaintControl(SKCanvas canvas, SKRect area)
    {
        var ground = State switch
        {
            State.Hover => Theme.Colours.Sand,
            State.Pressed => Theme.Colours.SandDeep,
            State.Disabled => Theme.Tones.Grey.Top,
            _ => Theme.Colours.Cream,
        };
        canvas.Fill(area, Radius, ground);
        canvas.Outline(area, Radius, Theme.Colours.Line, 1.5f);

        var flow = new Flow(Inside, 12);
        const float size = Theme.Sizes.Icon;
        if (Icon is not null) canvas.Icon(Icon, flow.Left(size).Middle(size, size), opacity: Opacity);
        // Only uses up the room of the members, so that the words don't run beneath them.
        foreach (var member in Placed) flow.Right(member.Width);

        if (Note == "")
        {
            canvas.Write(Title, Theme.Texts.Label, flow.Rest, lines: 2);
            return;
        }
        // Title and note share a block 40 high in the middle of the row: 20 for the title, the
        // remaining 20 for the note.
        var words = new Flow(flow.Rest.Middle(flow.Rest.Width, 40), 0);
        canvas.Write(Title, Theme.Texts.Label, words.Top(20));
        canvas.Write(Note, Theme.Texts.Small, words.Rest);
    }
}
