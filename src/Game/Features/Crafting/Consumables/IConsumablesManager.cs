using Halvorn.Fennic.Features.Items;

namespace Halvorn.Fennic.Features.Crafting.Consumables;

/// <summary>Uses up products for what they do.</summary>
public interface IConsumablesManager
{
    /// <summary>Uses up one, unless one of its effects refuses.</summary>
    void Consume(IUserProduct userProduct);
}
