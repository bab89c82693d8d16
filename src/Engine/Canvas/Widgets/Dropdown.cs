/*
 * Keeps the number of one option and paints that option in the field. A click on a row of the open
 * list reaches Pick, which sets Chosen and so raises Changed. Set changes the number without the
 * event.
 */
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Text;
using SkiaSharp;

namespace Halvorn.Engine.Canvas.Widgets;

/// <summary>Chooses one of several things.</summary>
public class Dropdown : OptionsField, IChoice
{
    private int chosen;

    /// <summary>Another one is chosen.</summary>
    public event Action? Changed;

    /// <summary>The number of the chosen option; -1: none.</summary>
    public int Chosen
    {
        get => chosen;
        set
        {
            if (chosen == value) return;
            Set(value);
            Changed?.Invoke();
        }
    }

    object IChoice.Value => Chosen;

    /// <summary>Chooses without telling anyone.</summary>
    public void Set(int chosen) => Show(ref this.chosen, chosen);

    protected override bool IsChosen(int option) => option == Chosen;

    protected override void Pick(int option)
    {
        // Closed first, so that whoever hears Changed finds the list gone and the focus back on
        // the field.
        Close();
        Chosen = option;
    }

    protected override void PaintChosen(SKCanvas canvas, SKRect room, TextStyle letters)
    {
        // New Options leave the number as it is, so one past their end shows nothing, just like
        // -1.
        if (Chosen < 0 || Chosen >= Options.Count) return;
        var flow = new Flow(room, Theme.Space.Small);
        var shown = Options[Chosen];
        if (shown.Icon is { } icon) canvas.Icon(icon, flow.Left(24).Middle(24, 24));
        canvas.Write(shown.Text, letters, flow.Rest, rich: shown.Rich);
    }
}
