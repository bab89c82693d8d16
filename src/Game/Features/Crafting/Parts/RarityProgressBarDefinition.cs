using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Rules.Items;

namespace Halvorn.Fennic.Features.Crafting.Parts;

/// <summary>How the parts of one rarity look: the tone of their bar, and the colour in which the rarity is named.</summary>
public sealed record RarityProgressBarDefinition(ProductRarity Rarity, Tone Foreground, string Ink)
{
    public static IReadOnlyList<RarityProgressBarDefinition> All { get; } =
    [
        new(ProductRarity.Common, Theme.Tones.Green, "#009742"),
        new(ProductRarity.Rare, Theme.Tones.Blue, "#3170F4"),
        new(ProductRarity.Epic, Theme.Tones.Purple, "#AD25E1"),
        new(ProductRarity.Legendary, Theme.Tones.Orange, "#9A6A00"),
    ];

    public static RarityProgressBarDefinition Of(ProductRarity rarity) => All.FirstOrDefault(look => look.Rarity == rarity, All[^1]);

    /// <summary>Its name in its colour.</summary>
    /// <param name="count">Stands behind it.</param>
    public string Label(int? count = null) =>
        $"<color={Ink}>{Loca.Get($"product_rarity_{Rarity}".ToLowerInvariant())}{(count is null ? "" : $" ({count})")}</color>";
}
