using System.Text.Json;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Rules.Tasks;
using Halvorn.Fennic.Server.Features.Actions;
using Halvorn.Fennic.Server.Features.Conditions;
using Halvorn.Fennic.Server.Features.Constants;
using Halvorn.Fennic.Server.Features.Economy;
using Halvorn.Fennic.Server.Features.Statistics;
using Halvorn.Fennic.Server.Features.SystemLog;

namespace Halvorn.Fennic.Server.Features.Tasks;

/// <summary>Keeps a player's tasks from the offer to the reward, which it pays once and only for what it has counted itself.</summary>
internal sealed class TaskBook(
    TaskTemplates templates, ConditionChecks conditions, Rewards rewards, Payments payments, GameConstants constants) : IFeature
{
    /// <summary>The clocks of game and server are never quite together.</summary>
    private static readonly TimeSpan Grace = TimeSpan.FromSeconds(3);

    /// <summary>Without those that the content has no longer.</summary>
    public IEnumerable<OpenTask> Of(Player player) => player.Get<OpenTasks>().Tasks.Where(task => templates.Has(task.TemplateId));

    /// <summary>Offers him a task. The game has to be told of it, unless it has made the task itself.</summary>
    public OpenTask Give(Player player, TaskRow row, string? id = null)
    {
        var tasks = player.Get<OpenTasks>().Tasks;
        if (tasks.Exists(other => other.Id == id)) throw new Refusal($"There is a task {id} already.");
        var task = new OpenTask
        {
            Id = id ?? ObjectId.New(), TemplateId = row.Id, Given = player.Now, Conditions = row.Conditions,
            ExpirationTime = EndOf(player, row),
        };
        tasks.Add(task);
        Enter(player, task, TaskState.Active);
        return task;
    }

    /// <summary>A challenge whose time ran out before he took it up begins anew: he may not even have seen it.</summary>
    public void RenewOffers(Player player)
    {
        foreach (var task in Of(player).Where(task => task.State == TaskState.Active && task.ExpirationTime <= player.Now))
            task.ExpirationTime = EndOf(player, templates[task.TemplateId]);
        // An earlier version gave those of a hunt an end of their own.
        foreach (var task in Of(player).Where(task => templates[task.TemplateId] is { IsTimed: true, Minutes: 0 }))
            task.ExpirationTime = null;
    }

    /// <summary>From now on its conditions count.</summary>
    public void Start(Player player, OpenTask task)
    {
        task.Conditions = [.. task.Conditions.Select(condition => conditions.Begin(player, condition))];
        Enter(player, task, TaskState.Started);
    }

    public bool IsFulfilled(Player player, OpenTask task) => task.Conditions.All(condition => conditions.Holds(player, condition));

    [Action]
    public object CreateTask(Player player, string taskTemplateId, ReportedIds reported) =>
        new { InstanceId = Give(player, templates[taskTemplateId], reported.Find("instance_id")).Id };

    /// <summary>The game accepts it with a command of its own.</summary>
    [Action]
    public object CreateTaskAndAccept(Player player, string taskTemplateId, ReportedIds reported) =>
        CreateTask(player, taskTemplateId, reported);

    [Command]
    public void AcceptTask(Player player, string taskInstanceId, JsonElement actionParams)
    {
        var (task, row) = Find(player, taskInstanceId, TaskState.Active);
        rewards.Grant(player, row.AcceptActions, actionParams);
        task.ExpirationTime = EndOf(player, row);
        Start(player, task);
    }

    [Command]
    public void DeclineTask(Player player, string taskInstanceId)
    {
        var (task, row) = Find(player, taskInstanceId, TaskState.Active);
        if (row.Type != TaskType.Daily) throw new Refusal($"{row.Id} can't be declined.");
        Close(player, task, TaskState.Declined);
    }

    [Command]
    public void RedeemTask(Player player, string taskInstanceId, JsonElement actionParams)
    {
        var (task, row) = Find(player, taskInstanceId, TaskState.Started);
        if (row.IsTimed) RequireTimeLeft(player, task);
        if (!IsFulfilled(player, task)) throw new Refusal($"{row.Id} is not done yet.");

        // Those of the season are seen as done until their week is over.
        if (row.Type == TaskType.SeasonPass) Enter(player, task, TaskState.Redeemed);
        else Close(player, task, TaskState.Redeemed);
        if (!row.IsGenerated && row.Type != TaskType.SeasonPass) player.Get<FinishedTasks>().Redeemed.Add(row.Id);
        player.Get<PlayerStatistics>().Raise(Tallies.TaskRedeemed(row.Provider));
        rewards.Grant(player, task.Rewards ?? row.Rewards, actionParams);
    }

    [Command]
    public void FailedTask(Player player, string taskInstanceId)
    {
        var (task, row) = Find(player, taskInstanceId, TaskState.Started);
        if (!(task.ExpirationTime <= player.Now + Grace)) throw new Refusal($"There is still time for {row.Id}.");
        Close(player, task, TaskState.Failed);
        player.Get<FinishedTasks>().Failed.Add(row.Id);
    }

    [Command]
    public void BuyChallengeTime(Player player, string taskInstanceId, Price pricePayed)
    {
        var (task, row) = Find(player, taskInstanceId, TaskState.Started);
        if (task.ExpirationTime is not { } end) throw new Refusal($"{row.Id} has all the time in the world.");
        RequireTimeLeft(player, task);
        payments.TakeAgreed(player, new BalancePrice((long)constants[ChallengeTime.Price], Currency.Premium), pricePayed);
        task.ExpirationTime = end.AddSeconds(ChallengeTime.Seconds);
    }

    /// <summary>A task that is gone by the time that its offer is closed has been read as well.</summary>
    [Command]
    public void SetTaskRead(Player player, string taskId) => player.Get<OpenTasks>().Tasks.Find(task => task.Id == taskId)?.Read = true;

    [Command]
    public void ToggleFollowTask(Player player, string taskInstanceId, bool toggleFollowTo) =>
        player.Get<OpenTasks>()[taskInstanceId].Follow = toggleFollowTo;

    private (OpenTask Task, TaskRow Row) Find(Player player, string id, TaskState state)
    {
        var task = player.Get<OpenTasks>()[id];
        return task.State == state ? (task, templates[task.TemplateId]) : throw new Refusal($"{task.TemplateId} is {task.State}.");
    }

    /// <summary>If its time begins now, as it does with the offer, and again when the player accepts it.</summary>
    private static DateTimeOffset? EndOf(Player player, TaskRow row) =>
        row is { IsTimed: true, Minutes: > 0 } ? player.Now.AddMinutes(row.Minutes) : null;

    private static void RequireTimeLeft(Player player, OpenTask task)
    {
        if (task.ExpirationTime + Grace < player.Now) throw new Refusal($"The time for {task.TemplateId} is up.");
    }

    private static void Close(Player player, OpenTask task, TaskState state)
    {
        Enter(player, task, state);
        player.Get<OpenTasks>().Tasks.Remove(task);
    }

    private static void Enter(Player player, OpenTask task, TaskState state)
    {
        task.State = state;
        player.Get<Journal>().Add(player.Now, "task", new { Id = task.TemplateId, Status = state });
    }
}
