/*
 * Announces a contest reward in a popup and then runs the reward's own action, while the transfer
 * data name the reward and carry that action's parameters.
 */
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Social.Guilds.Contests;

/// <summary>The player gets what he has won with his guild, and is told of it.</summary>
public sealed class RedeemContestRewardCommand(VOGuildContestReward reward) : AbstractCommand, IUnasked
{
    public override string CommandName => "redeemContestReward";

    protected override void ExecuteCommand()
    {
        Bus.Show(new ShowPopupMessage(
            this, typeof(GuildContestRewardsNotification), [new(Loca.Get("button_redeem"), null)],
            new GuildContestRewardsNotificationData { Reward = reward }));
        // A reward without an action still shows the popup but runs nothing here, and
        // action_params is then null.
        reward.RewardAction?.Execute([]);
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        data.Add("reward_id", reward.Id);
        data.Add("action_params", reward.RewardAction?.GetParams());
    }
}
