/*
 * Executes the gift at the player's position in the month, moves his progress on by one and
 * reports the day to the server. The caller must have checked that the gift is collectible and
 * that the month has one at this position.
 */
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.Progress.Actions;

namespace Halvorn.Fennic.Economy.RewardCalendar;

/// <summary>The player takes the gift of the day.</summary>
public sealed class CollectCalendarRewardCommand(VORewardCalendarMonth month, VORewardCalendarData calendar) : AbstractCommand, IUnasked
{
    /// <summary>
    /// Kept from construction because execution raises Collected: for the third gift this stays 2
    /// while Collected becomes 3.
    /// </summary>
    private readonly int day = calendar.Collected;
    private List<Dictionary<string, object?>> actionParams = [];

    public override string CommandName => "collectCalendarReward";

    protected override void ExecuteCommand()
    {
        var reward = month.Rewards[day];
        actionParams = new[] { reward }.ExecuteAll();
        calendar.Collected++;
        calendar.RewardCollectible = false;
        (reward as IVisualizableAction)?.PlayExecuteEffect(default);
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        data.Add("month_id", month.Id);
        data.Add("day", day);
        data.Add("action_params", actionParams);
    }
}
