/*
 * Paints a closed field and, on a click, builds a list of rows on a canvas of its own. Open
 * creates that sheet, and Close destroys it and returns the focus. Rows hold only their option's
 * number: they ask the field for text and choice while painting, and hand a click to Pick. Derived
 * classes keep the choice itself and call Close if a pick shall end it.
 */
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Text;
using SkiaSharp;

namespace Halvorn.Engine.Canvas.Widgets;

/// <summary>A field that shows what is chosen, and all that could be when it is clicked.</summary>
public abstract class OptionsField : Control
{
    private const float RowHeight = 40, Margin = 8, Highest = 336;

    /// <summary>
    /// Filled anew by each Open and not emptied by Close, so ask IsOpen before using them.
    /// </summary>
    private readonly List<OptionRow> rows = [];
    private SceneObject? open;

    /// <summary>Other ones fold away what is open, so that nobody picks what is no longer there.</summary>
    public virtual IReadOnlyList<DropdownOption> Options
    {
        get;
        set
        {
            // Options are records and compare by value, so an equal list stays open. Otherwise it
            // must close before the change, as rows look up their option by number.
            if (IsOpen && !value.SequenceEqual(field)) Close();
            Show(ref field, value);
        }
    } = [];

    public bool IsOpen => open.Exists();

    protected override bool Springs => false;
    protected override float Radius => Theme.Radii.Field;

    /// <summary>Each option has a box that says whether it is chosen.</summary>
    protected virtual bool Many => false;

    /// <summary>Unfolds the options, above the field if there is no room below it.</summary>
    public virtual void Open()
    {
        if (IsOpen || Options.Count == 0 || Canvas is not { } canvas) return;
        while (canvas.Above?.Canvas is { } outer) canvas = outer;
        // In front of its window, but behind the popups that may come meanwhile.
        var sheet = canvas.Object.Create("Options")
            .Add(new CanvasRoot { OwnOrder = true, Order = canvas.Order + 1, Free = true, Modal = true });
        open = sheet.Object;
        open.Add<Cancellable>().Cancelled += Close;
        // Created before the list and so beneath it: it catches the clicks that miss the list.
        open.Create("Blocker").Add(new Panel { Style = Theme.Panels.Clear, Edges = default }).Object.Add<Clickable>().Clicked += Close;

        // Five options give 5 * 40 + 16 = 216. Eight reach 336 exactly; from nine on the list
        // scrolls and gets a bar.
        var height = MathF.Min(Options.Count * RowHeight + 2 * Margin, Highest);
        var corner = canvas.FromPixels(ToPixels(default));
        // Heights count upwards from the canvas's bottom. With the corner at 300 a list of 216
        // starts at 80 and fits; at 200 it would start at -20, so it goes above the field.
        var below = corner.Y - 4 - height;
        var plate = open.Create("List").Add(new Panel
        {
            Style = Theme.Panels.Options, Padding = new(Margin), Anchor = Spot.BottomLeft,
            Size = new(Width, height), Position = new(corner.X, below >= 0 ? below : corner.Y + Height + 4),
        });
        var line = plate.Object.Create("Line").Add(new Row { Gap = Margin });
        var view = line.Object.Create("View").Add(new ScrollView { Grow = 1 });
        if (Options.Count * RowHeight > Highest - 2 * Margin) line.Object.Create("Bar").Add(new ScrollBar { View = view });
        var column = view.Object.Create("Column").Add<Column>();
        rows.Clear();
        for (var i = 0; i < Options.Count; i++) rows.Add(column.Object.Create("Option").Add(new OptionRow(this, i)));

        // The pivot moves to the edge next to the field, from where the list unfolds. Adding its
        // share of the size to the position keeps the plate where it was.
        plate.Pivot = new(0.5f, below >= 0 ? 1 : 0);
        plate.Position += plate.Pivot * plate.Size;
        if (rows.Find(row => IsChosen(row.Option)) is { } chosen)
        {
            // With several chosen, the first gets the focus. The new rows need a layout before the
            // view can scroll to one.
            Stage.Focus.On = chosen.Object;
            view.LayoutNow();
            view.Reveal(chosen);
        }
        Theme.Motions.Unfold.Start(plate, share => plate.Transform.LocalScale = new(1, 0.6f + 0.4f * share, 1));
        StateChanged();
    }

    public virtual void Close()
    {
        if (!IsOpen) return;
        open!.Destroy();
        open = null;
        // The focus may be on a row that has just been destroyed.
        Stage.Focus.On = Object;
        StateChanged();
    }

    protected abstract bool IsChosen(int option);

    /// <summary>The player has clicked on an option.</summary>
    protected abstract void Pick(int option);

    /// <param name="room">Beside the arrow.</param>
    protected abstract void PaintChosen(SKCanvas canvas, SKRect room, TextStyle letters);

    /// <summary>Others are chosen now.</summary>
    protected void ShowChoice()
    {
        // The rows keep no copy of the choice; painting them again is enough.
        RedrawItself();
        if (IsOpen) rows.ForEach(static row => row.RedrawItself());
    }

    protected override void OnClicked() => Open();

    protected internal override void OnDisable()
    {
        // The sheet hangs on the outermost canvas and not on the field, so it wouldn't go away
        // with it. Close isn't used, since it would put the focus on a field that is being
        // disabled.
        open?.Destroy();
        open = null;
        base.OnDisable();
    }

    protected override Extent MeasureWidth() => new(96, 200);

    protected override Extent MeasureHeight(float width) => Extent.Fixed(Theme.Sizes.Field);

    protected override void PaintControl(SKCanvas canvas, SKRect area)
    {
        var tone = Theme.Tones.Cream.In(State);
        canvas.Plate(area, Radius, tone, Theme.Lines.Thin, Theme.Shadows.Button);
        var flow = new Flow(area.Inset(Theme.Space.Medium, 0), Theme.Space.Small);
        canvas.Icon(IsOpen ? "arrow-up" : "arrow-down", flow.Right(20).Middle(20, 20), tone);
        PaintChosen(canvas, flow.Rest, Theme.Texts.Body with { Colour = tone.Text });
    }

    private sealed class OptionRow(OptionsField field, int option) : Control
    {
        public int Option => option;

        protected override bool Springs => false;
        protected override float Radius => Theme.Radii.Small;

        protected override void OnClicked() => field.Pick(option);

        protected override Extent MeasureWidth() => new(0, 100);

        protected override Extent MeasureHeight(float width) => Extent.Fixed(RowHeight);

        protected override void PaintControl(SKCanvas canvas, SKRect area)
        {
            var chosen = field.IsChosen(option);
            if (chosen && !field.Many) canvas.Fill(area, Radius, Theme.Colours.Orange.Fade(0.3f));
            else if (State is State.Hover or State.Pressed) canvas.Fill(area, Radius, Theme.Colours.Sand);
            var flow = new Flow(area.Inset(Theme.Space.Small, 0), Theme.Space.Small);
            if (field.Many) CheckBox.PaintBox(canvas, flow.Right(28).Middle(28, 28), chosen, State);
            else if (chosen) canvas.Icon("confirm", flow.Right(24).Middle(24, 24), Theme.Tones.Cream);
            var shown = field.Options[option];
            if (field.Options.Any(static other => other.Icon is not null))
            {
                // The words stand below each other, whoever has an icon.
                var place = flow.Left(24).Middle(24, 24);
                if (shown.Icon is { } icon) canvas.Icon(icon, place);
            }
            canvas.Write(shown.Text, chosen ? Theme.Texts.Label with { Size = 16 } : Theme.Texts.Body, flow.Rest, rich: shown.Rich);
        }
    }
}
