using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Progress.Statistics;

/// <summary>The player has done something that is counted.</summary>
public sealed class StatisticChangedMessage(object sender, string stat, float newValue, float oldValue) : IMessage
{
    public object Sender => sender;
    public string Stat => stat;
    public float NewValue => newValue;
    public float OldValue => oldValue;
}
