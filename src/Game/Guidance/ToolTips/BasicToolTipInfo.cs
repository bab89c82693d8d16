/*
 * Spreads a provider's words and price over the widgets of a tooltip as soon as Data is set; null
 * empties the lines and takes the price away.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Guidance.ToolTips;

/// <summary>What most tooltips of features begin with. It is laid out in "tooltips/parts/info".</summary>
public class BasicToolTipInfo : Component
{
    /// <summary>
    /// Each may be null: a layout without that widget is skipped.
    /// </summary>
    public Text? Title, Description, ErrorMessage;
    public PriceDisplayConfig? Price;

    public IBasicToolTipInfoProvider? Data
    {
        get;
        set
        {
            field = value;
            Write(Title, value?.Title);
            Write(Description, value?.Description);
            Write(ErrorMessage, value?.ErrorMessage);
            Price?.Price = value?.Price;
        }
    }

    /// <summary>
    /// Null or empty words also switch the line's object off.
    /// </summary>
    private static void Write(Text? line, string? words)
    {
        line?.Content = words ?? "";
        line?.Object.ActiveSelf = !string.IsNullOrEmpty(words);
    }
}
