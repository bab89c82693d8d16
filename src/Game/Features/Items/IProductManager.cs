using Halvorn.Fennic.Rendering.Models;

namespace Halvorn.Fennic.Features.Items;

/// <summary>Knows all products, and those that the player owns.</summary>
public interface IProductManager
{
    /// <summary>None before the player's record has come.</summary>
    IWarehouseManager GetWarehouse();

    IReadOnlyList<IProductTemplate> GetTemplates();

    IProductTemplate? GetTemplate(string id);

    /// <summary>From now on it is asked about each product that comes.</summary>
    void RegisterProductInfoHandler(IProductTemplateExtender handler);
}
