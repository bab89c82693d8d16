/*
 * Counts the messages about the trigger with the id trigger_id, and calculates its progress from
 * the user's record of executed triggers.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Progress.Triggers;

namespace Halvorn.Fennic.Progress.Conditions.General;

/// <summary>Another trigger has been executed.</summary>
public class TriggerExecutedCondition : MessageCountCondition<TriggerExecutedMessage>
{
    public string trigger_id { get; set; } = "";

    /// <summary>
    /// The id is turned into text because trigger_id is a string.
    /// </summary>
    protected override bool Counts(TriggerExecutedMessage message) => $"{message.Trigger.Id}" == trigger_id;

    /// <summary>
    /// A trigger found in the record gives 1, however often it ran.
    /// </summary>
    protected override long CalcProgress() => ServiceLocator.GetService<IUserManager>().User.ExecutedTriggers.Contains(trigger_id) ? 1 : 0;
}
