using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Features.Popularity;

/// <summary>A park's popularity has been reckoned anew.</summary>
public sealed class PopularityChangedMessage(object sender, IPopularityLevel popularityInfo, bool isOwnPark, bool parkSwitched)
    : MessageBase(sender)
{
    public IPopularityLevel PopularityInfo => popularityInfo;
    public bool IsOwnPark => isOwnPark;

    /// <summary>It is another park than before.</summary>
    public bool ParkSwitched => parkSwitched;
}
