/*
 * Shows the kinds of buttons, one row to a call of the inherited States, below the heads that are
 * written first. Each row passes functions and not finished buttons, so States can make a new one
 * whenever it needs one.
 */
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Canvas.Widgets;

namespace Halvorn.Gallery.Widgets;

/// <summary>All that is pressed to do something.</summary>
public sealed class ButtonsPage : WidgetPage
{
    protected override void Fill()
    {
        Heads();
        States("Main button", () => new Button { Label = "Collect" });
        States("Secondary", () => new Button { Label = "Cancel", Style = Theme.Tones.Cream });
        States("Danger", () => new Button { Label = "Sell", Style = Theme.Tones.Red, Icon = "sell" });
        States("Special offer", () => new Button { Label = "Get it", Style = Theme.Tones.Orange, Icon = "gift" });
        // The amount is mere text here and is compared with nothing; whether it can be paid is set
        // by hand in the next row.
        States("Price, enough", () => new PriceButton { Amount = "1,200", Size = new(168, 48) });
        States("Price, too little", () => new PriceButton { Icon = "diamond", Amount = "45", Affordable = false, Size = new(168, 48) });
        // Two functions share this row: one with a tone given, one with the default.
        States("Icon button",
            () => new IconButton { Icon = "confirm", Style = Theme.Tones.Green },
            () => new IconButton { Icon = "settings" });
        States("With a hint", () => new IconButton { Icon = "care", Hint = "Care", News = "!" });
        States("Event", () => new EventButton { Icon = "event", Style = Theme.Tones.Blue, Left = "2 d 4 h", News = "!" });
    }
}
