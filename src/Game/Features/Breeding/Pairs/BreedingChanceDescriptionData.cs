using Halvorn.Core.Service;
using Halvorn.Fennic.Economy.Modifiers;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Rules.Breeding;
using Halvorn.Fennic.Rules.Modifiers;

namespace Halvorn.Fennic.Features.Breeding.Pairs;

/// <summary>A colour that the young of a pair may have.</summary>
/// <param name="Species">What they are.</param>
/// <param name="Variant">None for the plain ones.</param>
/// <param name="EffectiveChance">In tenths of a percent, as the server will draw it.</param>
public sealed record BreedingChanceDescriptionData(VOAnimalTemplate Species, VOAnimalVariant? Variant, int EffectiveChance)
{
    public IProductTemplate? Product => ServiceLocator.GetService<IConstructionManager>()
        .GetPlanForObject($"{Species.Id}", Variant?.VariantId)?.ProductTemplate;

    /// <summary>All colours of the species, also those that these parents won't have, and the plain ones last.</summary>
    public static List<BreedingChanceDescriptionData> Of(AnimalDataProvider father, AnimalDataProvider mother)
    {
        var (species, today) = (father.Template, ModifierProvider.Current);
        var colours = species.Variants.ConvertAll(
            colour => today.ChancesOf(new VariantChance(colour.VariantId, colour.RandomChance, colour.BreedingChance)));
        return
        [
            .. Offspring.ColoursOf(colours, father.VariantId, mother.VariantId).Select(row =>
                new BreedingChanceDescriptionData(species, species.Variants.Find(colour => colour.VariantId == row.Colour), row.Chance)),
        ];
    }
}
