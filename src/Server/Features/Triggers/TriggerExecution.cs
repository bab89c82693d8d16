using System.Text.Json;
using Halvorn.Fennic.Server.Features.Actions;
using Halvorn.Fennic.Server.Features.Conditions;
using Halvorn.Fennic.Server.Features.Tasks;

namespace Halvorn.Fennic.Server.Features.Triggers;

/// <summary>The game notices when a trigger's time has come. Here that is checked, and its actions are granted once.</summary>
internal sealed class TriggerExecution(
    TriggerTemplates triggers, TaskTemplates tasks, TaskReach reach, ConditionChecks conditions, Rewards rewards,
    ILogger<TriggerExecution> log) : IFeature
{
    [UserRecord]
    public IReadOnlySet<string> ExecutedTriggers(Player player) => player.Get<TriggerHistory>().Retired;

    /// <summary>
    /// The next of each series, if the last one is long enough ago. The game watches no other of them. Those of hunts come back when last
    /// year's is cleared away, and the game may have heard before that they are over.
    /// </summary>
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
            .. tasks.Rows.Where(static task => task.Type == TaskType.Event).Select(TriggerTemplates.BeginningOf).Except(history.Retired),
        ];
    }

    /// <summary>
    /// Triggers whose time has come for the game, but not here. It leaves them alone until both agree, and so it does with those that
    /// would offer a challenge which the player can't do.
    /// </summary>
    [UserRecord]
    public IReadOnlyList<string> DisputedTriggers(Player player)
    {
        var disputed = player.Get<TriggerHistory>().Disputed;
        disputed.RemoveWhere(id => triggers.Find(id) is not { } trigger || FindOpenCondition(player, trigger) is null);
        // Those of hunts see to it themselves that he can.
        var beyondReach = tasks.Rows.Where(task => task.Type == TaskType.Challenge && !reach.Allows(player, task.Conditions))
            .Select(TriggerTemplates.BeginningOf)
            .Where(id => triggers.Find(id) is { } trigger && FindOpenCondition(player, trigger) is null);
        return [.. disputed.Union(beyondReach)];
    }

    /// <returns>Whether it is disputed. Then nothing has been granted, and the game has to load the player anew.</returns>
    [Command]
    public object SetTriggerExecuted(Player player, string triggerId, JsonElement actionParams)
    {
        var (trigger, history) = (triggers[triggerId], player.Get<TriggerHistory>());
        if (history.Retired.Contains(triggerId)) throw new Refusal($"The trigger {triggerId} is over.");
        if (trigger.Series is not null && !DueTriggers(player).Contains(triggerId))
            throw new Refusal($"The trigger {triggerId} is not due.");
        if (FindOpenCondition(player, trigger) is { } open)
        {
            log.LogWarning("The trigger {Trigger} waits for its {Condition}.", triggerId, open.Type);
            history.Disputed.Add(triggerId);
            return new { Disputed = true };
        }

        if (trigger.Repeating) history.Repeated[triggerId] = history.Repeated.GetValueOrDefault(triggerId) + 1;
        else history.Retired.Add(triggerId);
        if (trigger.Series is { } series) history.Series[series] = player.Now;
        rewards.Grant(player, trigger.Actions, actionParams);
        return new { Disputed = false };
    }

    [Command, Action]
    public void RemoveTrigger(Player player, string triggerId) => player.Get<TriggerHistory>().Retired.Add(triggers[triggerId].Id);

    private Entry? FindOpenCondition(Player player, Trigger trigger)
    {
        var executions = player.Get<TriggerHistory>().Repeated.GetValueOrDefault(trigger.Id);
        return trigger.Conditions.FirstOrDefault(condition => !conditions.Holds(player, condition.With("executions", executions)));
    }
}
