/*
 * Shows how many pieces of land can be had at this moment, not a running total.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.Features.Extensions;
using Halvorn.Fennic.Park.Loading;

namespace Halvorn.Fennic.Progress.Conditions.Parks;

/// <summary>Counts the pieces of land that are for sale.</summary>
public class ParkExtensionsAvailableCondition : VOCondition
{
    public override string GetTaskText() => Say("task_park_extensions_available");

    protected override void Init()
    {
        RefreshOn<AvailableExtensionsChangedMessage>();
        // Loading a park is a second reason to count again, beside a change in the available
        // pieces.
        RefreshOn<ParkMessage>();
    }

    protected override long CalcProgress() => ServiceLocator.GetService<IExtensionManager>().GetAvailableExtensions().Count;
}
