/*
 * Reads the recipes of parts from the product JSON, converts full sets and prices incomplete ones.
 * Convert runs a command that checks the parts itself, while Complete goes through the payment
 * manager because it costs dust.
 */
using Halvorn.Fennic.App.Json;
using Halvorn.Fennic.Economy.Modifiers;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Rules.Economy;
using Newtonsoft.Json.Linq;

namespace Halvorn.Fennic.Features.Crafting.Parts;

/// <inheritdoc cref="IProductConverterManager"/>
public sealed class ProductConverterManager : IProductConverterManager, IProductTemplateExtender
{
    private readonly IPaymentManager payments;

    public ProductConverterManager(IProductManager products, IPaymentManager payments)
    {
        this.payments = payments;
        products.RegisterProductInfoHandler(this);
    }

    /// <summary>
    /// Without a JSON object under this key the product has no recipe and isn't treated as a part.
    /// </summary>
    public IProductTemplateExtension? GetExtensionData(IProductTemplate template, JToken raw) =>
        (raw["convertible_info"] as JObject)?.Read<ConvertibleProductExtension>();

    public void Convert(IUserProduct stack, int times) => new ConvertProductCommand(stack, times).Execute();

    public void Complete(IUserProduct stack) => payments.ExecuteRequest(new CompleteConvertibleRequest(stack, GetCompletionPrice(stack)));

    /// <summary>
    /// Needs both dust data on the part and an amount from DustToComplete; if either is missing the
    /// result is null, which callers take as not completable. The completion modifier is applied to
    /// the finished sum.
    /// </summary>
    public IBasePrice? GetCompletionPrice(IUserProduct stack) =>
        stack.ProductTemplate.GetExtensionData<CraftableInfo>() is { } crafting
        && stack.Parts.DustToComplete(crafting.RequiredDust) is { } dust
            ? new VOPrice(dust, Currency.Dust).Less(ModifierProvider.Current.PartCompletion) : null;
}
