/*
 * Fills one row of the popup about colours: the product, its rarity and a text of two lines, all
 * worked out from a single BreedingChanceDescriptionData.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Crafting.Parts;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Items.Cards;
using Halvorn.Fennic.Ui.Kit;

namespace Halvorn.Fennic.Features.Breeding.Pairs;

/// <summary>A colour that young animals may have, how rare it is, and how likely.</summary>
public sealed class BreedingChanceDescriptionViewModel : ViewModelBehavior
{
    public ProductViewModel Product = null!;
    public Text Text = null!;
    public RarityBorder RarityBorder = null!;

    public void SetData(BreedingChanceDescriptionData colour)
    {
        var (chance, rarity) = (colour.EffectiveChance, ProductUtils.RarityByBreedingChance(colour.EffectiveChance));
        Product.Template = colour.Product;
        RarityBorder.Rarity = rarity;
        var rare = Loca.Get("notification_breeding_description_rarity", "rarity", RarityProgressBarDefinition.Of(rarity).Label());
        // The chance is in tenths of a percent, so it is split into whole and rest: 125 gives 12
        // and 5, and 7 gives 0 and 7, with the player's decimal separator between them. At 0 a
        // sentence takes its place, a different one for a variant whose own breeding chance is 0.
        var likely = chance > 0
            ? Loca.Get(
                "notification_breeding_description_chance", "chance",
                $"{chance / 10}{Loca.Get("string_format_separator_decimal")}{chance % 10}")
            : Loca.Get($"notification_breeding_description_variant{(colour.Variant is { BreedingChance: 0 } ? "_no_breeding" : "")}");
        Text.Content = $"{rare}\n{likely}";
    }
}
