using Halvorn.Core.Messages;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.Park.Loading;

namespace Halvorn.Fennic.Features.Extensions;

/// <summary>A park has grown by a piece of land.</summary>
public sealed class ParkExtendedMessage(object sender, IPark park, MongoId extensionId) : MessageBase(sender)
{
    public IPark Park => park;
    public MongoId ExtensionId => extensionId;
}
