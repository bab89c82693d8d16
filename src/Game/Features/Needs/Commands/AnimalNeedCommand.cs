/*
 * Rewards needs met for free, for several patients in one command. ValidateExecution drops those
 * who no longer wait, AddCommandToBatch settles the moment, and ExecuteCommand resets each timer
 * as of that moment. AddCommandToBatch has to come before ExecuteCommand, or moment would still be
 * 0.
 */
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Rules.Needs;

namespace Halvorn.Fennic.Features.Needs.Commands;

/// <summary>The player has washed or petted patients, or played with them.</summary>
public class AnimalNeedCommand(IEnumerable<AnimalDataProvider> animals, NeedType needType) : AbstractCommand
{
    private const string IdsKey = "animal_instance_ids";

    private readonly List<AnimalDataProvider> patients = [.. animals.Distinct()];

    /// <summary>The second at which the server takes it for done: that of the earlier command, if it joins one.</summary>
    private long moment;

    public override string CommandName => "satisfyAnimalNeed";
    public NeedType NeedType => needType;

    /// <summary>
    /// A joined command takes over the earlier moment, so no patient's need may have a later time.
    /// With a moment of 1000, a time of 990 may join and 1005 may not. A missing time compares as
    /// false and prevents merging too.
    /// </summary>
    public override bool CanBeMerged(ICommand? command) => command is AnimalNeedCommand earlier && earlier.NeedType == needType
        && patients.TrueForAll(patient => patient.Data.Needs?.TimeOf(needType)?.ToLong() <= earlier.moment);

    public override void Merge(Dictionary<string, object?> previousData) =>
        ((List<string>)previousData[IdsKey]!).AddRange(patients.Select(static patient => patient.Id));

    protected override void ValidateExecution()
    {
        patients.RemoveAll(patient => patient.Owner is null || !patient.GetNeedModuleByNeedType(needType).IsWaiting(CommandName));
        if (patients.Count > 0) ExecutionValidated();
    }

    protected override void AddCommandToBatch()
    {
        var last = BatchManager.LazyBatch.QueuedBatch.LastOrDefault();
        // Looked up before the base call, while the last command in the queue is still the earlier
        // one. An empty queue gives null, which can't be merged, so the present time is used.
        moment = CanBeMerged(last) ? ((AnimalNeedCommand)last!).moment : EpochTime.NOW().ToLong();
        base.AddCommandToBatch();
    }

    protected override void ExecuteCommand()
    {
        // If the moment was 1000 and it is now 1004, each timer restarts with 4 seconds less.
        foreach (var patient in patients)
            Rewarding.Complete(this, patient, needType, PriceOptionType.Free, (int)(EpochTime.NOW().ToLong() - moment));
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        // Has to be a List of strings, because Merge casts this entry to one and appends to it.
        data.Add(IdsKey, patients.ConvertAll(static patient => patient.Id));
        data.Add("need_type", needType);
    }
}
