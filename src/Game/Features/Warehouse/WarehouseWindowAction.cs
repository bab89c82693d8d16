using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Features.Warehouse;

/// <summary>Where the warehouse opens.</summary>
public sealed class WarehouseWindowAction : BaseWindowAction
{
    /// <summary>The product whose page is shown.</summary>
    public MongoId? SearchId { get; init; }
}
