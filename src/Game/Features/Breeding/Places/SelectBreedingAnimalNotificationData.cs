/*
 * Carries what the popup for choosing a breeding animal is opened with. The constructor's values
 * are handed on as they are, so TargetSlot is the caller's own slot object and shows later changes
 * to it; AdditionalFlags alone can be set afterwards.
 */
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Features.Breeding.Places;

/// <summary>The species among which the player chooses.</summary>
public sealed class SelectBreedingAnimalNotificationData(
    EnclosureDataProvider enclosure, VOBreedingSlot targetSlot, IReadOnlyList<AnimalBreedingState> animals, bool fromLair)
    : BaseNotificationData
{
    public EnclosureDataProvider Enclosure => enclosure;
    public VOBreedingSlot TargetSlot => targetSlot;
    public IReadOnlyList<AnimalBreedingState> Animals => animals;
    public bool FromLair => fromLair;
    public override PopupFlag AdditionalFlags { get; set; } = PopupFlag.StackPopup;
    public override WindowMode WindowMode => WindowMode.ShowOverlay | WindowMode.ShowBalance;
}
