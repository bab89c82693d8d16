using Halvorn.Fennic.Rules.Items;

namespace Halvorn.Fennic.Features.Items;

/// <summary>Something that is more or less hard to come by.</summary>
public interface IRarity
{
    ProductRarity Rarity { get; }
}
