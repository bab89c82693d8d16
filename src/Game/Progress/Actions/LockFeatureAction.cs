/*
 * Locks the chosen feature through the unlock manager. UnlockFeatureAction is the counterpart and
 * works on the same manager.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.Progress.Unlocking;
using Halvorn.Fennic.Rules.Unlocking;

namespace Halvorn.Fennic.Progress.Actions;

/// <summary>Closes a part of the game.</summary>
public class LockFeatureAction : VOAction
{
    public UnlockableFeature Feature { get; set; }

    public override void Execute(Dictionary<GlobalActionParam, object> globalActionParams) =>
        ServiceLocator.GetService<IUnlockManager>().LockFeature(Feature);
}
