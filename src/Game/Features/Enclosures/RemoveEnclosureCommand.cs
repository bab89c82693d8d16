using Halvorn.Fennic.Park.Commands;

namespace Halvorn.Fennic.Features.Enclosures;

/// <summary>The player has put an enclosure into the warehouse. What was in it has gone there before.</summary>
public sealed class RemoveEnclosureCommand : RemoveEntityCommand
{
    public RemoveEnclosureCommand(string name, EnclosureDataProvider enclosure) : base(name, enclosure, duplicateRemoval: false) =>
        Bus.Publish(new RemoveEnclosureMessage(this));
}
