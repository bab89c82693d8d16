/*
 * Yields 1 once the upgrade with the given id is finished: CalcProgress finds it among the
 * buildings of the player's park, and Counts picks the messages that report it later.
 */
using System.ComponentModel;
using Halvorn.Core.Service;
using Halvorn.Fennic.Debug.Editor;
using Halvorn.Fennic.Features.Upgrades;
using Halvorn.Fennic.Park.Instances;

namespace Halvorn.Fennic.Progress.Conditions.Upgrades;

/// <summary>One upgrade has been finished, now or earlier.</summary>
public class UpgradeFinishedCondition : MessageCountCondition<UpgradeFinishedMessage>
{
    [ExcelField("upgrade", "id", canBeNull: false), TypeConverter(typeof(ExcelFieldConverter))]
    public string UpgradeId { get; set; } = "";

    public override string GetTaskText() => Say("task_finish_upgrade_text");

    protected override bool Counts(UpgradeFinishedMessage message) => message.Upgrade.UpgradeId == UpgradeId;

    /// <summary>
    /// Without park data the comparison with true fails and gives 0; a building without upgrades
    /// adds nothing.
    /// </summary>
    protected override long CalcProgress() => ServiceLocator.GetService<IInstanceManager>().Own.ParkManager.ParkData?.Buildings
        .SelectMany(static building => building.Upgrades ?? []).Any(upgrade => upgrade.Finished && upgrade.UpgradeId == UpgradeId) == true
        ? 1 : 0;
}
