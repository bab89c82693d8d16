/*
 * Fills the breeding section of an enclosure's window. Assigning Enclosure runs Refresh, which
 * asks the validation helper for an obstacle and then shows either the terms with a start button
 * or a hint with a button towards the remedy. The two click operations rely on the slot and the
 * reason that the refresh stored, so it has to come before them.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Rules.Breeding;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Kit.Amounts;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Features.Breeding;

/// <summary>Says in the window of an enclosure what a breeding would take there, or why there can't be one now. Patients never breed.</summary>
public class EnclosureEmptyBreedingInfo : ViewModelBehavior
{
    /// <summary>
    /// Written only by ShowTerms, so it holds the free slot found at the last refresh that allowed
    /// a breeding.
    /// </summary>
    private VOBreedingSlot? targetSlot;
    /// <summary>
    /// Kept so that the click acts on the same obstacle that the hint describes.
    /// </summary>
    private BreedingImpossibleReason reason;

    public SceneObject BreedingInfoRoot = null!, BreedingImpossibleRoot = null!, SpeciesInfo = null!;
    public ProgressBar Chance = null!;
    public Text Duration = null!, ImpossibleHint = null!;
    public Button BreedingButton = null!, ImpossibleButton = null!;
    public PriceDisplayConfig BreedingPrice = null!;

    public EnclosureDataProvider? Enclosure
    {
        get;
        // Refreshes on every assignment, even of the same enclosure, which is how an open window
        // can be brought up to date.
        set
        {
            field = value;
            Refresh();
        }
    }

    [Operation]
    public void StartBreeding()
    {
        if (IBreedingManager.Current is not { } breeding || Enclosure is not { } enclosure) return;
        // Without a stored slot the player gets the list of slots instead of the pair window.
        if (targetSlot is { } slot) breeding.ShowBreedingWindow(enclosure, slot, fromSelection: false, fromLair: false);
        else breeding.ShowBreedingSlotsWindow();
    }

    [Operation]
    public void OnBreedingImpossibleClicked()
    {
        if (Enclosure is { } enclosure) IBreedingManager.Current?.ValidationHelper.ExecuteReasonAction(reason, enclosure);
    }

    private void Refresh()
    {
        var breeding = IBreedingManager.Current;
        // Hidden in the rehab park, without a breeding manager, without an enclosure, and while
        // the enclosure already has a breeding slot.
        Object.ActiveSelf = !BaseParkManager.InRehab && breeding is not null && Enclosure is { BreedingSlot: null };
        if (breeding is null || Enclosure is not { } enclosure) return;

        reason = breeding.ValidationHelper.IsBreedingPossible(enclosure);
        var possible = reason == BreedingImpossibleReason.None;
        (BreedingInfoRoot.ActiveSelf, BreedingImpossibleRoot.ActiveSelf) = (possible, !possible);
        if (possible) ShowTerms(enclosure, breeding.BreedingSlots.FirstOrDefault(static slot => slot.IsFree));
        else
        {
            ImpossibleHint.Content = breeding.ValidationHelper.GetImpossibleReasonText(reason, enclosure);
            // The labels match where ExecuteReasonAction leads. An unfinished nursery is something
            // to go to; a missing one falls through to the shop, as do missing animals and a
            // missing lair.
            ImpossibleButton.Label = Loca.Get(reason switch
            {
                BreedingImpossibleReason.NoFreeSlots => "breeding_to_nursery",
                BreedingImpossibleReason.NoBreedingBuilding when breeding.ValidationHelper.HasNursery => "breeding_to_nursery",
                BreedingImpossibleReason.NoLairUpgrade => "breeding_to_lair",
                _ => "button_to_shop",
            });
        }
    }

    /// <summary>The usual ones of the species; of several species there are none to tell.</summary>
    private void ShowTerms(EnclosureDataProvider enclosure, VOBreedingSlot? free)
    {
        targetSlot = free;
        BreedingButton.Interactable = free is not null;
        SpeciesInfo.ActiveSelf = !enclosure.HasMultipleSpecies;
        // The first resident can speak for all only where they share a species.
        if (enclosure.HasMultipleSpecies || enclosure.Container.GetContainedModules<AnimalDataProvider>().FirstOrDefault() is not { } first)
            return;

        Chance.CustomText = StringUtils.FormatPercent(first.Template.BreedingChance);
        // The chance is in percent, so a value of 35 fills 35 of 100. It is the template's own
        // value, without bonuses.
        Chance.UpdateCurrentAndMaxAmount(first.Template.BreedingChance, 100);
        Duration.Content = DateUtils.timeSpanString(first.Template.BreedingDuration);
        BreedingPrice.Price = first.Template.BreedingPrice;
    }
}
