/*
 * Starts the quest wait by having the premium account manager set its time stamp, and sends the
 * client's own time along. That time is read when the parameters are gathered, not when Execute
 * runs.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Progress.PremiumAccount;

namespace Halvorn.Fennic.Progress.Actions;

/// <summary>Begins the wait for the next quest of the premium account.</summary>
public class EndPmaQuestAction : VOAction
{
    public override bool IsSupported => ServiceLocator.HasService<IPremiumAccountManager>();

    public override void Execute(Dictionary<GlobalActionParam, object> globalActionParams) =>
        ServiceLocator.GetService<IPremiumAccountManager>().SetQuestTimeStamp();

    protected override void AddParams(Dictionary<string, object?> backendParams) => backendParams["client_time"] = EpochTime.NOW();
}
