using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.Rendering.Models;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Features.Items;

/// <summary>Where the shop opens: at a product, or else at these categories.</summary>
public sealed class ShopWindowAction(IReadOnlyList<ShopCategory>? categories) : BaseWindowAction, IItemQueryAction
{
    public IReadOnlyList<ShopCategory>? Categories => categories;

    public MongoId? SearchId { get; set; }
}
