using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Scene;
using SkiaSharp;

namespace Halvorn.Engine.Canvas.Widgets;

/// <summary>A field that shows what is chosen, and all that could be when it is clicked.</summary>
public class Dropdown : Control, IChoice
{
    private const int Front = 30000;
    private const float RowHeight = 40, Margin = 8, Highest = 336;

    private SceneObject? open;
    private bool silent;

    /// <summary>Another one is chosen.</summary>
    public event Action? Changed;

    public IReadOnlyList<DropdownOption> Options { get; set => Show(ref field, value); } = [];

    /// <summary>The number of the chosen option; -1: none.</summary>
    public int Chosen
    {
        get;
        set
        {
            if (field == value) return;
            Show(ref field, value);
            if (!silent) Changed?.Invoke();
        }
    }

    object IChoice.Value => Chosen;

    public bool IsOpen => open.Exists();

    protected override bool Springs => false;
    protected override float Radius => Theme.Radii.Field;

    /// <summary>Chooses without telling anyone.</summary>
    public void Set(int chosen)
    {
        silent = true;
        Chosen = chosen;
        silent = false;
    }

    /// <summary>Unfolds the options, above the field if there is no room below it.</summary>
    public virtual void Open()
    {
        if (IsOpen || Options.Count == 0 || Canvas is not { } canvas) return;
        while (canvas.Above?.Canvas is { } outer) canvas = outer;
        var sheet = canvas.Object.Create("Options").Add(new CanvasRoot { OwnOrder = true, Order = Front, Free = true, Modal = true });
        open = sheet.Object;
        open.Add<Cancellable>().Cancelled += Close;
        open.Create("Blocker").Add(new Panel { Style = Theme.Panels.Clear, Edges = default }).Object.Add<Clickable>().Clicked += Close;

        var height = MathF.Min(Options.Count * RowHeight + 2 * Margin, Highest);
        var corner = canvas.FromPixels(ToPixels(default));
        var below = corner.Y - 4 - height;
        var plate = open.Create("List").Add(new Panel
        {
            Style = Theme.Panels.Options, Padding = new(Margin), Anchor = Spot.BottomLeft,
            Size = new(Width, height), Position = new(corner.X, below >= 0 ? below : corner.Y + Height + 4),
        });
        var view = plate.Object.Create("View").Add<ScrollView>();
        var column = view.Object.Create("Column").Add<Column>();
        for (var i = 0; i < Options.Count; i++)
        {
            var option = i;
            var row = column.Object.Create("Option").Add(new OptionRow(Options[i], i == Chosen));
            row.Clicked += () =>
            {
                Close();
                Chosen = option;
            };
            if (i == Chosen) Stage.Focus.On = row.Object;
        }
        plate.Pivot = new(0.5f, below >= 0 ? 1 : 0);
        plate.Position += plate.Pivot * plate.Size;
        Theme.Motions.Unfold.Start(plate, share => plate.Transform.LocalScale = new(1, 0.6f + 0.4f * share, 1));
        StateChanged();
    }

    public virtual void Close()
    {
        if (!IsOpen) return;
        open!.Destroy();
        open = null;
        Stage.Focus.On = Object;
        StateChanged();
    }

    protected override void OnClicked() => Open();

    protected internal override void OnDisable()
    {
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
        if (Chosen < 0 || Chosen >= Options.Count) return;
        if (Options[Chosen].Icon is { } icon) canvas.Icon(icon, flow.Left(24).Middle(24, 24));
        canvas.Write(Options[Chosen].Text, Theme.Texts.Body with { Colour = tone.Text }, flow.Rest);
    }

    private sealed class OptionRow(DropdownOption option, bool chosen) : Control
    {
        protected override bool Springs => false;
        protected override float Radius => Theme.Radii.Small;

        protected override Extent MeasureWidth() => new(0, 100);

        protected override Extent MeasureHeight(float width) => Extent.Fixed(RowHeight);

        protected override void PaintControl(SKCanvas canvas, SKRect area)
        {
            if (chosen) canvas.Fill(area, Radius, Theme.Colours.Orange.Fade(0.3f));
            else if (State is State.Hover or State.Pressed) canvas.Fill(area, Radius, Theme.Colours.Sand);
            var flow = new Flow(area.Inset(Theme.Space.Small, 0), Theme.Space.Small);
            if (chosen) canvas.Icon("confirm", flow.Right(24).Middle(24, 24), Theme.Tones.Cream);
            if (option.Icon is { } icon) canvas.Icon(icon, flow.Left(24).Middle(24, 24));
            canvas.Write(option.Text, chosen ? Theme.Texts.Label with { Size = 16 } : Theme.Texts.Body, flow.Rest);
        }
    }
}
