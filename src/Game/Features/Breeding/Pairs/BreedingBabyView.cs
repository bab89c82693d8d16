using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Items.Cards;
using Halvorn.Fennic.Ui.Kit;

namespace Halvorn.Fennic.Features.Breeding.Pairs;

/// <summary>How a baby may look. The frame tells how rare that is.</summary>
public sealed class BreedingBabyView : ViewModelBehavior
{
    public ProductImage BabyMale = null!;
    public RarityBorder Border = null!;

    /// <param name="colour">None leaves its place empty.</param>
    public void SetData(BreedingChanceDescriptionData? colour)
    {
        Border.Object.ActiveSelf = colour is not null;
        if (colour is null) return;
        BabyMale.Product = colour.Product;
        Border.Rarity = ProductUtils.RarityByBreedingChance(colour.EffectiveChance);
        Border.Object.Find<RarityFrame>()?.Label = Loca.Get($"product_rarity_{Border.Rarity}".ToLowerInvariant());
    }
}
