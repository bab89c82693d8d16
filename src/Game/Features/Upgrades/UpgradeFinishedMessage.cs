using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Features.Upgrades;

/// <summary>Something has reached its next stage.</summary>
public sealed class UpgradeFinishedMessage(object sender, VOUpgrade upgrade) : MessageBase(sender)
{
    public VOUpgrade Upgrade => upgrade;
}
