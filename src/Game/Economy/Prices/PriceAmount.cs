/*
 * Multiplies a wrapped price by a count and leaves the wrapped price untouched. Amount is worked
 * out at each read, and Total turns the pair into plain prices: nested counts are multiplied
 * together, and a composite is multiplied part by part. Parts goes on from Total and splits
 * composites until only single prices are left.
 */
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Fennic.Guidance.ToolTips;
using Halvorn.Fennic.Rules.Economy;

namespace Halvorn.Fennic.Economy.Prices;

/// <summary>The price of several pieces.</summary>
public sealed class PriceAmount(IBasePrice price, long count) : IPrice
{
    /// <summary>Of one piece.</summary>
    public IBasePrice Price => price;

    public long Count => count;
    public PriceType Type => price.Type;
    /// <summary>
    /// A wrapped price without a currency, such as a product or a composite, reports the default
    /// one.
    /// </summary>
    public Currency Currency => (price as IPrice)?.Currency ?? Currency.Default;
    public int MinLevel => price.MinLevel;
    public bool UserConfirmationRequired => price.UserConfirmationRequired;
    public bool InsufficientPriceColoring => price.InsufficientPriceColoring;
    public bool Discounted => price.Discounted;

    public long Amount
    {
        // Multiplied in 128 bits so that the product can't overflow, then capped at 4294967295:
        // twice 3000000000 gives the cap, not 6000000000.
        get => (long)Int128.Min(Math.BigMul(price.Amount, count), uint.MaxValue);
        set => throw new NotSupportedException("The amount follows from the price and the count.");
    }

    /// <summary>The same as one plain price, which is how the server knows it.</summary>
    public IBasePrice Total => price switch
    {
        PriceAmount several => new PriceAmount(several.Price, several.Count * count).Total,
        VOCompositePrice whole => new VOCompositePrice([.. whole.Prices.Select(part => new PriceAmount(part, count).Total)], MinLevel),
        VOProductPrice product => new VOProductPrice(product.ProductId, Amount, Discounted, MinLevel),
        _ => new VOPrice(Amount, Currency, Discounted, MinLevel),
    };

    /// <summary>What it consists of, each with an icon and an amount of its own.</summary>
    public IEnumerable<IBasePrice> Parts =>
        Total is VOCompositePrice whole ? whole.Prices.SelectMany(static part => new PriceAmount(part, 1).Parts) : [Total];

    public Sprite? GetIcon() => price.GetIcon();

    public IToolTipConfig GetToolTipConfig(BaseToolTipTrigger trigger) => Total.GetToolTipConfig(trigger);

    /// <summary>
    /// The percentage is applied to one piece, so any rounding comes before the multiplication.
    /// </summary>
    public IBasePrice Clone(int percent) => new PriceAmount(price.Clone(percent), count);
}
