/*
 * Maps a rarity to a colour with channels from 0 to 1; Legendary gets the default arm's orange, as
 * does any unlisted value.
 */
using Halvorn.Fennic.Rules.Items;
using SkiaSharp;

namespace Halvorn.Fennic.Features.Items;

/// <summary>The colours of rarities.</summary>
public static class ProductExtensionMethods
{
    public static SKColorF GetColor(this ProductRarity rarity) => rarity switch
    {
        ProductRarity.Common => new(0, 1, 0),
        ProductRarity.Rare => new(0.19f, 0.43f, 0.96f),
        ProductRarity.Epic => new(0.68f, 0.14f, 0.88f),
        _ => new(1, 0.45f, 0),
    };
}
