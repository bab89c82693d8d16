/*
 * Holds a number of pieces of one product as a price. Icon and tooltip come from the product's
 * template, which is found by ProductId; such a price has to be confirmed and isn't coloured when
 * the player lacks the pieces.
 */
using Halvorn.Core.Service;
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Guidance.ToolTips;
using Halvorn.Fennic.Rules.Economy;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Economy.Prices;

/// <summary>Some pieces of a product from the warehouse.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class VOProductPrice(string productId, long amount, bool discounted = false, int minLevel = 0) : IBasePrice
{
    public VOProductPrice() : this("", 0) { }

    [JsonProperty]
    public PriceType Type => PriceType.Product;

    [JsonProperty]
    public string ProductId { get; private set; } = productId;

    [JsonProperty]
    public long Amount { get; set; } = amount;

    [JsonProperty]
    public int MinLevel { get; private set; } = minLevel;

    public bool UserConfirmationRequired => true;
    public bool InsufficientPriceColoring => false;
    public bool Discounted => discounted;

    /// <summary>
    /// Looked up at the first use and then kept, so ProductId must be filled by then; JSON sets it
    /// only after construction.
    /// </summary>
    public IProductTemplate Product => field ??= ServiceLocator.GetService<IProductManager>().GetTemplate(ProductId);

    public Sprite? GetIcon() => ProductUtils.GetProductImageSprite(Product);

    public IToolTipConfig GetToolTipConfig(BaseToolTipTrigger trigger) => new ProductToolTipConfig(Product, trigger);

    /// <summary>
    /// Pieces are reduced by a rule of their own, not by the one for currencies.
    /// </summary>
    public IBasePrice Clone(int percent) =>
        new VOProductPrice(ProductId, Discounts.ApplyToThings(Amount, percent), percent < 100, MinLevel);
}
