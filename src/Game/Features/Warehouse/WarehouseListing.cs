using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Crafting.Consumables;
using Halvorn.Fennic.Features.Decorations;
using Halvorn.Fennic.Features.Grounds;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Park.Factories;
using Halvorn.Fennic.Park.Objects;

namespace Halvorn.Fennic.Features.Warehouse;

/// <summary>Decides which stacks the warehouse lists, and in which order.</summary>
/// <param name="factories">Know what the products become.</param>
/// <param name="hierarchy">The shop's categories in the park on the screen.</param>
public sealed class WarehouseListing(IFactoryManager factories, IReadOnlyList<ShopCategoryHierarchy> hierarchy)
{
    /// <summary>Decorations come first, then buildings, then each sort of enclosure with its animals behind it.</summary>
    private const int Buildings = 100, Enclosures = 1000200, Animals = 1000300, Sort = 1000;

    /// <param name="stacks">All that belong to the park.</param>
    /// <param name="filters">A stack has to pass one of them, if there are any.</param>
    /// <param name="search">What its name has to hold.</param>
    public List<IUserProduct> Of(
        IEnumerable<IUserProduct> stacks, IReadOnlyList<(ShopCategory Primary, ShopCategory Secondary)> filters, string search)
    {
        var found = stacks.Where(stack => stack.Count > 0 && Lists(stack.ProductTemplate)
            && stack.ProductTemplate.Translation.Contains(search, StringComparison.OrdinalIgnoreCase));
        if (filters.Count == 0) return [.. found.OrderByDescending(static stack => stack.LastUpdated?.ToLong() ?? 0)];
        return
        [
            .. found.Where(stack => Passes(stack.ProductTemplate, filters)).OrderByDescending(static stack => stack.IsNew)
                .ThenBy(stack => PriorityOf(stack.ProductTemplate)).ThenBy(static stack => stack.ProductId, StringComparer.Ordinal),
        ];
    }

    /// <summary>Whether it ever lists a product, in one park or another.</summary>
    public static bool Lists(IProductTemplate product) => product.Categories.Any(static category =>
        category is ProductCategory.Construction or ProductCategory.Special or ProductCategory.Consumable);

    private bool Passes(IProductTemplate product, IReadOnlyList<(ShopCategory Primary, ShopCategory Secondary)> filters)
    {
        var thing = ThingOf(product);
        HashSet<ShopCategory> own =
            [.. product.GetExtensionData<IShopItem>()?.Categories ?? [], .. product.FilterCategories ?? [], .. CategoriesOf(thing)];
        return filters.Any(filter => (own.Contains(filter.Primary) && own.Contains(filter.Secondary))
            || (filter.Primary == ShopCategory.Animal && HomeOf(thing) == filter.Secondary)
            || (filter.Secondary == ShopCategory.Feature
                && (product.HasExtensionData<ISpecialProductInfo>() || product.HasExtensionData<IConsumable>()))
            || (filter.Primary == ShopCategory.Decoration && own.Contains(ShopCategory.Guild) && own.Contains(filter.Secondary)));
    }

    /// <summary>What the shop doesn't sell is found by what it is.</summary>
    private static ShopCategory[] CategoriesOf(VOParkObjectTemplate? thing)
    {
        if (thing is VOGroundTemplate) return [ShopCategory.Building, ShopCategory.Path];
        if (thing is not VODecorationTemplate decoration) return [];
        var (sort, id) = (ShopCategoryUtil.GetCategory(decoration.SubType), $"{decoration.Id}");
        var isTrain = sort == ShopCategory.Special && (id.Contains("locomotive") || id.Contains("wagon"));
        return [ShopCategory.Decoration, isTrain ? ShopCategory.Locomotive : sort];
    }

    private int PriorityOf(IProductTemplate product)
    {
        if (product.GetExtensionData<IShopItem>()?.Categories is not { } categories) return 0;
        var isAnimal = categories.Contains(ShopCategory.Animal);
        if (categories.Count == 0 || (isAnimal && product.HasExtensionData<IConstructionPlan>()))
            return HomeOf(ThingOf(product)) is { } home ? Animals + Sort * IndexOf(ShopCategory.Animal, home) : 0;
        return isAnimal ? Animals + Sort * PlaceUnder(ShopCategory.Animal)
            : categories.Contains(ShopCategory.Enclosure) ? Enclosures + Sort * PlaceUnder(ShopCategory.Enclosure)
            : categories.Contains(ShopCategory.Building) ? Buildings + PlaceUnder(ShopCategory.Building)
            : categories.Contains(ShopCategory.Decoration) ? PlaceUnder(ShopCategory.Decoration)
            : 0;

        int PlaceUnder(ShopCategory main) => IndexOf(main, categories.LastOrDefault(category => category != main, ShopCategory.All));
    }

    /// <returns>-1 if the park's shop doesn't have it.</returns>
    private int IndexOf(ShopCategory main, ShopCategory sub) =>
        hierarchy.FirstOrDefault(node => node.Category == main)?.SubCategories?.ToList().IndexOf(sub) ?? -1;

    private VOParkObjectTemplate? ThingOf(IProductTemplate product) =>
        product.GetExtensionData<IConstructionPlan>() is { } plan ? factories.GetTemplateByPlan(plan) : null;

    private static ShopCategory? HomeOf(VOParkObjectTemplate? thing) =>
        thing is VOAnimalTemplate animal ? ShopCategoryUtil.GetCategory(animal.AllowedEnclosureType) : null;
}
