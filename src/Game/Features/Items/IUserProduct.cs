using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.Rendering.Models;

namespace Halvorn.Fennic.Features.Items;

/// <summary>Some pieces of one product in the warehouse. Those that remember something lie apart from plain ones.</summary>
public interface IUserProduct
{
    MongoId Id { get; }
    string ProductId { get; }
    IProductTemplate? ProductTemplate { get; }
    int Count { get; }

    /// <summary>How many the player has bought in all.</summary>
    int BuyCount { get; }

    /// <summary>He hasn't looked at it yet.</summary>
    bool IsNew { get; }

    /// <summary>How many of them still bring experience when they are placed.</summary>
    int XpCount { get; }

    IUserProductInfo? Info { get; }
}
