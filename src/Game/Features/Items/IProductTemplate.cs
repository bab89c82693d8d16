using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Rules.Parks;

namespace Halvorn.Fennic.Features.Items;

/// <summary>A product that players can own.</summary>
public interface IProductTemplate : IExtensionDataProvider, IRarity
{
    IReadOnlyList<ProductCategory> Categories { get; }

    MongoId Id { get; }

    /// <summary>The name of its icon.</summary>
    string Skin { get; }

    /// <summary>The player's level from which it can be had.</summary>
    int MinLevel { get; }

    /// <summary>The parks that it belongs to.</summary>
    IReadOnlyList<ParkType> ParkTypes { get; }

    /// <summary>Friends may find it in a gift.</summary>
    bool InFriendGift { get; }

    /// <summary>Its name in the player's language.</summary>
    string Translation { get; }

    string DescriptionTranslation { get; }

    /// <summary>Under what filters find it, beside the shop's own categories. None if that is nothing.</summary>
    IReadOnlyList<ShopCategory>? FilterCategories { get; set; }
}
