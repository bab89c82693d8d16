/*
 * Shows one product entry as a picture and a count, and redraws itself whenever an entry is set.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Ui.Kit;

namespace Halvorn.Fennic.Features.Items.Cards;

/// <summary>Shows so many of a product.</summary>
public class ProductEntryViewModel : ViewModelBehavior
{
    public ProductImage? ProductImage;
    public Text? Count;

    /// <summary>None hides it.</summary>
    public VOProductEntry? ProductEntry
    {
        get;
        set
        {
            field = value;
            Refresh();
        }
    }

    /// <summary>
    /// Call it after changing the amount of the entry already set, since here only the setter runs
    /// it.
    /// </summary>
    public void Refresh()
    {
        Object.ActiveSelf = ProductEntry is not null;
        if (ProductEntry is null) return;
        ProductImage?.Product = ProductEntry.ProductTemplate;
        Count?.Content = $"{StringUtils.FormatNumber(ProductEntry.Amount)}x";
    }
}
