using Halvorn.Fennic.Agents.Paths;
using Halvorn.Fennic.Agents.Spots;
using Halvorn.Fennic.Features.Needs;
using Halvorn.Fennic.Park.Definitions;

namespace Halvorn.Fennic.Features.Enclosures.Objects;

/// <summary>Gives a trough or a toy its spots. They serve only those in its enclosure.</summary>
public class EnclosureObjectWorldActionSpotProviderModule(PathManager pathManager, NeedType? needType)
    : WorldActionSpotProviderModule(pathManager, registerToPathManager: false), INeedActionSpotProviderModule
{
    public NeedType? NeedType => needType;

    protected override IActionSpot CreateActionSpot(SpotDefinition definition) => definition.User == "employee"
        ? new EnclosureObjectEmployeeActionSpot(Owner, definition)
        : new EnclosureObjectAnimalActionSpot(Owner, definition);
}
