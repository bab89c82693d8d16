using Halvorn.Fennic.Progress.Events.Discounts;

namespace Halvorn.Fennic.Progress.Events.Breeding;

/// <inheritdoc/>
public sealed class BreedingEventWizard : DiscountEventWizard
{
    /// <summary>One for some animals only has a window that names them.</summary>
    public override void OpenEventPopup()
    {
        if (Event is not BreedingEvent breeding) return;
        var special = breeding is { AnimalIds: not null } or { EnclosureType: not null };
        Open(special ? typeof(BreedingEventSpecialWindow) : typeof(BreedingEventWindow), new BreedingEventWindowAction(breeding));
    }
}
