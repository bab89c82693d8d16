using Halvorn.Fennic.Features.Items;

namespace Halvorn.Fennic.Input.Construction;

/// <inheritdoc/>
public sealed class ConstructionManager(IProductManager productManager) : IConstructionManager
{
    public IConstructionPlan? GetPlanForObject(string objectId, string? variantId) =>
        productManager.GetTemplates().Select(static product => product.GetExtensionData<IConstructionPlan>())
            .FirstOrDefault(plan => plan?.ObjectId == objectId && plan.VariantId == variantId);
}
