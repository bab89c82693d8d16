using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Progress.Events.Breeding;

/// <summary>Colours that an event lets turn up, and the species that have them.</summary>
public sealed class BoostedVariantsListNotificationData(IReadOnlyList<VOAnimalTemplate> animals, IReadOnlyList<VOAnimalVariant> variants)
    : BaseNotificationData
{
    public IReadOnlyList<VOAnimalTemplate> Animals => animals;
    public IReadOnlyList<VOAnimalVariant> Variants => variants;
}
