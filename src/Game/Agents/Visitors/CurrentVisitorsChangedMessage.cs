using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Agents.Visitors;

/// <summary>The player's park draws another number of visitors. Soon after he has come to it, both numbers are the same.</summary>
public sealed class CurrentVisitorsChangedMessage(object sender, int oldValue, int newValue) : MessageBase(sender)
{
    public int OldValue => oldValue;
    public int NewValue => newValue;
}
