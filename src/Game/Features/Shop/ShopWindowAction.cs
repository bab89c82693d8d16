using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Features.Shop;

/// <summary>Where the shop opens: at a product, or else at these categories, or else with what a filter lets through.</summary>
public sealed class ShopWindowAction(IReadOnlyList<ShopCategory>? categories = null, ShopFilter? filter = null)
    : BaseWindowAction, IItemQueryAction
{
    public IReadOnlyList<ShopCategory>? Categories => categories;
    public ShopFilter? Filter => filter;
    public MongoId? SearchId { get; set; }
}
