/*
 * Pairs each colour with a species that has it and lists the pairs in a popup.
 */
using Halvorn.Fennic.Features.Enclosures.Views;
using Halvorn.Fennic.Ui.Kit.Lists;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Progress.Events.Breeding;

/// <summary>Lists the colours that an event lets turn up.</summary>
public sealed class BoostedVariantsListNotification : AbstractNotification<BoostedVariantsListNotificationData>
{
    public ListConfig ListConfig = null!;

    /// <summary>
    /// First throws if no species has the colour, so both lists must be filled together, as
    /// BaseBreedingEventWindow does. If several species hold it, the earliest in Animals is shown.
    /// </summary>
    protected override void ProcessData(BoostedVariantsListNotificationData data) => ListConfig.Show(
        data.Variants.Select(variant => new BoostedVariantData(data.Animals.First(animal => animal.Variants.Contains(variant)), variant)),
        static (BoostedVariantViewmodel cell, BoostedVariantData boosted) => cell.SetData(boosted));
}
