using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Progress.Actions;

namespace Halvorn.Fennic.Features.Crafting.Consumables;

/// <summary>A product that is used up for what it does.</summary>
public interface IConsumable : IProductTemplateExtension
{
    IReadOnlyList<IAction> Effects { get; }

    /// <param name="reason">That of the first effect that refuses.</param>
    bool MayConsume(out string reason);
}
