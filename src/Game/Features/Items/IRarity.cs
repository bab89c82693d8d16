using Halvorn.Fennic.Rules.Products;

namespace Halvorn.Fennic.Features.Items;

/// <summary>Something that is more or less hard to come by.</summary>
public interface IRarity
{
    ProductRarity Rarity { get; }
}
