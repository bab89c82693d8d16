using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Features.Extensions;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Rules.Unlocking;

namespace Halvorn.Fennic.Park.Kinds;

/// <summary>A kind of park that the game offers.</summary>
public interface IParkTemplate
{
    /// <summary>A word such as "park_main".</summary>
    MongoId Id { get; }

    ParkType Type { get; }

    /// <summary>The scene around the park.</summary>
    string SceneName { get; }

    /// <summary>The land that it can grow by.</summary>
    IReadOnlyList<VOParkExtension> ExtensionTemplates { get; }

    /// <summary>None if it can't be bought.</summary>
    IBasePrice? Price { get; }

    string LocalizedName { get; }

    /// <summary>What the shop is divided into there.</summary>
    IReadOnlyList<ShopCategoryHierarchy> MainCategories { get; }

    /// <summary>The feature that opens together with the park.</summary>
    UnlockableFeature? Unlock { get; }
}
