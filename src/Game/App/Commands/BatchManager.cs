using System.Collections;
using Halvorn.Core.Application;
using Halvorn.Core.Messages;
using Halvorn.Core.WebServices;
using Halvorn.Engine.Hosting;
using Halvorn.Engine.Logging;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.App.Constants;
using Halvorn.Fennic.App.Errors;
using Halvorn.Fennic.App.Start;
using Halvorn.Fennic.Input;
using Halvorn.Fennic.Park.Instances;

namespace Halvorn.Fennic.App.Commands;

/// <summary>
/// Sends the commands in batches, one at a time: urgent ones as soon as the server may be asked again, others after a while, and all of
/// them before the player asks for something or when he turns away. The server answers with one result for each.
/// </summary>
public sealed class BatchManager : InitializableService, IBatchManager, IUpdatable
{
    private readonly IBatchService service;
    private readonly IRemoteServices remote;
    private readonly ICoroutineStarter routines;
    private readonly Lifecycle lifecycle = World.Current.System<Lifecycle>();

    /// <summary>Commands for which the game has restarted, by name. They outlive the run, or it would do so again and again.</summary>
    private readonly HashSet<string> refused = [];

    /// <summary>What has to come after the commands that wait.</summary>
    private readonly Queue<Action> followers = [];

    private float batchTimer;
    private int keptVersion;
    private Routine? keeping;

    public BatchManager(IMessageBus messageBus, IBatchService service, IRemoteServices remote, ICoroutineStarter routines)
        : base(messageBus)
    {
        (this.service, this.remote, this.routines) = (service, remote, routines);
        LazyBatch.ExecutionDelegate += ExecuteBatch;
    }

    /// <summary>How long commands wait at the most, in seconds.</summary>
    public int LAZY_BATCH_TIMER_DELAY { get; private set; } = 15;

    /// <summary>How long the server is left alone after a batch, in seconds.</summary>
    public float INSTANT_BATCH_TIMER_DELAY { get; private set; }

    public ExecutionBatch LazyBatch { get; } = new();
    public bool GameTerminated { get; set; }
    public override int PriorityNum => 4;

    public void ExecuteBatch()
    {
        if (GameTerminated || keeping is null) return;
        LazyBatch.Execute();
        batchTimer = 0;
    }

    public void ExecuteBatch(Action next) => LazyBatch.Afterwards(() =>
    {
        ExecuteBatch();
        if (GameTerminated || keeping is null || LazyBatch.QueuedBatch.Count == 0) next();
        else followers.Enqueue(next);
    });

    public void ExecuteBatch(ExecutionBatch batch, List<Dictionary<string, object?>> data) => service.ExecuteBatch(data, batch.Id);

    public void SetUpdater(IUpdater updater) => updater.AddUpdatable(this);

    public bool TimedUpdate(float dtime)
    {
        batchTimer += dtime;
        if (batchTimer >= INSTANT_BATCH_TIMER_DELAY && (batchTimer >= LAZY_BATCH_TIMER_DELAY || LazyBatch.ShouldExecute())) ExecuteBatch();
        return true;
    }

    public bool OnFixedStep(float dtime) => true;

    protected override void InitializeSelf()
    {
        GameTerminated = false;
        LAZY_BATCH_TIMER_DELAY = (int)Const.Get("batch_timer_delay");
        INSTANT_BATCH_TIMER_DELAY = Const.Get("client_request_cooldown");
        service.executeBatch.OnComplete += OnResults;
        service.executeBatch.OnError += OnError;
        AddSubscribtionForCleanup(Bus.Subscribe<ParkSwitchStartedMessage>(_ => ExecuteBatch()));
        AddSubscribtionForCleanup(Bus.Subscribe<OnBeforeUnloadMessage>(_ => ExecuteLazyBatchImmediate()));
        AddSubscribtionForCleanup(Bus.Subscribe<ReturnButtonAppClosedMessage>(_ => ExecuteLazyBatchImmediate()));
        lifecycle.FocusChanged += OnFocus;
        // The player's record is only read after this, so it holds what the last run has left.
        service.Redeliver(() =>
        {
            keeping = routines.StartCoroutine(KeepUnsent());
            // After all others, who may have had something to settle before the end.
            lifecycle.Quitting += Keep;
            IsInitializedSelf = true;
        });
    }

    protected override void DeInitializeSelf()
    {
        if (keeping is not null) Keep();
        routines.StopCoroutine(keeping);
        keeping = null;
        lifecycle.FocusChanged -= OnFocus;
        lifecycle.Quitting -= Keep;
        service.executeBatch.OnComplete -= OnResults;
        service.executeBatch.OnError -= OnError;
        LazyBatch.DeInitialize();
        followers.Clear();
    }

    /// <summary>The message leaves in this very frame: there may be no other.</summary>
    private void ExecuteLazyBatchImmediate()
    {
        ExecuteBatch();
        (remote as IUpdatable)?.TimedUpdate(0);
        // While a batch is under way, the rest has to wait for a run that may be the next.
        if (keeping is not null) Keep();
    }

    private void OnFocus(bool focused)
    {
        if (!focused) ExecuteLazyBatchImmediate();
    }

    /// <summary>What the player sees done is on its way to the disk: each frame is shown after this.</summary>
    private IEnumerator KeepUnsent()
    {
        while (true)
        {
            yield return Wait.EndOfFrame;
            Keep();
        }
    }

    private void Keep()
    {
        if (keptVersion == LazyBatch.Version) return;
        keptVersion = LazyBatch.Version;
        if (LazyBatch.TransferData is { Count: > 0 } data) service.Keep(data, LazyBatch.Id);
    }

    private void OnResults(ExecuteBatchResponse response)
    {
        if (response.Exception is { } exception)
            Terminate(new() { Message = exception.Message, Code = exception.Code });
        if (response.BatchId != LazyBatch.Id) return;
        service.Confirm();
        if (response.Batch is not { } results || results.Count > LazyBatch.ExecutingBatch.Count)
            throw new InvalidDataException("The server's results don't fit the commands.");
        for (var i = 0; i < results.Count; i++)
        {
            var command = LazyBatch.ExecutingBatch[i];
            if (results[i].Success) command.ActionDone(results[i]);
            else if (command is AbstractCommand { Unasked: true }) AcceptRefusal(command);
            else command.ActionFailed(results[i]);
        }
        LazyBatch.Reset(out var shouldExecute);
        if (shouldExecute) ExecuteBatch();
        while (LazyBatch.QueuedBatch.Count == 0 && followers.TryDequeue(out var next)) next();
    }

    /// <summary>The server's state holds, and a quiet restart brings it. If that doesn't help, the game goes on with its own.</summary>
    private void AcceptRefusal(ICommand command)
    {
        Log.Warning($"[Commands] The server has refused '{command.CommandName}'.");
        if (refused.Add(command.CommandName)) Bus.Publish(new TerminateGameMessage(this, TerminateError.ForceRestart, false));
    }

    private void OnError(WebError error) => Terminate(error);

    private void Terminate(WebError error) => Bus.Publish(new TerminateGameMessage(this, TerminateError.UncaughtException, error, true));
}
