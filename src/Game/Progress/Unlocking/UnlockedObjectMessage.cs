using Halvorn.Core.Messages;
using Halvorn.Fennic.Rules.Unlocking;

namespace Halvorn.Fennic.Progress.Unlocking;

/// <summary>A feature that was locked has opened.</summary>
public sealed class UnlockedObjectMessage(object sender, UnlockableFeature feature) : MessageBase(sender)
{
    public UnlockableFeature UnlockedObjectId => feature;
}
