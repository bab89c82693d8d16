using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Rules.Warehouse;

namespace Halvorn.Fennic.Features.Items;

/// <summary>Some pieces of one product in the warehouse. Those that remember something lie apart from plain ones.</summary>
public interface IUserProduct : IStack
{
    MongoId Id { get; }

    /// <summary>How many the player has bought in all.</summary>
    int BuyCount { get; set; }

    string ProductId { get; }
    IProductTemplate ProductTemplate { get; }

    /// <summary>When the latest piece came.</summary>
    EpochTime? LastUpdated { get; set; }

    /// <summary>He hasn't looked at it yet.</summary>
    bool IsNew { get; set; }

    /// <summary>By how much he has paid to raise the limit of what he may buy.</summary>
    int ExtendedBuyCount { get; set; }

    IUserProductInfo? Info { get; }

    /// <summary>A reward has opened it in the shop.</summary>
    bool ManuallyUnlocked { get; set; }

    /// <summary>By how much rewards have raised the limit.</summary>
    int BuyLimitActionIncrease { get; set; }

    /// <summary>Only for a stack that has none yet.</summary>
    void SetInfo(IUserProductInfo info);
}
