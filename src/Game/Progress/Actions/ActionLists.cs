using System.Numerics;
using Halvorn.Engine.Logging;
using Halvorn.Fennic.Ui.Kit.Lists;

namespace Halvorn.Fennic.Progress.Actions;

/// <summary>What is done with the actions of a trigger, a task, a level or a reply.</summary>
public static class ActionLists
{
    /// <summary>Canvas units between two rewards that fly off together.</summary>
    private const float Apart = 120;

    /// <summary>Lets them fly side by side from the middle of the canvas, so that each amount can be read.</summary>
    public static void FlyOff(this IEnumerable<IVisualizableAction> rewards)
    {
        var flying = rewards.ToList();
        foreach (var (index, reward) in flying.Index()) reward.PlayExecuteEffect(new((index - (flying.Count - 1) / 2f) * Apart, 0));
    }

    extension(IEnumerable<IAction> actions)
    {
        /// <summary>
        /// Carries them out within a command. One that fails or isn't supported reports nothing and holds up no other; the server grants it
        /// all the same, so the player has it after the next login.
        /// </summary>
        /// <returns>The "action_params" of the command: one for each action.</returns>
        public List<Dictionary<string, object?>> ExecuteAll(Dictionary<GlobalActionParam, object>? globalActionParams = null)
        {
            var shared = globalActionParams ?? [];
            // The server hears of a new level only after this command.
            shared.TryAdd(GlobalActionParam.Level, VOAction.PlayerLevel);
            return [.. actions.Select(action => TryExecute(action, shared) ?? [])];
        }

        /// <summary>Carries out what a reply has granted, and lets it fly.</summary>
        /// <param name="from">From the middle of the canvas; without it, nothing flies.</param>
        public void ExecuteReply(Vector2? from = null)
        {
            foreach (var action in actions)
                if (TryExecute(action, []) is not null && from is { } start) (action as IVisualizableAction)?.PlayExecuteEffect(start);
        }

        /// <summary>Those that can be shown, in their order, and like ones as one. These are copies, for showing only.</summary>
        /// <param name="level">What they are at another level than the player's.</param>
        public List<IVisualizableAction> AsRewards(int? level = null)
        {
            var rewards = new List<IVisualizableAction>();
            foreach (var action in actions.OfType<VOAction>().Where(static action => action is IVisualizableAction))
            {
                if (!action.IsSupported)
                {
                    if (action is ProductRewardAction) Log.Warning($"{action.GetDebugString()} is not shown: its product is unknown.");
                    continue;
                }
                var reward = (IVisualizableAction)action.CopyAtLevel(level ?? VOAction.PlayerLevel);
                if (reward is IStackableAction more && rewards.OfType<IStackableAction>().FirstOrDefault(more.Matches) is { } listed)
                    listed.Amount += more.Amount;
                else rewards.Add(reward);
            }
            return [.. rewards.OrderBy(static reward => reward.SortValue)];
        }
    }

    /// <summary>Fills a list of cells, as "windows/parts/rewards" is one.</summary>
    /// <param name="list">Its views are <see cref="ActionViewModel"/>s.</param>
    /// <param name="actions">Those that can't be shown are left out.</param>
    /// <param name="level">What they are at another level than the player's.</param>
    public static void ShowRewards(this ListConfig list, IEnumerable<IAction> actions, int? level = null) =>
        list.Show(actions.AsRewards(level), static (ActionViewModel cell, IVisualizableAction reward) => cell.Action = reward);

    /// <returns>Its report, if it has been carried out.</returns>
    private static Dictionary<string, object?>? TryExecute(IAction action, Dictionary<GlobalActionParam, object> shared)
    {
        try
        {
            if (action.IsSupported)
            {
                action.Execute(shared);
                return action.GetParams();
            }
            Log.Warning($"{action.GetDebugString()} can't be carried out in this version of the game.");
        }
        catch (Exception error)
        {
            Log.Warning($"{action.GetDebugString()} has failed: {error}");
        }
        return null;
    }
}
