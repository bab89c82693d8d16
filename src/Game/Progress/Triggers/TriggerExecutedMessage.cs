using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Progress.Triggers;

/// <summary>All actions of a trigger have been carried out.</summary>
public sealed class TriggerExecutedMessage(object sender, VOTrigger trigger) : MessageBase(sender)
{
    public VOTrigger Trigger => trigger;
}
