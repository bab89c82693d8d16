namespace Halvorn.Fennic.Features.Items;

/// <summary>Knows all products, and those that the player owns.</summary>
public interface IProductManager
{
    /// <summary>None before the player's record has come.</summary>
    IWarehouseManager GetWarehouse();

    IReadOnlyList<IProductTemplate> GetTemplates();

    IProductTemplate? GetTemplate(string id);
}
