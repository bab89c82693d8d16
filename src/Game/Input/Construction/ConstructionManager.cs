/*
 * Finds the construction plan for an object and its variant. It registers with the product manager
 * as an extender, and GetExtensionData reads the plan out of a product's raw data.
 * GetPlanForObject gathers these plans into a dictionary when first asked.
 */
using Halvorn.Core.Application;
using Halvorn.Core.Messages;
using Halvorn.Fennic.App.Json;
using Halvorn.Fennic.Features.Items;
using Newtonsoft.Json.Linq;

namespace Halvorn.Fennic.Input.Construction;

/// <inheritdoc cref="IConstructionManager"/>
public sealed class ConstructionManager : InitializableService, IConstructionManager, IProductTemplateExtender
{
    private readonly IProductManager productManager;
    private readonly Dictionary<(string ObjectId, string? VariantId), IConstructionPlan> plans = [];

    /// <summary>The products that the plans are of. Others come with each start.</summary>
    private IReadOnlyList<IProductTemplate>? known;

    public ConstructionManager(IMessageBus messageBus, IProductManager productManager) : base(messageBus)
    {
        this.productManager = productManager;
        productManager.RegisterProductInfoHandler(this);
    }

    public override int PriorityNum => 7;

    public IConstructionPlan? GetPlanForObject(string objectId, string? variantId)
    {
        // Lists are compared by reference, so only another list object leads to a rebuild.
        if (productManager.GetTemplates() is var products && products != known)
        {
            known = products;
            plans.Clear();
            foreach (var product in products)
                if (product.GetExtensionData<IConstructionPlan>() is { } plan) plans.TryAdd((plan.ObjectId, plan.VariantId), plan);
        }
        // A null variant is a key of its own; an unknown variant gives null, not the plan without
        // one.
        return plans.GetValueOrDefault((objectId, variantId));
    }

    public IProductTemplateExtension? GetExtensionData(IProductTemplate template, JToken raw) =>
        template.Categories.Contains(ProductCategory.Construction) ? raw["construction_info"]?.Read<VOConstructionPlan>() : null;

    protected override void InitializeSelf() => IsInitializedSelf = true;

    /// <summary>
    /// Forgetting the list makes the next question rebuild the plans.
    /// </summary>
    protected override void DeInitializeSelf() => known = null;
}
