/*
 * Removes a trigger given by its id. The manager's removal takes the trigger itself, so Execute
 * has the same manager look it up first.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.Progress.Triggers;

namespace Halvorn.Fennic.Progress.Actions;

/// <summary>Sees to it that a trigger never fires.</summary>
public class RemoveTriggerAction : VOAction
{
    public string TriggerId { get; set; } = "";

    public override void Execute(Dictionary<GlobalActionParam, object> globalActionParams)
    {
        var triggers = ServiceLocator.GetService<ITriggerManager>();
        triggers.RemoveTrigger(triggers.GetTriggerById(TriggerId));
    }
}
