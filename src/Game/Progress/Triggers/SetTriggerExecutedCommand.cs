/*
 * Executes a trigger's actions, cleans up its conditions and announces the result on the bus.
 * ExecuteCommand also collects the parameters that AddTransferData hands to the server, so it has
 * to run first.
 */
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.Progress.Actions;
using Halvorn.Fennic.Progress.Conditions;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Progress.Triggers;

/// <summary>Carries out the actions of a trigger.</summary>
public sealed class SetTriggerExecutedCommand(VOTrigger trigger) : ClaimCommand
{
    private readonly List<Dictionary<string, object?>> actionParams = [], conditionParams = [];

    public override string CommandName => "setTriggerExecuted";

    protected override void ExecuteCommand()
    {
        // Flags and gifts are set before ExecuteAll, because the actions are carried out there and
        // later changes would miss them. Popups are stacked only if a condition of the trigger
        // concerns a window.
        if (trigger.Conditions.OfType<IWindowCondition>().Any())
            foreach (var tip in trigger.actions.OfType<IStackedPopupAction>()) tip.AdditionalPopupFlags = PopupFlag.StackPopup;
        foreach (var letter in trigger.actions.OfType<PlayDialogueAction>()) letter.Gifts = trigger.actions.OfType<IVisualizableAction>();
        actionParams.AddRange(trigger.actions.ExecuteAll());
        foreach (var condition in trigger.Conditions)
        {
            condition.CleanUp();
            conditionParams.Add(condition.GetParams());
        }
        // Published last, so that listeners find the actions done and the conditions cleaned up.
        Bus.Publish(new TriggerExecutedMessage(this, trigger));
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        data.Add("trigger_id", trigger.Id);
        data.Add("action_params", actionParams);
        data.Add("condition_params", conditionParams);
    }
}
