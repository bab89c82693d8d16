namespace Halvorn.Fennic.Features.Shop;

/// <summary>What a sub-category of the shop is divided into.</summary>
public sealed record ShopCategoryHierarchyPage(ShopCategory Category)
{
    public IReadOnlyList<ShopCategory>? SubCategories { get; init; }

    public static implicit operator ShopCategoryHierarchy(ShopCategoryHierarchyPage page) =>
        new(page.Category) { SubCategories = page.SubCategories };

    /// <summary>Itself and all below it.</summary>
    public IEnumerable<ShopCategory> GetFlattenedCategories() => (SubCategories ?? []).Prepend(Category);
}
