using System.Globalization;
using System.Text.Json.Serialization;
using Halvorn.Fennic.Rules.Economy;

namespace Halvorn.Fennic.Server.Features.Economy;

/// <summary>What something costs. The tables write "250" coins, "10 premium", "1 product_booster_key", or "10 premium 5" from level 5.</summary>
[JsonPolymorphic(TypeDiscriminatorPropertyName = "type")]
[JsonDerivedType(typeof(BalancePrice), "balance")]
[JsonDerivedType(typeof(ProductPrice), "product")]
[JsonDerivedType(typeof(CompositePrice), "composite")]
internal abstract record Price
{
    /// <summary>The player's level from which the price can be paid.</summary>
    public int MinLevel { get; init; }

    /// <summary>The price with the discount that the player's modifiers have named, if any.</summary>
    public Price Less(int? percent) => percent is not { } share ? this : this switch
    {
        BalancePrice money => money with { Amount = Discounts.Apply(money.Amount, share) },
        ProductPrice things => things with { Amount = Discounts.ApplyToThings(things.Amount, share) },
        CompositePrice(var parts) => new CompositePrice([.. parts.Select(part => part.Less(share))]) { MinLevel = MinLevel },
        _ => this,
    };

    /// <summary>All that is paid for so many pieces, kind by kind.</summary>
    public IEnumerable<Price> Times(long count) => this switch
    {
        BalancePrice(var amount, var currency) => [new BalancePrice(amount * count, currency)],
        ProductPrice(var product, var amount) => [new ProductPrice(product, amount * count)],
        _ => ((CompositePrice)this).Prices.SelectMany(part => part.Times(count)),
    };

    public static Price Parse(string text, IFormatProvider? provider = null)
    {
        var words = text.Split(' ');
        var amount = long.Parse(words[0], CultureInfo.InvariantCulture);
        if (words is not [_, var what, .. var level]) return new BalancePrice(amount);
        Price price = Enum.TryParse<Currency>(what, ignoreCase: true, out var currency) ? new BalancePrice(amount, currency)
            : new ProductPrice(what, amount);
        return level is [var first] ? price with { MinLevel = int.Parse(first, CultureInfo.InvariantCulture) } : price;
    }
}
