/*
 * Keeps a task for each achievement template and finishes its levels as their conditions are met.
 * The user data brings the earlier progress, and the first ParkMessage builds and activates the
 * tasks. From then on a fulfilled level leads through Finish to an AchievementFinishedCommand,
 * whose callback, Advance, records the level and publishes the news.
 */
using Halvorn.Core.Application;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Templates;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Ui.Audio;

namespace Halvorn.Fennic.Progress.Achievements;

/// <inheritdoc cref="IAchievementManager"/>
public class AchievementManager : InitializableService, IAchievementManager, ITemplateRequester
{
    private readonly ISoundManager sounds;
    private readonly List<AchievementTask> tasks = [];
    private List<VOUserAchievementProgress> progress = [];
    private HashSet<MongoId> disputed = [];
    /// <summary>
    /// Lets only the first ParkMessage build the tasks, until DeInitializeSelf resets it.
    /// </summary>
    private bool tasksBuilt;

    /// <summary>The player's record comes before its own phase.</summary>
    public AchievementManager(IMessageBus messageBus, ISoundManager sounds) : base(messageBus)
    {
        this.sounds = sounds;
        messageBus.Subscribe<UserDataReceivedMessage>(message =>
            (progress, disputed) = (message.UserData.AchievementProgress ?? [], message.UserData.DisputedAchievements));
        messageBus.Subscribe<ParkMessage>(_ => BuildTasks());
    }

    public override int PriorityNum => 8;
    public IReadOnlyList<AchievementTask> AllActiveAchievements => tasks;
    public IReadOnlyList<VOAchievement> AchievementTemplates { get; private set; } = [];

    public List<IUserAchievementProgress> GetFinishedAchievements() => [.. progress];

    public virtual ITemplateRequest GetRequest() => new TemplateRequest<GetAchievementsResponse>(
        (set, _) => AchievementTemplates = set.Achievements, "achievements", "getAchievements");

    protected override void InitializeSelf() => IsInitializedSelf = true;

    protected override void DeInitializeSelf()
    {
        foreach (var task in tasks) task.Deactivate();
        // Also stops a Finish that is still waiting, since it first checks that its task is in the
        // list.
        tasks.Clear();
        tasksBuilt = false;
    }

    /// <summary>Conditions count things of the park, so they wait for it.</summary>
    private void BuildTasks()
    {
        if (tasksBuilt) return;
        tasksBuilt = true;
        foreach (var template in AchievementTemplates)
        {
            // The record holds the last finished level from 0, the task wants their number: level
            // 2 becomes 3, and no record becomes 0.
            var task = new AchievementTask(template, progress.Find(entry => entry.Id == template.Id)?.Level + 1 ?? 0);
            tasks.Add(task);
            task.OnProgressed += (reached, _) => Finish(reached);
            task.Activate();
            // The conditions may be fulfilled already, so the task is checked once without waiting
            // for its event.
            Finish(task);
        }

        Bus.Publish(new AchievementsInitializedMessage(this));
    }

    /// <summary>Every level that is reached, once the deed under way is complete: only then does the server count the same.</summary>
    private void Finish(AchievementTask task) => ServiceLocator.GetService<IBatchManager>().LazyBatch.Afterwards(() =>
    {
        // One pass finishes one level, and the loop relies on the callback to advance the task
        // before the next check. Fulfilled is needed as an end, since NextAchievementLevel stays
        // at the last level, whose conditions still hold.
        while (tasks.Contains(task) && !task.Fulfilled && !disputed.Contains(task.Template.Id)
            && task.MayFulfill(task.NextAchievementLevel))
            // Within the command, for what its rewards set off comes right at its end.
            new AchievementFinishedCommand(task, sounds) { CommandCallback = _ => Advance(task) }.Execute();
    });

    private void Advance(AchievementTask task)
    {
        // The old entry goes first, so that there is one for each achievement. The new one has to
        // be added before the task advances, while NextAchievementLevel is still the finished
        // level.
        progress.RemoveAll(entry => entry.Id == task.Template.Id);
        progress.Add(new(task.Template.Id, task.NextAchievementLevel));
        task.Advance();
        Bus.Publish(new AchievementLevelNewsMessage(this, AchievementLevelNewsMessage.NewsType.Unlocked, task, task.Template.GoogleOnly));
    }
}
