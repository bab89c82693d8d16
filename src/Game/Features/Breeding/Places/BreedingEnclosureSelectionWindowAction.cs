using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Features.Breeding.Places;

/// <summary>A pair is to be found for a place in the nursery.</summary>
public sealed class BreedingEnclosureSelectionWindowAction(VOBreedingSlot targetSlot) : BaseWindowAction
{
    public VOBreedingSlot TargetSlot => targetSlot;
}
