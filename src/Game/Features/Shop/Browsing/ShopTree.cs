/*
 * Builds the shop's categories once, from the park's template, the current events and the unlocked
 * features, and answers what lies below a node and which items belong to a path. ShopWindow makes
 * a new tree in Init, walks down with Below until nothing is left, then picks the items with
 * Lists. Events that change later don't alter a tree already built.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.Features.Shop.Products;
using Halvorn.Fennic.Park.Kinds;
using Halvorn.Fennic.Progress.Events;
using Halvorn.Fennic.Progress.Events.Hunts;
using Halvorn.Fennic.Progress.Unlocking;
using Halvorn.Fennic.Rules.Unlocking;

namespace Halvorn.Fennic.Features.Shop.Browsing;

/// <summary>The categories that the shop has today: the park's own, with what events and features add or take.</summary>
internal sealed class ShopTree
{
    private readonly IUserEvent? decoEvent;

    public ShopTree(IParkTemplate park, IEnumerable<IShopItem> items)
    {
        // Must be set before the categories are built, since Adapt reads it. The event found may
        // be one that isn't Active.
        decoEvent = ServiceLocator.GetService<IEventManager>().CurrentEvents.FirstOrDefault(static each => each.Template is DecoEvent);
        MainCategories = [.. park.MainCategories.Where(static main => main.Category != ShopCategory.Sale).Select(Adapt)];
        // The park's own Sale is left out above, so Sale stands first or not at all.
        if (items.Any(IsReduced)) MainCategories.Insert(0, new(ShopCategory.Sale));
    }

    public List<ShopCategoryHierarchy> MainCategories { get; }

    /// <summary>What a node is divided into; nothing if it lists items itself.</summary>
    public IReadOnlyList<ShopCategoryHierarchy> Below(ShopCategoryHierarchy node)
    {
        var page = MainCategories.Find(main => main.Category == node.ParentCategory)?.AdditionalPages
            ?.FirstOrDefault(page => page.Category == node.Category);
        // The sub-categories of a matching additional page go before the node's own.
        var categories = page?.SubCategories ?? node.SubCategories ?? [];
        // The next call of Below and ShopWindow.Open find a node's place by its ParentCategory, so
        // each child must carry it.
        return [.. categories.Select(category => new ShopCategoryHierarchy(category) { ParentCategory = node.Category })];
    }

    /// <summary>Whether an item is found at the end of a path.</summary>
    public bool Lists(IShopItem item, IReadOnlyList<ShopCategoryHierarchy> path) => path is [.., { Category: ShopCategory.Sale }]
        ? IsReduced(item) && !item.Categories.Contains(ShopCategory.Statue)
        : item is ProductShopInfo product && path.All(node => item.Categories.Contains(node.Category))
            && (string.IsNullOrEmpty(product.EventId) || product.EventId == decoEvent?.EventId) && item.ReleaseTime?.isPast() != false;

    private static bool IsReduced(IShopItem item) => item.Price is { Discounted: true } && !item.Categories.Contains(ShopCategory.Event);

    private ShopCategoryHierarchy Adapt(ShopCategoryHierarchy main)
    {
        if (main.Category != ShopCategory.Decoration) return main;

        // A copy, like the node returned at the end, so that the park's template keeps its own
        // tabs.
        var tabs = (main.SubCategories ?? []).ToList();
        if (!ServiceLocator.GetService<IUnlockManager>().IsFeatureUnlocked(UnlockableFeature.WaterDeco)) tabs.Remove(ShopCategory.Water);
        if (decoEvent is { Template: DecoEvent season })
        {
            // While the event isn't active its tab goes, even if the park lists it; once active,
            // it is added unless it is there already.
            if (!decoEvent.Active) tabs.Remove(season.ShopCategory);
            else if (!tabs.Contains(season.ShopCategory)) tabs.Add(season.ShopCategory);
        }

        return main with { SubCategories = tabs };
    }
}
