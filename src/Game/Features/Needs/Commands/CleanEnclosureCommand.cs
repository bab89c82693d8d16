/*
 * Supplies the name and the need for a free cleaning; the base checks the care timer and grants
 * the reward.
 */
using Halvorn.Fennic.Features.Enclosures;

namespace Halvorn.Fennic.Features.Needs.Commands;

/// <summary>The player has cleaned an enclosure.</summary>
public class CleanEnclosureCommand(EnclosureDataProvider enclosure) : AbstractEnclosureNeedCommand<EnclosureNeedCareModule>(enclosure)
{
    public override string CommandName => "cleanEnclosure";
    public override NeedType NeedType => NeedType.Care;
}
