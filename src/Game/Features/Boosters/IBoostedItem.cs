using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.Features.Items;

namespace Halvorn.Fennic.Features.Boosters;

/// <summary>A product that lies in a pack more often for a while.</summary>
public interface IBoostedItem
{
    IProductTemplate ItemTemplate { get; }
    MongoId ItemId { get; }
}
