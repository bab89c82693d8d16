/*
 * Gives the player a reward and marks it as taken. ExecuteCommand carries out the reward's action,
 * keeps the parameters this yields and then records row and level with the season manager.
 * AddTransferData passes those parameters on, so it has to come after the execution.
 */
using System.Numerics;
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.Progress.Actions;

namespace Halvorn.Fennic.Progress.SeasonPass;

/// <summary>The player takes a reward of the season.</summary>
/// <param name="reward">Which one.</param>
/// <param name="from">Where it flies from; without it, nothing flies.</param>
public sealed class ClaimSeasonPassRewardCommand(SeasonPassRewardData reward, Vector2? from = null) : AbstractCommand, IUnasked
{
    private List<Dictionary<string, object?>> actionParams = [];

    public override string CommandName => "claimSeasonPassReward";

    private static ISeasonPassManager Season => ServiceLocator.GetService<ISeasonPassManager>();

    protected override void ExecuteCommand()
    {
        actionParams = new[] { reward.RewardAction }.ExecuteAll();
        // An action that isn't an IVisualizableAction gives its reward all the same, only without
        // the effect.
        if (from is { } start) (reward.RewardAction as IVisualizableAction)?.PlayExecuteEffect(start);
        Season.ClaimReward(reward.Type, reward.Level);
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        data.Add("season_pass_id", Season.GetSeasonPassID());
        data.Add("level", reward.Level);
        data.Add("tier", reward.Type);
        data.Add("action_params", actionParams);
    }
}
