using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Park.Loading;

/// <summary>Everything stands in the park.</summary>
public sealed class ParkObjectsSpawnedMessage(object sender, VOPark park) : MessageBase(sender)
{
    public VOPark Park => park;
}
