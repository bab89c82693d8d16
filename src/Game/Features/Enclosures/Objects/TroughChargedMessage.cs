using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Features.Enclosures.Objects;

/// <summary>The player has emptied a bucket into a trough.</summary>
public sealed class TroughChargedMessage(object sender, FeedingTroughModule trough) : MessageBase(sender)
{
    public FeedingTroughModule Trough => trough;
}
