/*
 * Fills a gallery page with widgets that are on or off, one row per call to States, with a column
 * for each State value. Heads comes first because rows are appended in the order of the calls.
 * Each widget is given as a function, since States needs a new one for each column.
 */
using Halvorn.Engine.Canvas.Widgets;

namespace Halvorn.Gallery.Widgets;

/// <summary>All that is on or off.</summary>
public sealed class SwitchesPage : WidgetPage
{
    protected override void Fill()
    {
        Heads();
        States("Toggle", () => new Toggle { On = true }, () => new Toggle());
        States("Checkbox", () => new CheckBox { On = true, Label = "Birds" }, () => new CheckBox { Label = "Fish" });
        States("Radio", () => new Radio { On = true, Label = "Day" }, () => new Radio { Label = "Eve" });
        States("Tab", () => new Tab { On = true, Label = "All", Grow = 0 }, () => new Tab { Label = "Birds", Grow = 0 });
        States("Category", () => new Category { On = true, Label = "Animals", Icon = "paw" });
        // The empty name leaves the name column blank, so this row reads as a second line of
        // "Category".
        States("", () => new Category { Label = "Offers", Icon = "gift", News = "2" });
        States("Menu item", () => new MenuItem { Label = "Friends", Icon = "friends", News = "3" });
    }
}
