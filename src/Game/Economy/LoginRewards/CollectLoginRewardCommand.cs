/*
 * Runs the actions of one login reward, lets those that can be shown fly off, and reports the
 * reward's id together with what the actions returned. Those parameters exist only after
 * execution; until then the list is empty.
 */
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.Progress.Actions;

namespace Halvorn.Fennic.Economy.LoginRewards;

/// <summary>The player takes what he gets for coming again.</summary>
public sealed class CollectLoginRewardCommand(VOLoginRewardTemplate reward) : AbstractCommand, IUnasked
{
    private List<Dictionary<string, object?>> actionParams = [];

    public override string CommandName => "collectLoginReward";

    protected override void ExecuteCommand()
    {
        actionParams = reward.Actions.ExecuteAll();
        reward.Actions.OfType<IVisualizableAction>().FlyOff();
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        data.Add("template_id", reward.Id);
        data.Add("action_params", actionParams);
    }
}
