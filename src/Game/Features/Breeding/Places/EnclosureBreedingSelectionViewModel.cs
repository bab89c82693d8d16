/*
 * Stands for one enclosure in BreedingEnclosureSelectionWindow. Setting the enclosure makes the
 * base class redraw the card, with a picture from GetProduct and a lock or a breeding sign from
 * GetReason. A click sends the enclosure to the window.
 */
using Halvorn.Engine.Layout;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Rules.Breeding;

namespace Halvorn.Fennic.Features.Breeding.Places;

/// <summary>An enclosure from which a pair may come. It is known by who lives there.</summary>
public sealed class EnclosureBreedingSelectionViewModel : BreedingSelectionViewModel
{
    /// <summary>None leaves its place empty.</summary>
    public EnclosureContainerModule? Enclosure
    {
        get;
        set
        {
            field = value;
            Refresh();
        }
    }

    public override string ToolTipText => Enclosure is null ? ""
        : IBreedingManager.Current!.ValidationHelper.GetImpossibleReasonText(GetReason(), Enclosure.DataProvider, IsMixed);

    /// <summary>
    /// It takes both, an enclosure that can hold several species and more than one living in it
    /// now.
    /// </summary>
    private bool IsMixed => Enclosure is { MultiSpecies: true, HasMultipleSpecies: true };

    protected override void Choose()
    {
        if (Enclosure is not null) Object.Call(nameof(BreedingEnclosureSelectionWindow.EnclosureSelected), Enclosure);
    }

    protected override IProductTemplate? GetProduct()
    {
        // No single animal can stand for a mixed enclosure, so it shows its own product.
        if (IsMixed) return Services.GetService<IConstructionManager>().GetPlanForObject($"{Enclosure!.Template.Id}")?.ProductTemplate;
        // Prefers an animal in the plain colour and falls back to the first one. An empty
        // enclosure gives no product, which hides the card.
        var animals = Enclosure?.GetContainedModules<AnimalDataProvider>().ToList() ?? [];
        return (animals.Find(static animal => animal.VariantId is null) ?? animals.FirstOrDefault())?.Product;
    }

    protected override BreedingImpossibleReason GetReason() =>
        IBreedingManager.Current!.ValidationHelper.IsBreedingPossible(Enclosure?.DataProvider);
}
