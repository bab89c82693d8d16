namespace Halvorn.Fennic.Features.Shop;

/// <summary>A category of the shop with what it is divided into.</summary>
public sealed record ShopCategoryHierarchy(ShopCategory Category)
{
    public IReadOnlyList<ShopCategory>? SubCategories { get; init; }

    /// <summary>Those of its sub-categories that are divided once more.</summary>
    public IReadOnlyList<ShopCategoryHierarchyPage>? AdditionalPages { get; init; }

    /// <summary>None for a main category.</summary>
    public ShopCategory? ParentCategory { get; init; }

    /// <summary>Itself and all below it.</summary>
    public IEnumerable<ShopCategory> GetFlattenedCategories() =>
        (SubCategories ?? []).Prepend(Category).Concat((AdditionalPages ?? []).SelectMany(static page => page.GetFlattenedCategories()));
}
