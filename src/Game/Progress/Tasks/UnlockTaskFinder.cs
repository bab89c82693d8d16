/*
 * Finds the task that a locked thing is really waiting for. Follow starts at the task that opens
 * it, looks up the trigger that gives that task, and goes on to the tasks named in the trigger's
 * conditions. It ends at a task the player has, or at one with no earlier task left to try.
 */
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Progress.Actions;
using Halvorn.Fennic.Progress.Conditions;
using Halvorn.Fennic.Progress.Triggers;

namespace Halvorn.Fennic.Progress.Tasks;

/// <summary>Goes back from a task along those that it waits for, until it comes to something that the player can do.</summary>
internal sealed class UnlockTaskFinder(ITaskManager tasks, ITriggerManager triggers, IInstanceManager instances)
{
    public UnlockTask? Follow(ITaskTemplate? template)
    {
        if (template is null) return null;
        var (current, visited) = ($"{template.Id}", new HashSet<string>());
        var (otherTasks, otherParks) = (new List<string>(), new List<VOCondition>());
        while (true)
        {
            if (tasks.GetTaskByTemplateId(current) is not null) return new(current, Running: true, null);
            // Visited tasks are never queued again, so tasks that wait for each other can't keep
            // the loop going.
            visited.Add(current);
            var trigger = TriggerOf(current);
            var waits = trigger is not null && triggers.GetTriggerById($"{trigger.Id}") is not null;
            if (!waits && otherTasks is [] && otherParks is []) return new(current, Running: false, null);

            var conditions = trigger?.Conditions ?? [];
            var earlier = conditions.OfType<ITaskFinishedCondition>().Select(static condition => condition.TaskTemplateId).ToList();
            otherParks.AddRange(conditions.Where(IsElsewhere));
            // The first earlier task goes to the front and the others to the back: if C is left
            // and B needs D and E, the order is D, C, E.
            otherTasks = [.. earlier.Take(1).Concat(otherTasks).Concat(earlier.Skip(1))
                .Where(id => !visited.Contains(id) && tasks.GetTemplate(id) is not null)];
            if (otherTasks is []) return new(current, Running: false, otherParks.FirstOrDefault());
            current = otherTasks[0];
            otherTasks.RemoveAt(0);
        }
    }

    private VOTrigger? TriggerOf(string templateId) => triggers.GetTriggers()
        .FirstOrDefault(trigger => trigger.actions.OfType<ITaskAction>().Any(action => action.task_template_id == templateId));

    private bool IsElsewhere(VOCondition condition) =>
        condition is IParkCondition park && park.ParkId != $"{instances.Current.ParkManager.ParkTemplate.Id}";
}
