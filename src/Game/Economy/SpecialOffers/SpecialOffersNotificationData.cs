/*
 * Carries the bundle to the popup that sells it, and asks for a window with overlay and balance.
 */
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Economy.SpecialOffers;

/// <summary>What is on special offer.</summary>
public sealed class SpecialOffersNotificationData : BaseNotificationData
{
    public required SpecialOfferBundle Bundle { get; init; }

    public override WindowMode WindowMode => WindowMode.ShowOverlay | WindowMode.ShowBalance;
}
