using System.Text.Json;
using Halvorn.Fennic.Server.Features.Conditions;
using Halvorn.Fennic.Server.Features.Progress;

namespace Halvorn.Fennic.Server.Features.Triggers;

/// <summary>The game notices when a trigger's time has come. Here that is checked, and its actions are granted once.</summary>
internal sealed class TriggerExecution(TriggerTemplates triggers, ConditionChecks conditions, Rewards rewards) : IFeature
{
    [UserRecord]
    public IReadOnlySet<string> ExecutedTriggers(Player player) => player.Get<TriggerHistory>().Retired;

    /// <summary>The next of each series, if the last one is long enough ago. The game watches no other of them.</summary>
    [UserRecord, Refresh]
    public IReadOnlyList<string> DueTriggers(Player player)
    {
        var history = player.Get<TriggerHistory>();
        return
        [
            .. from series in triggers.Series
               let next = series.FirstOrDefault(trigger => !history.Retired.Contains(trigger.Id))
               where next is not null
               where !history.Series.TryGetValue(series.Key, out var last) || last.AddHours(next.Hours ?? 0) <= player.Now
               select next.Id,
        ];
    }

    [Command]
    public void SetTriggerExecuted(Player player, string triggerId, JsonElement actionParams)
    {
        var (trigger, history) = (triggers[triggerId], player.Get<TriggerHistory>());
        if (history.Retired.Contains(triggerId)) throw new Refusal($"The trigger {triggerId} is over.");
        if (trigger.Series is not null && !DueTriggers(player).Contains(triggerId))
            throw new Refusal($"The trigger {triggerId} is not due.");
        var executions = history.Repeated.GetValueOrDefault(triggerId);
        if (trigger.Conditions.FirstOrDefault(condition => !conditions.Holds(player, condition.With("executions", executions))) is { } open)
            throw new Refusal($"The trigger {triggerId} waits for its {open.Type}.");

        if (trigger.Repeating) history.Repeated[triggerId] = executions + 1;
        else history.Retired.Add(triggerId);
        if (trigger.Series is { } series) history.Series[series] = player.Now;
        rewards.Grant(player, trigger.Actions, actionParams);
    }

    [Command, Action]
    public void RemoveTrigger(Player player, string triggerId) => player.Get<TriggerHistory>().Retired.Add(triggers[triggerId].Id);
}
