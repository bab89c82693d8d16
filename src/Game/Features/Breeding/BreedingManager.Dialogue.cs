/*
 * Leads the player through the windows to a breeding, and asks before each paid step.
 * ShowBreedingWindow either lets the player choose a species or goes straight to OpenBreeding,
 * which opens the breeding window or tells why it can't. The paid steps build a payment request
 * and pass it to Ask, which has it executed from the callback of its confirmation popup.
 */
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Breeding.Pairs;
using Halvorn.Fennic.Features.Breeding.Places;
using Halvorn.Fennic.Features.Breeding.Slots;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Rules.Breeding;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Sprites;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Features.Breeding;

/// <content>The windows on the way to a breeding, and the questions before anything that costs something.</content>
public sealed partial class BreedingManager
{
    private const WindowMode NextWindow = WindowMode.ShowOverlay | WindowMode.ShowBalance | WindowMode.StackWindow;

    /// <summary>
    /// A missing nursery is the one reason that keeps the window shut; full slots or a lack of
    /// animals don't. The selection is remembered in either case.
    /// </summary>
    public void ShowBreedingSlotsWindow(VOBreedingSlot? selected = null)
    {
        if (selected is not null) SetSelectedBreedingSlot(selected);
        if (ValidationHelper.IsBreedingPossible() == BreedingImpossibleReason.NoBreedingBuilding)
            ValidationHelper.ShowReasonPopup(BreedingImpossibleReason.NoBreedingBuilding, targetEnclosure: null);
        else
            Bus.Publish(new Navigate(
                this, typeof(BreedingSlotsWindow), mode: WindowMode.ShowOverlay | WindowMode.ShowBalance | WindowMode.NewStackWindow));
    }

    public void ShowBreedingWindow(EnclosureDataProvider enclosure, VOBreedingSlot slot, bool fromSelection, bool fromLair)
    {
        // There is no species to choose here. Null for the animals leaves it to OpenBreeding to
        // validate the enclosure as a whole.
        if (!enclosure.Template.SharedInCurrentPark || !enclosure.HasMultipleSpecies)
        {
            OpenBreeding(enclosure, slot, fromSelection, BreedingImpossibleReason.None, null, ignoreRevalidation: false, fromLair);
            return;
        }

        var reason = ValidationHelper.IsBreedingPossible(enclosure);
        // These four end the attempt for the whole enclosure. Any other reason is let through,
        // because each species is validated by itself below and one may be able to breed where
        // another isn't.
        if (reason is BreedingImpossibleReason.NoBreedingBuilding or BreedingImpossibleReason.NoFreeSlots
            or BreedingImpossibleReason.NoAnimals or BreedingImpossibleReason.NoLair)
        {
            ValidationHelper.ShowReasonPopup(reason, enclosure, multiSpecies: true, targetSlot: slot);
            return;
        }
        var species = enclosure.Container.GetContainedModules<AnimalDataProvider>().GroupBy(static animal => animal.Template)
            .Select(animals => new AnimalBreedingState([.. animals], ValidationHelper.IsBreedingPossible(enclosure, [.. animals])));
        Bus.Show(new ShowPopupMessage(
            this, typeof(SelectBreedingAnimalNotification), null,
            new SelectBreedingAnimalNotificationData(enclosure, slot, [.. species], fromLair)));
    }

    public void OpenBreeding(
        EnclosureDataProvider enclosure, VOBreedingSlot slot, bool fromSelection, BreedingImpossibleReason reason,
        IReadOnlyList<AnimalDataProvider>? animals, bool ignoreRevalidation, bool fromLair)
    {
        // A reason that the caller brings along is kept. None is checked again, unless
        // ignoreRevalidation says that the caller's verdict stands.
        if (reason == BreedingImpossibleReason.None && !ignoreRevalidation)
            reason = ValidationHelper.IsBreedingPossible(enclosure, animals);
        if (reason == BreedingImpossibleReason.None)
            Bus.Publish(new Navigate(
                this, typeof(BreedingWindow), mode: NextWindow, windowAction: new BreedingWindowAction(enclosure, slot, animals)));
        else
        {
            // True when the player came from the species selection with a verdict already made,
            // which is then explained for the chosen animals.
            var chosenAmongSeveral = fromSelection && ignoreRevalidation;
            ValidationHelper.ShowReasonPopup(reason, enclosure, animals, chosenAmongSeveral, slot, chosenAmongSeveral, fromLair);
        }
    }

    /// <summary>
    /// Once the payment has gone through, the breeding is finished in the same step, and the popups
    /// that follow lead back to the slots window.
    /// </summary>
    public void AccelerateBreeding(VOBreedingSlot slot) => Ask(
        new AccelerateBreedingRequest(slot), "accelerate_breeding", Icons.ACCELERATE, PopupFlag.Default,
        done: () => FinishBreeding(slot, goToMenu: true));

    public void AccelerateCleaning(VOBreedingSlot slot) =>
        Ask(new RefreshBreedingSlotRequest(slot), "accelerate_breeding_slot_cleaning", Icons.ACCELERATE);

    public void RefreshAnimalCooldown(AnimalDataProvider animal) =>
        Ask(new RefreshAnimalRequest(animal), "refresh_animal_cooldown", animal.Product?.Skin ?? "");

    public void UseDefaultFodder(VOBreedingSlot slot) => OfferFodder(slot, premium: false);

    public void UsePremiumFodder(VOBreedingSlot slot) => OfferFodder(slot, premium: true);

    /// <summary>
    /// The price is worked out when the question is put, from the level the player has at that
    /// moment.
    /// </summary>
    public void UnlockBreedingSlot(VOBreedingSlot slot) =>
        Ask(new UnlockBreedingSlotRequest(slot, GetSlotPrice(slot)), "unlock_breeding_slot", Icons.ICON_BREEDING);

    private void OfferFodder(VOBreedingSlot slot, bool premium)
    {
        if (slot.CurrentBreeding is not { } breeding) return;
        // A copy of the breeding as it would be after feeding. The slot keeps its own unchanged,
        // so refusing needs no undoing, and the question can name the chance before and after.
        var fed = premium
            ? breeding with { UsedPremiumFodderAmount = breeding.UsedPremiumFodderAmount + 1 } : breeding with { DefaultFodderUsed = true };
        Ask(
            new UseBreedingFodderRequest(slot, premium), premium ? "use_premium_breeding_fodder" : "use_breeding_fodder",
            Icons.FEEDING_BUCKET, words: Loca.Get(
                "use_breeding_fodder_text", "base_chance", $"{GetBreedingChance(breeding, true)}",
                "buffed_chance", $"{GetBreedingChance(fed, true)}"));
    }

    /// <summary>
    /// The question is the stem of two text keys: "unlock_breeding_slot" leads to
    /// "unlock_breeding_slot_title" and "unlock_breeding_slot_text". Words given by the caller
    /// replace the second one.
    /// </summary>
    private void Ask(
        BasePaymentRequest request, string question, string icon, PopupFlag flag = PopupFlag.StackPopup, string? words = null,
        Action? done = null) => request.ShowConfirmationPopup(
        Loca.Get($"{question}_title"), words ?? Loca.Get($"{question}_text"), _ =>
        {
            // What is to follow runs if the payment reports success; a failed one leaves the
            // breeding as it is.
            if (payments.ExecuteRequest(request)) done?.Invoke();
        }, icon, additionalFlags: flag);
}
