using Halvorn.Fennic.Rules.Commands;

namespace Halvorn.Fennic.App.Commands;

/// <summary>The commands on their way to the server: some wait, and others have been sent and wait for their results.</summary>
public sealed class ExecutionBatch
{
    private readonly List<ICommand> queued = [], executing = [];
    private readonly List<AbstractCommand> underway = [];
    private readonly Queue<Action> afterwards = [];
    private bool executeRequested;

    public event VoidDelegate? ExecutionDelegate;

    public string Id => "batch_lazy";

    public IReadOnlyList<ICommand> QueuedBatch => queued;

    /// <summary>What the server has been told and has not answered yet.</summary>
    public IReadOnlyList<ICommand> ExecutingBatch => executing;

    /// <summary>Those that are being carried out at this moment. Their data is not complete yet.</summary>
    public IReadOnlyList<AbstractCommand> ExecutingCommands => underway;

    /// <summary>Another one whenever <see cref="TransferData"/> may be another.</summary>
    public int Version { get; private set; }

    /// <summary>The data of what waits and is complete, as much as one batch takes.</summary>
    public List<Dictionary<string, object?>> TransferData
    {
        get
        {
            var data = new List<Dictionary<string, object?>>(queued.Count);
            foreach (var command in queued)
            {
                if (data.Count == BatchSize.Most || underway.Contains(command)) break;
                data.Add(command.TransferData);
            }
            return data;
        }
    }

    public void AddBatchAction(ICommand command) => queued.Add(command);

    /// <summary>Calls as soon as no command is being carried out, so that game and server have done the same by then.</summary>
    public void Afterwards(Action call)
    {
        if (underway.Count == 0) call();
        else afterwards.Enqueue(call);
    }

    /// <summary>Something that waits is urgent.</summary>
    public bool ShouldExecute() =>
        underway.Count == 0 && queued.Exists(static command => command is AbstractCommand { BatchCategory: BatchType.Instant });

    /// <summary>Sends what waits, or does so as soon as the batch under way has been answered.</summary>
    public void Execute()
    {
        if (executing.Count > 0)
        {
            executeRequested = true;
            return;
        }
        var data = TransferData;
        if (data.Count == 0) return;
        executing.AddRange(queued[..data.Count]);
        queued.RemoveRange(0, data.Count);
        // The rest follows as soon as this is answered, and has to be kept until then.
        if (data.Count == BatchSize.Most) (executeRequested, Version) = (true, Version + 1);
        ExecutionDelegate?.Invoke(this, data);
    }

    /// <summary>The batch under way has been answered.</summary>
    public void Reset(out bool shouldExecute)
    {
        (shouldExecute, executeRequested) = (executeRequested, false);
        executing.Clear();
    }

    public void DeInitialize()
    {
        executing.Clear();
        queued.Clear();
        afterwards.Clear();
        executeRequested = false;
    }

    internal void Begin(AbstractCommand command) => underway.Add(command);

    /// <param name="failed">The server must not be told half of it.</param>
    internal void End(AbstractCommand command, bool failed)
    {
        underway.Remove(command);
        if (failed) queued.Remove(command);
        Version++;
        while (underway.Count == 0 && afterwards.TryDequeue(out var call)) call();
    }
}
