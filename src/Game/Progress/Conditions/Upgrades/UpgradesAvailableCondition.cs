/*
 * Recounts the player's own buildings from scratch with each message that Init names, so nothing
 * is added up between messages and the progress can also fall.
 */
using Halvorn.Core.Entities;
using Halvorn.Core.Service;
using Halvorn.Fennic.Features.Upgrades;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Park.Objects;

namespace Halvorn.Fennic.Progress.Conditions.Upgrades;

/// <summary>Counts the buildings whose next upgrade may be started.</summary>
public class UpgradesAvailableCondition : VOCondition
{
    public override string GetTaskText() => Say("task_available_upgrades_text");

    protected override void Init()
    {
        RefreshOn<ParkMessage>();
        RefreshOn<GameEntityBuiltMessage>();
        RefreshOn<EntitiesRemovedMessage>();
        RefreshOn<UpgradeFinishedMessage>();
        RefreshOn<UpgradeStartedMessage>();
    }

    /// <summary>
    /// Starting an upgrade takes its building out: of three ready ones, two are left until it is
    /// done and a further stage is allowed.
    /// </summary>
    protected override long CalcProgress() =>
        ServiceLocator.GetService<IInstanceManager>().Own.EntityManager.GetEntitiesOfType(GameEntityTypeZaz.BUILDINGS).Count(
            static building => building.GetModule<UpgradeModule>() is { } stages && !stages.IsUpgrading() && stages.NextUpgradeAllowed());
}
