using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Features.Breeding.Pairs;

/// <summary>A pair is to be chosen.</summary>
/// <param name="targetEnclosure">Where it lives.</param>
/// <param name="targetSlot">Its place in the nursery.</param>
/// <param name="animals">Among whom; none for all that live there.</param>
public sealed class BreedingWindowAction(
    EnclosureDataProvider targetEnclosure, VOBreedingSlot targetSlot, IReadOnlyList<AnimalDataProvider>? animals) : BaseWindowAction
{
    public EnclosureDataProvider TargetEnclosure => targetEnclosure;
    public VOBreedingSlot TargetSlot => targetSlot;
    public IReadOnlyList<AnimalDataProvider>? Animals => animals;
}
