/*
 * Yields 1 or 0 rather than a number of parts, worked out anew after each ProductsChangedMessage.
 */
using Halvorn.Fennic.Features.Items;

namespace Halvorn.Fennic.Progress.Conditions.Crafting;

/// <summary>A part of something lies in the warehouse.</summary>
public class AnyProductPartInWarehouseCondition : VOTaskCondition
{
    public override string GetTaskText() => "";

    protected override void Init() => RefreshOn<ProductsChangedMessage>();

    /// <summary>
    /// MissingOf is null for what is no part, so a complete set counts too.
    /// </summary>
    protected override long CalcProgress() => Warehouse.GetProductsUnfiltered()
        .Any(static stack => stack.Count > 0 && ProductPartCountComparer.MissingOf(stack) is not null) ? 1 : 0;
}
