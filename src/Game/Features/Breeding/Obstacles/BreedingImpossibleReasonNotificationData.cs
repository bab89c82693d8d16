/*
 * Carries what BreedingImpossibleReasonNotification shows, its icon and its rows of conditions,
 * together with the enclosure, slot, animals and way by which the player got there.
 */
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Features.Breeding.Obstacles;

/// <summary>What it takes to breed in an enclosure, and how the player has come to ask.</summary>
public sealed class BreedingImpossibleReasonNotificationData : BaseNotificationData
{
    public string? Icon { get; init; }
    /// <summary>
    /// Empty unless set, like the animals below, so a reader can list them without asking for null
    /// first.
    /// </summary>
    public IReadOnlyList<BreedingCondition> Conditions { get; init; } = [];
    public EnclosureDataProvider? TargetEnclosure { get; init; }
    public VOBreedingSlot? Slot { get; init; }
    public IReadOnlyList<AnimalDataProvider> Animals { get; init; } = [];
    public bool FromSelection { get; init; }
    public bool FromLair { get; init; }
    public override PopupFlag AdditionalFlags { get; set; } = PopupFlag.StackPopup;
    public override WindowMode WindowMode => WindowMode.ShowOverlay;
}
