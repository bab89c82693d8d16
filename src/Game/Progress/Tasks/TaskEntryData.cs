using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.Progress.SystemLog;
using Halvorn.Fennic.Rules.Tasks;

namespace Halvorn.Fennic.Progress.Tasks;

/// <summary>What a line of the player's log tells of a task.</summary>
/// <param name="Id">Of its template.</param>
/// <param name="State">What became of it.</param>
public sealed record TaskEntryData(MongoId Id, TaskState State) : IEntryData;
