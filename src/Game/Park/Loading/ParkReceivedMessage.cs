using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Park.Loading;

/// <summary>A park has come from the server. Nothing stands in it yet.</summary>
public sealed class ParkReceivedMessage(object sender, IPark park) : MessageBase(sender)
{
    public IPark Park => park;
}
