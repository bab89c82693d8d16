using Halvorn.Fennic.App.Json;
using Halvorn.Fennic.Progress.Conditions;
using Halvorn.Fennic.Rules.Tasks;

namespace Halvorn.Fennic.Progress.Tasks;

/// <summary>What follows from the values of any task or template.</summary>
public static class TaskExtensions
{
    extension(ITask task)
    {
        /// <summary>It is a challenge, or that of an event.</summary>
        public bool IsTimed => task.TaskType is TaskType.Challenge or TaskType.Event;

        public bool IsGenerated => task.Flags.Contains(TaskFlag.Generated);

        /// <summary>Until it fails; none if it can't.</summary>
        public long? SecondsLeft => task.IsTimed ? task.SecondsToEnd : null;

        /// <summary>Those of the season have an end as well, and others follow them.</summary>
        public long? SecondsToEnd => task.ChallengeExpirationTime?.GetRemainingSeconds();

        public bool IsExpired => task.SecondsToEnd == 0;

        /// <summary>It waits for nothing but to be redeemed.</summary>
        public bool IsFinishable => task.State == TaskState.Started && task.MayFulfill() && !task.IsExpired;

        /// <summary>It still is, now that its conditions have counted anew.</summary>
        public bool StaysFinishable()
        {
            if (!task.IsFinishable) return false;
            foreach (var condition in task.Conditions) condition.Recount();
            return task.IsFinishable;
        }
    }

    extension(ITaskTemplate template)
    {
        /// <summary>This version of the game can count all that it asks for, and give all that it promises.</summary>
        public bool IsSupported =>
            template.Conditions.All(static condition => KnownClasses<VOCondition>.Find($"{condition["type"]}") is not null)
            && template.ReadConditions().All(static condition => condition.IsSupported)
            && template.AcceptInfo.Actions.Concat(template.RedeemInfo.Actions).All(static action => action.IsSupported);

        /// <summary>New ones, which have counted nothing yet.</summary>
        public VOCondition[] ReadConditions() =>
            template.Conditions.Read<VOCondition[]>()!;
    }
}
