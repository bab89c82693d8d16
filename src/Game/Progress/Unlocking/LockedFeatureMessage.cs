using Halvorn.Core.Messages;
using Halvorn.Fennic.Rules.Unlocking;

namespace Halvorn.Fennic.Progress.Unlocking;

/// <summary>A feature is locked from now on.</summary>
public sealed class LockedFeatureMessage(object sender, UnlockableFeature feature) : MessageBase(sender)
{
    public UnlockableFeature LockedFeatureId => feature;
}
