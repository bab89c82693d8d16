/*
 * Gives the tests a lazy batch to send and reset by hand, which none of its own methods touch.
 */
using Halvorn.Fennic.App.Commands;

namespace Halvorn.Tests.Game.Commands;

/// <summary>Collects commands and sends none by itself.</summary>
internal sealed class TestBatches : IBatchManager
{
    public bool GameTerminated { get; set; }
    public ExecutionBatch LazyBatch { get; } = new();

    public void ExecuteBatch() { }

    /// <summary>
    /// Goes on at once, as there is no batch to wait for.
    /// </summary>
    public void ExecuteBatch(Action next) => next();

    public void ExecuteBatch(ExecutionBatch batch, List<Dictionary<string, object?>> data) { }
}
