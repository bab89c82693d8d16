/*
 * Stands for one species in the popup for shared enclosures. The base class draws the card from
 * GetProduct and GetReason, and a click sends the whole state to SelectBreedingAnimalNotification.
 */
using Halvorn.Engine.Layout;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Rules.Breeding;

namespace Halvorn.Fennic.Features.Breeding.Places;

/// <summary>A species of a shared enclosure.</summary>
public sealed class AnimalInEnclosureBreedingSelectionViewModel : BreedingSelectionViewModel
{
    /// <summary>None leaves its place empty.</summary>
    public AnimalBreedingState? Animal
    {
        get;
        set
        {
            field = value;
            Refresh();
        }
    }

    /// <summary>
    /// The first animal speaks for its species; with no animals there is no text.
    /// </summary>
    public override string ToolTipText => Animal is not { Animals: [var first, ..] } ? ""
        : IBreedingManager.Current!.ValidationHelper.GetImpossibleReasonText(
            Animal.Reason, first.Home?.DataProvider, species: first.Template);

    protected override void Choose()
    {
        if (Animal is not null) Object.Call(nameof(SelectBreedingAnimalNotification.AnimalSelected), Animal);
    }

    /// <summary>
    /// Expects at least one animal in a state that is set.
    /// </summary>
    protected override IProductTemplate? GetProduct() => Animal?.Animals[0].Product;

    /// <summary>
    /// Refresh asks for it only after GetProduct has found something, so there is a state by then.
    /// </summary>
    protected override BreedingImpossibleReason GetReason() => Animal!.Reason;
}
