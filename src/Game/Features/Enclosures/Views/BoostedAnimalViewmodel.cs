using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Items.Cards;
using Halvorn.Fennic.Ui.Kit;

namespace Halvorn.Fennic.Features.Enclosures.Views;

/// <summary>One of the species that breed better during an event.</summary>
public class BoostedAnimalViewmodel : ViewModelBehavior
{
    public ProductViewModel Product = null!;
    public Text Text = null!;

    /// <param name="product">None hides it.</param>
    public void SetData(IProductTemplate? product)
    {
        Object.ActiveSelf = product is not null;
        (Product.Template, Text.Content) = (product, product?.Translation ?? "");
    }
}
