using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Rules.Shop;

namespace Halvorn.Fennic.Features.Shop;

/// <summary>Something that a shop sells. A product has it as an extension.</summary>
public interface IShopItem
{
    /// <summary>For a product, that of its template.</summary>
    MongoId Id { get; }

    /// <summary>What one costs now; none if it can only be sold.</summary>
    IBasePrice? Price { get; }

    /// <summary>What it costs without a discount.</summary>
    IBasePrice? BasePrice { get; }

    /// <summary>The coins that one brings.</summary>
    long SellPrice { get; }

    int MinLevel { get; }
    ShopItemType Type { get; }
    Sprite? Icon { get; }
    string GetIconName { get; }

    /// <summary>The name of its icon in popups.</summary>
    string Skin { get; }

    /// <summary>It isn't listed before.</summary>
    EpochTime? ReleaseTime { get; }

    float BuyLimitStart { get; }

    /// <summary>Every so many levels the limit grows.</summary>
    float BuyLimitIncrease { get; }

    int BuyLimitMax { get; }

    /// <summary>A reward has to open it first.</summary>
    bool UnlockRequired { get; }

    IReadOnlyList<ShopCategory> Categories { get; }
    string Translation { get; }
    string DescriptionTranslation { get; }

    /// <summary>A new level has brought it, and the player hasn't looked at it yet.</summary>
    bool IsNew { get; }

    bool IsSelected { get; set; }

    /// <param name="price">None ends the discount.</param>
    void SetDiscount(IBasePrice? price);

    /// <summary>How many a player of this level may have bought in all.</summary>
    int GetCurrentBuyLimit(int userLevel);

    ShopItemLockedReason GetLockedState();
}
