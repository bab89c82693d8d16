/*
 * Looks through the player's own enclosures and counts those for which NeedsExtension says yes,
 * judging by the animals inside, the space and whether the enclosure is shared. The result is
 * worked out from the present state, so it can fall as well as rise.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Objects;

namespace Halvorn.Fennic.Progress.Conditions.Enclosures;

/// <summary>Counts the enclosures that are worth extending for the sake of another animal.</summary>
public class EnclosuresNeedExtensionsCondition : VOCondition
{
    public override string GetTaskText() => Say("task_enclosure_extensions_needed");

    protected override void Init() => RefreshOn<EnclosureExtendedMessage>();

    protected override long CalcProgress() => ServiceLocator.GetService<IInstanceManager>().Own.EntityManager
        .GetEntitiesOfType(GameEntityTypeZaz.ENCLOSURES).Select(static entity => entity.GetModule<EnclosureContainerModule>()!)
        .Count(static enclosure => NeedsExtension(
            [.. enclosure.GetContainedModules<AnimalDataProvider>().Select(static animal => animal.Template)],
            enclosure.DataProvider.Data.Space, enclosure.Template.SharedInCurrentPark));

    /// <summary>
    /// An empty enclosure is not counted: Any finds no group, and the list pattern needs a first
    /// animal. In a shared enclosure each species is held against its own MaxMates, otherwise the
    /// first animal sets the limit for the whole group.
    /// </summary>
    private static bool NeedsExtension(List<VOAnimalTemplate> animals, int space, bool shared) => shared
        ? animals.CountBy(static species => species)
            .Any(group => group.Value < group.Key.MaxMates && group.Key.NeededSpace * (group.Value + 1) <= space)
        : animals is [var first, ..] && animals.Count < first.MaxMates
            && animals.Sum(static species => species.NeededSpace) + first.NeededSpace >= space;
}
