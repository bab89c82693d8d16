using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Features.Enclosures;

/// <summary>An enclosure has grown by a block.</summary>
public sealed class EnclosureExtendedMessage(object sender, EnclosureContainerModule enclosure) : MessageBase(sender)
{
    public EnclosureContainerModule Enclosure => enclosure;
}
