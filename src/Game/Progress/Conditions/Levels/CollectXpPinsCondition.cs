/*
 * Follows the statistic of collected pins and, on a click, leads the player to something that has
 * a pin ready.
 */
using Halvorn.Fennic.Features.Employees;
using Halvorn.Fennic.Features.Enclosures.Objects;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Progress.Levels;
using Halvorn.Fennic.Rules.Employees;
using Halvorn.Fennic.Rules.Statistics;

namespace Halvorn.Fennic.Progress.Conditions.Levels;

/// <summary>Counts the pins with experience that are collected from troughs, toys and staff.</summary>
public class CollectXpPinsCondition : StatisticChangedCondition
{
    protected override string StatisticField => StatisticTypes.TYPE_XP_PINS_COLLECTED;
    protected override string IconName => "icon_level";
    protected override bool StepsComeFast => true;

    public override string GetTaskText() => Say("task_collect_xp_pins_text");

    public override string GetTooltip() => Say("task_collect_xp_pins_tt");

    /// <summary>
    /// Troughs and toys come first; staff are searched only when none of those holds experience. An
    /// employee qualifies when a single work log has reached XpForPin, as smaller amounts in
    /// several logs are not added together.
    /// </summary>
    public override void OnClick() => Focus(
        OwnThings(GameEntityTypeZaz.ENCLOSURE_OBJECTS)
            .FirstOrDefault(static thing => thing.GetModule<EnclosureObjectChargeModule>()?.Xp > 0)
        ?? OwnThings(GameEntityTypeZaz.EMPLOYEES).FirstOrDefault(static employee =>
            employee.GetModule<EmployeeDataProvider>()?.Data.WorkLog.Exists(static work => work.XPCollected >= WorkLogs.XpForPin) == true));

    protected override void Init()
    {
        // The base call fetches the statistics and the followed names that CalcProgress reads.
        base.Init();
        RefreshOn<XpChanged>();
    }
}
