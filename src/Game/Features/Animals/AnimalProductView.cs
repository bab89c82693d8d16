/*
 * Fills a product card with the facts of the species that its plan leads to. Refresh lets the base
 * go first, then looks up the template, and hides the whole object if that is no animal. Every
 * widget may be missing from a layout and is then skipped.
 */
using Halvorn.Core.Service;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Enclosures.Views;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Items.Cards;
using Halvorn.Fennic.Features.Needs;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Park.Factories;
using Halvorn.Fennic.Ui.Kit.Texts;

namespace Halvorn.Fennic.Features.Animals;

/// <summary>Says what a species needs and what it brings.</summary>
public class AnimalProductView : BaseProductView
{
    public ImageText? Popularity, Space, Breeding;
    public Text? AllowedEnclosureToys;
    public EnclosureTypeView? EnclosureType;

    public override bool Refresh()
    {
        if (!base.Refresh()) return false;
        if (ServiceLocator.GetService<IFactoryManager>().GetTemplateByPlan(Plan!) is not VOAnimalTemplate species)
            return Object.ActiveSelf = false;
        // Only a card of something in store has a UserProductCardView above it. Its info gives the
        // popularity of that one animal; without it the value of the species is shown.
        var stored = Object.FindAbove<UserProductCardView>()?.UserProduct?.Info as AnimalUserProductInfo;
        Space?.Text.Content = $"{species.NeededSpace}";
        EnclosureType?.EnclosureType = species.AllowedEnclosureType;
        Popularity?.Text.Content = StringUtils.FormatNumber(stored is null ? species.Popularity : species.PopularityOf(stored));
        Breeding?.Text.Content = StringUtils.FormatPercent(species.BreedingChance);
        // The length pattern also drops null identifiers, which is why the `!` below holds.
        AllowedEnclosureToys?.Content = string.Join(", ", species.Needs
            .Where(static need => need is { NeedType: NeedType.Play, ToyIdentifier.Length: > 0 })
            .Select(static need => ProductUtils.GetTranslation(need.ToyIdentifier!)));
        return true;
    }

    protected override ConstructionCategory GetConstructionCategory() => ConstructionCategory.Animal;
}
