/*
 * Follows the statistic of piggy bank openings, and opens the main window of the piggy bank on a
 * click.
 */
using Halvorn.Fennic.Economy.PiggyBank;
using Halvorn.Fennic.Rules.Statistics;

namespace Halvorn.Fennic.Progress.Conditions.Money;

/// <summary>Counts how often the piggy bank is opened.</summary>
public class PiggyBankOpenedCondition : StatisticChangedCondition
{
    protected override string StatisticField => StatisticTypes.TYPE_PIGGYBANK_OPENED;
    protected override string IconName => "icon_piggybank";

    public override string GetTaskText() => Say("task_open_piggybank_text");

    public override string GetTooltip() => Say("task_open_piggybank_tt");

    /// <summary>
    /// Without a piggy bank manager the click does nothing.
    /// </summary>
    public override void OnClick() => FindService<IPiggyBankManager>()?.ShowMainWindow();
}
