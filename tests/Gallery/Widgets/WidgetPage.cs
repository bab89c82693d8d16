/*
 * Lays out a gallery page as a column of named rows on a cream panel. Open builds the canvas, the
 * panel and the column, and then calls Fill, where a subclass adds its rows. Show puts finished
 * widgets side by side, while States makes new ones for each State value below the titles that
 * Heads writes. These three get their row from Line, which appends to the shared column.
 */
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Hosting;
using Halvorn.Engine.Scene;

namespace Halvorn.Gallery.Widgets;

/// <summary>Shows widgets on a cream ground, each in all of its states.</summary>
public abstract class WidgetPage : IPage
{
    private const float NameWidth = 144;

    /// <summary>
    /// Set by Open just before Fill; until then Line has nothing to append to, so rows can't be
    /// added from a constructor.
    /// </summary>
    private SceneObject column = null!;

    public void Open(Host host, SceneObject root)
    {
        var canvas = root.Add(new CanvasRoot());
        var cream = PanelStyle.Plain(Theme.Colours.CreamDeep);
        var ground = canvas.Object.Create("Ground").Add(new Panel { Style = cream, Edges = default, Padding = new(32, 16) });
        column = ground.Object.Create("Column").Add(new Column { Gap = Theme.Space.Medium }).Object;
        Fill();
    }

    protected abstract void Fill();

    /// <summary>The heads of the columns that <see cref="States"/> fills.</summary>
    protected void Heads()
    {
        // A line without a name still has the empty name cell, which moves the titles over the
        // cells of States.
        var row = Line("");
        foreach (var state in Enum.GetValues<State>())
            row.Create("Head").Add(new Text { Content = $"{state}", Style = Theme.Texts.Strong, Grow = 1, Size = new(0, 32) });
    }

    /// <summary>A widget in each state.</summary>
    protected void States(string name, params Func<Control>[] widgets)
    {
        var row = Line(name);
        foreach (var state in Enum.GetValues<State>())
        {
            // A width of 0 with Grow = 1 shares the row evenly, in the same way as the titles in
            // Heads, so both line up.
            var cell = row.Create("Cell").Add(new Row { Grow = 1, Size = new(0, float.NaN), Gap = Theme.Space.Medium });
            foreach (var make in widgets)
            {
                // Each function is called anew for each state: two functions give two widgets in
                // each cell, each with its own Pose.
                var widget = make();
                (widget.Align, widget.Pose) = (Spot.Left, state);
                cell.Object.Create(name).Add(widget);
            }
        }
    }

    /// <summary>Widgets side by side.</summary>
    protected void Show(string name, params Element[] widgets)
    {
        var row = Line(name);
        foreach (var widget in widgets)
        {
            // An alignment that the caller has chosen is kept; Left is used where there is none.
            widget.Align ??= Spot.Left;
            row.Create(name).Add(widget);
        }
    }

    /// <summary>
    /// The name has a fixed width, so the widgets of different rows begin at the same place.
    /// </summary>
    private SceneObject Line(string name)
    {
        var row = column.Create("Row").Add(new Row { Gap = Theme.Space.Medium }).Object;
        row.Create("Name").Add(new Text { Content = name, Style = Theme.Texts.Label, Size = new(NameWidth, float.NaN) });
        return row;
    }
}
