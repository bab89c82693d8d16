/*
 * Finds what will unlock an item and shows it in a popup. Show gathers the item's own unlock task
 * and the conditions of the trigger that unlocks it, then takes the first answer that fits: own
 * task, coming date, default text, awaited task, and last the mere name of a task. NextOf chooses
 * among several awaited tasks.
 */
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Progress.Actions;
using Halvorn.Fennic.Progress.Conditions;
using Halvorn.Fennic.Progress.Tasks;
using Halvorn.Fennic.Progress.Triggers;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Features.Shop.Buying;

/// <summary>Tells the player what opens an item that a reward has to unlock: a task, a date, or just the game's going on.</summary>
internal static class UnlockExplanation
{
    public static void Show(IMessageBus bus, IShopItem item)
    {
        var tasks = ServiceLocator.GetService<ITaskManager>();
        // Only the first trigger with an unlock action for this item counts. Without one the
        // conditions are an empty list, which leads to the default text unless the item has a task
        // of its own.
        var conditions = ServiceLocator.GetService<ITriggerManager>().GetTriggers()
            .FirstOrDefault(trigger => trigger.actions.OfType<UnlockProductAction>().Any(unlock => item.Id.Equals(unlock.ProductId)))
            ?.Conditions ?? [];
        // A date that has passed no longer holds the item back, so it is skipped and the tasks get
        // their turn.
        var date = conditions.OfType<IDateCondition>().FirstOrDefault(static condition => !condition.Time.isPast());
        var awaited = conditions.OfType<ITaskFinishedCondition>().Select(static condition => condition.TaskTemplateId).ToList();

        // The test for an empty list has to stay ahead of NextOf and awaited[0], as both need at
        // least one entry.
        if (tasks.FindUnlockTask(item.Id) is { } own) tasks.ShowTaskPopup(own);
        else if (date is not null) Tell("item_unlock_required_date_text", "date", DateUtils.DateString(date.Time.DateTime.ToLocalTime()));
        else if (awaited is []) Tell("item_unlock_required_default_text");
        else if (NextOf(awaited, tasks) is { } next) tasks.ShowTaskPopup(next);
        else Tell("item_unlock_required_text", "task", Loca.Get($"task_{awaited[0]}_name"));

        void Tell(string key, params string[] tokens) => bus.Show(
            new ShowTextMessage(item, Loca.Get(key, tokens), Loca.Get("item_unlock_required_title"), Icons.ATTENTION));
    }

    /// <summary>The first that the player can do something about, or else the last.</summary>
    private static UnlockTask? NextOf(List<string> awaited, ITaskManager tasks)
    {
        // The result keeps the order and length of the names, with null for a task that isn't
        // found. If none is running or has a condition, the last entry is returned, which may
        // itself be null; the caller then shows the first name as text.
        var found = awaited.ConvertAll(tasks.FindUnlockTaskByName);
        return found.Find(static task => task is { Running: true } or { Condition: not null }) ?? found[^1];
    }
}
