using Halvorn.Engine.Scene;
using Halvorn.Fennic.Features.Shop;

namespace Halvorn.Fennic.Features.Warehouse.Filters;

/// <summary>Says for which category the button stands that it is in.</summary>
public sealed class CategoryFilter : Component
{
    public ShopCategory Category { get; set; }
}
