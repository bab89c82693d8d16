/*
 * Registers itself with the product manager on construction, so that it can turn the raw JSON of
 * consumables into their effects. Consume later checks those effects and hands the work to
 * ConsumeProductCommand.
 */
using Halvorn.Fennic.App.Json;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Progress.Actions;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Halvorn.Fennic.Features.Crafting.Consumables;

/// <inheritdoc cref="IConsumablesManager"/>
public sealed class ConsumablesManager : IConsumablesManager, IProductTemplateExtender
{
    public ConsumablesManager(IProductManager products) => products.RegisterProductInfoHandler(this);

    public IProductTemplateExtension? GetExtensionData(IProductTemplate template, JToken raw)
    {
        if (!template.Categories.Contains(ProductCategory.Consumable)) return null;

        // A missing key throws, while an explicit JSON null is a token and passes; if Read then
        // gives null, the effects are empty.
        var effects = raw["consumable_effects"] ?? throw new JsonSerializationException("It has no effects.");
        return new VOConsumable(effects.Read<List<IAction>>() ?? []);
    }

    public void Consume(IUserProduct userProduct)
    {
        // A product without consumable data yields null here, which isn't true, so nothing
        // happens.
        if (userProduct.Count > 0 && userProduct.ProductTemplate.GetExtensionData<IConsumable>()?.MayConsume(out _) == true)
            new ConsumeProductCommand(userProduct).Execute();
    }
}
