using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Features.Enclosures.Grounds;

/// <summary>An enclosure is to be shown with another floor.</summary>
public sealed class EnclosureGroundChangedMessage(EnclosureDataProvider enclosure) : MessageBase(enclosure)
{
    public EnclosureDataProvider Enclosure => enclosure;
}
