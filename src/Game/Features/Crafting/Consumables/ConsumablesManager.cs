using Halvorn.Core.WebServices;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Progress.Actions;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Halvorn.Fennic.Features.Crafting.Consumables;

/// <inheritdoc cref="IConsumablesManager"/>
public sealed class ConsumablesManager : IConsumablesManager, IProductTemplateExtender
{
    private readonly IJsonConverter json;

    public ConsumablesManager(IProductManager products, IJsonConverter json)
    {
        this.json = json;
        products.RegisterProductInfoHandler(this);
    }

    public IProductTemplateExtension? GetExtensionData(IProductTemplate template, JToken raw)
    {
        if (!template.Categories.Contains(ProductCategory.Consumable)) return null;

        var effects = raw["consumable_effects"] ?? throw new JsonSerializationException("It has no effects.");
        return new VOConsumable(json.DeserializeObject<List<IAction>>(effects.ToString()) ?? []);
    }

    public void Consume(IUserProduct userProduct)
    {
        if (userProduct.Count > 0 && userProduct.ProductTemplate.GetExtensionData<IConsumable>()?.MayConsume(out _) == true)
            new ConsumeProductCommand(userProduct).Execute();
    }
}
