using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Rules.Enclosures;

namespace Halvorn.Fennic.Input.Placing.Bar;

/// <summary>A mode whose result the player confirms, and may have to pay for.</summary>
public interface IPlacementInputMode
{
    /// <summary>None if it is free.</summary>
    IBasePrice? Price { get; }

    /// <summary>The player gets the price, so it is never too high.</summary>
    bool PriceIsRefund => false;

    /// <summary>What the player is busy with.</summary>
    string? Title => null;

    /// <summary>What is being bought, so that the player sees how many more he may have.</summary>
    IShopItem? ShopItem => null;

    /// <summary>Who lives in the enclosure that is growing; none where several species share it.</summary>
    RoomMates? RoomMates => null;

    void ConfirmPlacement(PlacementConfirmed confirmed);

    /// <summary>The player wanted to confirm what can't be: he is told why.</summary>
    void ExplainRefusal()
    {
    }
}
