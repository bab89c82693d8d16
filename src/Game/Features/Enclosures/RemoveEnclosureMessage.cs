using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Features.Enclosures;

/// <summary>An enclosure is about to go into the warehouse: what is only tried on it has to be undone now.</summary>
public sealed class RemoveEnclosureMessage(object sender) : MessageBase(sender);
