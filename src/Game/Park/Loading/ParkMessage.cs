using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Park.Loading;

/// <summary>A park is loaded. Those who work with the whole park begin.</summary>
public sealed class ParkMessage(object sender, VOPark park) : MessageBase(sender)
{
    public VOPark Park => park;
}
