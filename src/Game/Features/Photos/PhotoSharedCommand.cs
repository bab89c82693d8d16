/*
 * Raises the tally of shared photos; PhotoShareUtil executes it before saving the picture, so a
 * failed save counts too.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Rules.Statistics;

namespace Halvorn.Fennic.Features.Photos;

/// <summary>The player shares a photo, which is counted.</summary>
public sealed class PhotoSharedCommand : AbstractCommand
{
    public override string CommandName => "photoShared";

    protected override void ExecuteCommand() => ServiceLocator.GetService<IStatistics>().Raise(Tallies.PhotoShared());

    /// <summary>
    /// Leaves the dictionary as it is, for the command holds no values of its own.
    /// </summary>
    protected override void AddTransferData(Dictionary<string, object?> data) { }
}
