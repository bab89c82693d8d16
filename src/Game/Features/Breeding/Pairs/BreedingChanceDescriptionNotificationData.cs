/*
 * Hands the pair to BreedingChanceDescriptionNotification, which works out the colours from it;
 * father comes first, and as both have the same type, the compiler won't notice a swap.
 */
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Features.Breeding.Pairs;

/// <summary>The parents of whose young the popup tells.</summary>
public sealed class BreedingChanceDescriptionNotificationData(AnimalDataProvider father, AnimalDataProvider mother) : BaseNotificationData
{
    public AnimalDataProvider Father => father;
    public AnimalDataProvider Mother => mother;
    public override PopupFlag AdditionalFlags { get; set; } = PopupFlag.StackPopup;
    public override WindowMode WindowMode => WindowMode.ShowOverlay;
}
