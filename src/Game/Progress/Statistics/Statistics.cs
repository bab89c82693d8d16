using Halvorn.Core.Application;
using Halvorn.Core.Messages;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Rules.Statistics;

namespace Halvorn.Fennic.Progress.Statistics;

/// <inheritdoc cref="IStatistics"/>
public sealed class Statistics(IMessageBus messageBus) : InitializableService(messageBus), IStatistics
{
    private Dictionary<string, float> stats = [];

    public override int PriorityNum => 6;
    public IReadOnlyDictionary<string, float> Stats => stats;

    public float GetStatValue(string name) => stats.GetValueOrDefault(name);

    public void Raise(Tally[] tallies)
    {
        foreach (var tally in tallies) SetStat(tally.Key, tally.After(GetStatValue(tally.Key)));
    }

    public void IncrementStat(string name, float amount) => SetStat(name, GetStatValue(name) + amount);

    public void SetStat(string name, float value)
    {
        var old = GetStatValue(name);
        stats[name] = value;
        Bus.Publish(new StatisticChangedMessage(this, name, value, old));
    }

    public void UpdateStatistics(IReadOnlyDictionary<string, float> statistics)
    {
        foreach (var (name, value) in statistics) SetStat(name, value);
    }

    protected override void InitializeSelf()
    {
        AddSubscribtionForCleanup(Bus.Subscribe<UserDataReceivedMessage>(message => stats = message.UserData.Statistics));
        IsInitializedSelf = true;
    }

    protected override void DeInitializeSelf() { }
}
