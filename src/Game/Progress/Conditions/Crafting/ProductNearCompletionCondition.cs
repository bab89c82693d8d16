/*
 * Yields 1 if some stack in the warehouse lacks no more parts than the threshold, otherwise 0.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.Features.Items;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.Conditions.Crafting;

/// <summary>When it is registered, only a few parts are missing for some product.</summary>
public class ProductNearCompletionCondition : VOCondition
{
    [JsonProperty("product_part_threshold")]
    public float MissingPartsThreshold { get; set; }

    public override string GetTaskText() => Say("task_complete_product");

    protected override void Init() { }

    /// <summary>
    /// With 10 required and 8 there, 2 are missing, which meets a threshold of 3. A null from
    /// MissingOf compares as false, so whatever is no part drops out.
    /// </summary>
    protected override long CalcProgress() => ServiceLocator.GetService<IProductManager>().GetWarehouse().GetProductsUnfiltered()
        .Any(stack => stack.Count > 0 && ProductPartCountComparer.MissingOf(stack) <= MissingPartsThreshold) ? 1 : 0;
}
