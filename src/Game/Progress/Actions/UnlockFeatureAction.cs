/*
 * Unlocks the chosen feature through the unlock manager. LockFeatureAction takes the same kind of
 * value and undoes this.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.Progress.Unlocking;
using Halvorn.Fennic.Rules.Unlocking;

namespace Halvorn.Fennic.Progress.Actions;

/// <summary>Opens a part of the game.</summary>
public class UnlockFeatureAction : VOAction
{
    public UnlockableFeature Feature { get; set; }

    public override void Execute(Dictionary<GlobalActionParam, object> globalActionParams) =>
        ServiceLocator.GetService<IUnlockManager>().UnlockFeature(Feature);
}
