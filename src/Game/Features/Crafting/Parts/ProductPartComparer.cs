using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Rules.Items;

namespace Halvorn.Fennic.Features.Crafting.Parts;

/// <summary>Orders parts: the rarest first, then those that are nearest to a whole.</summary>
public sealed class ProductPartComparer : IComparer<IUserProduct>
{
    public int Compare(IUserProduct? x, IUserProduct? y) => RankOf(y!).CompareTo(RankOf(x!));

    private static (ProductRarity, float) RankOf(IUserProduct stack) =>
        (stack.ProductTemplate.Rarity, (float)stack.Count / stack.Parts.Required);
}
