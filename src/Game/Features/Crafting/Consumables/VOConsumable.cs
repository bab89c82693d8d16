/*
 * Holds the effects of a consumable and lets it be used only if they all agree.
 */
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Progress.Actions;

namespace Halvorn.Fennic.Features.Crafting.Consumables;

/// <inheritdoc/>
public sealed class VOConsumable(IReadOnlyList<IAction> effects) : IConsumable
{
    public IProductTemplate ProductTemplate { get; set; } = null!;
    public IReadOnlyList<IAction> Effects => effects;

    public bool MayConsume(out string reason)
    {
        // Stops at the first refusal, whose reason goes out; without effects the answer is true.
        foreach (var effect in effects)
            if (!effect.MayExecute(out reason)) return false;

        reason = "";
        return true;
    }
}
