/*
 * Sends conditions to the server and writes the counts that come back into the same pairs.
 */
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.App.Json;

namespace Halvorn.Fennic.Debug.Commands;

/// <summary>Asks the server how far conditions are.</summary>
public sealed class GetConditionProgressCommandHandler(IEnumerable<ConditionBackendProgressPair> conditions) : AbstractDebugCommandHandler
{
    public override string CommandName => "getConditionProgress";

    public override void ExecuteCommand() { }

    public override void AddTransferData(Dictionary<string, object?> data) =>
        data.Add("conditions", conditions.Select(static pair => pair.Condition).ToList());

    public override void ActionDone(ExecutionBatchResult result)
    {
        var progress = result.Data!.Read<List<int>>()!;
        // Counts are matched by position alone, so the answer must keep the order sent. Zip stops
        // at the shorter list; pairs beyond it keep their old BackendProgress.
        foreach (var (pair, counted) in conditions.Zip(progress)) pair.BackendProgress = counted;
    }
}
