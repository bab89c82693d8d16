using Halvorn.Core.Service;
using Halvorn.Fennic.Progress.Unlocking;
using Halvorn.Fennic.Rules.Unlocking;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.Actions;

/// <summary>Closes a part of the game.</summary>
public class LockFeatureAction : VOAction
{
    [JsonProperty("feature")]
    public UnlockableFeature Feature { get; set; }

    public override void Execute(Dictionary<GlobalActionParam, object> globalActionParams) =>
        ServiceLocator.GetService<IUnlockManager>().LockFeature(Feature);
}
