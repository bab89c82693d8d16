using Halvorn.Fennic.Features.Enclosures;

namespace Halvorn.Fennic.Features.Needs.Commands;

/// <summary>The player has played with the animals of an enclosure.</summary>
public class PlayWithAnimalsCommand(EnclosureDataProvider enclosure) : AbstractEnclosureNeedCommand<EnclosureNeedPlayModule>(enclosure)
{
    public override string CommandName => "playWithAnimals";
    public override NeedType NeedType => NeedType.Play;
}
