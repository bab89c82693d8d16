using System.Collections;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.App.Commands;

/// <summary>
/// Something that the player does or that happens in the park. It changes the game at once, and the server is told with the next batch.
/// <code>
/// public sealed class WaterPlantCommand(Plant plant) : AbstractCommand
/// {
///     public override string CommandName => "waterPlant";
///     protected override void ExecuteCommand() => plant.Water();
///     protected override void AddTransferData(Dictionary&lt;string, object?&gt; data) => data.Add("plant_id", plant.Id);
/// }
/// new WaterPlantCommand(plant).Execute();
/// </code>
/// </summary>
public abstract class AbstractCommand : ICommand
{
    private Dictionary<string, object?>? previousCommandData;
    private bool validated;

    public abstract string CommandName { get; }
    public virtual Dictionary<string, object?> TransferData { get; } = [];
    public BatchType BatchCategory { get; protected init; } = BatchType.Lazy;

    /// <summary>It has been carried out here.</summary>
    public bool Executed { get; private set; }

    /// <inheritdoc cref="IUnasked"/>
    public bool Unasked { get; private set; }

    /// <summary>Called once the command has been carried out here.</summary>
    public Action<AbstractCommand>? CommandCallback { get; set; }

    protected static IBatchManager BatchManager => ServiceLocator.GetService<IBatchManager>();
    protected static IMessageBus Bus => ServiceLocator.GetService<IMessageBus>();
    protected static ICoroutineStarter CoroutineStarter => ServiceLocator.GetService<ICoroutineStarter>();

    public virtual void Execute()
    {
        if (!validated)
        {
            if (IsStillPossible) ValidateExecution();
            else TellThatItIsTooLate(WordsIfTooLate);
            return;
        }
        // While the game loads, the player can't have asked for anything.
        Unasked = this is IUnasked || PopupManager.Instance is { IsLoading: true };
        var batch = BatchManager.LazyBatch;
        batch.Begin(this);
        try
        {
            AddCommandToBatch();
            ExecuteCommand();
            if (PlayExecutionEffects() is { } effects) CoroutineStarter.StartCoroutine(effects);
            TransferData.Add("command_name", CommandName);
            TransferData.Add("client_time", EpochTime.NOW().DateTime);
            if (ServiceLocator.GetService<IInstanceManager>()?.Own?.ParkManager is { IsInitialized: true, ParkData: { } park })
                TransferData.Add("park_id", park.Id);
            if (previousCommandData is null) AddTransferData(TransferData);
            else Merge(previousCommandData);
            Executed = true;
            CommandCallback?.Invoke(this);
        }
        finally { batch.End(this, failed: !Executed); }
    }

    public virtual void ActionDone(ExecutionBatchResult result) { }

    /// <summary>Ends the run, unless the command expects to be refused.</summary>
    public virtual void ActionFailed(ExecutionBatchResult result) =>
        throw new InvalidOperationException($"[Commands]Command '{CommandName}' failed");

    public virtual bool CanBeMerged(ICommand? command) => false;

    public virtual void Merge(Dictionary<string, object?> previousData) { }

    /// <summary>
    /// The park doesn't wait while the player thinks about a question. Asked when he has answered, and by the same rule as the server:
    /// if what he wants has become impossible, he is told, and nothing happens.
    /// </summary>
    protected virtual bool IsStillPossible => true;

    /// <summary>Where the title and the text begin that tell him.</summary>
    protected virtual string WordsIfTooLate => "too_late";

    /// <summary>What happens in the game.</summary>
    protected abstract void ExecuteCommand();

    /// <summary>What the server needs to know to do the same.</summary>
    protected abstract void AddTransferData(Dictionary<string, object?> data);

    /// <summary>Ends in <see cref="ExecutionValidated"/>, now or when the player has agreed. Otherwise nothing happens.</summary>
    protected virtual void ValidateExecution() => ExecutionValidated();

    protected void ExecutionValidated()
    {
        validated = true;
        Execute();
    }

    protected void TellThatItIsTooLate(string texts)
    {
        var words = new ShowTextMessage(this, Loca.Get($"{texts}_text"), Loca.Get($"{texts}_title"), Icons.ATTENTION);
        // The offer may be a popup itself.
        ((BaseNotificationData)words.Data).AdditionalFlags = PopupFlag.AlwaysShow;
        Bus.Show(words);
    }

    protected virtual void AddCommandToBatch()
    {
        var last = BatchManager.LazyBatch.QueuedBatch.LastOrDefault();
        if (CanBeMerged(last)) previousCommandData = last!.TransferData;
        else BatchManager.LazyBatch.AddBatchAction(this);
    }

    /// <summary>A routine for what is to be seen of it, if there is anything.</summary>
    protected virtual IEnumerator? PlayExecutionEffects() => null;
}
