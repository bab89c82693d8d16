using System.Text.RegularExpressions;
using Halvorn.Core.Input;
using Halvorn.Core.Messages;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.Guidance.Cutscenes;
using Halvorn.Fennic.Guidance.Tips;
using Halvorn.Fennic.Progress.Levels;
using Halvorn.Fennic.Progress.Tasks;
using Halvorn.Fennic.Ui.Loading;
using Halvorn.Fennic.Ui.Windows;
using Halvorn.Tests.Play.Guidance;

namespace Halvorn.Tests.Play.Story;

/// <summary>Somebody who plays for the first time: he listens to who speaks, reads the oldest open task, and does it.</summary>
internal sealed partial class Newcomer(TestGame game)
{
    /// <summary>Seconds of silence after which nothing more is going to be said or shown.</summary>
    private const double Quiet = 1.5;

    /// <summary>Deeds after which he gives up on a task.</summary>
    private const int Patience = 16;

    /// <summary>What he answers, if he has the choice. He turns down all offers.</summary>
    private static readonly string[] Answers = ["Great!", "OK", "Got it", "Collect", "Close"];

    private readonly Deeds deeds = new(game);
    private readonly HashSet<string> asked = [];

    private ITaskManager Tasks => game.Service<ITaskManager>();

    /// <summary>Starts the game for the first time, and reads the opening.</summary>
    public void Arrive()
    {
        game.StartServer();
        game.Open();
        var entered = false;
        using var token = game.Service<IMessageBus>().Subscribe<LoadingScreenHiddenMessage>(_ => entered = true);
        game.WaitForPlayer();
        game.Until(() => game.Shows("Words"), "the opening begins");
        while (game.CanClick("Words") || game.Player.WaitUntil(() => game.CanClick("Words"), 1)) game.Click("Words");
        game.Until(() => entered, "he is in the park");
        game.Run(3);
        game.Picture("story-00_welcome");
    }

    /// <summary>Plays until he has the rewards of these tasks. The story must never leave him without a task that he can do.</summary>
    public void PlayThrough(params string[] goals)
    {
        game.NeedNotAgree("the comparison's own login may be the first since the tutorial, and is counted", "played_in_row");
        for (Attend(); !goals.All(goal => Tasks.IsTaskRedeemed(Tasks.GetTemplate(goal)!.Id));)
            Do(Next() ?? throw new InvalidOperationException($"He wonders what to do next. {Standing()}"));
    }

    /// <summary>Plays until no task is open that he can do.</summary>
    public void PlayOn()
    {
        for (Attend(); Next() is { } task;) Do(task);
        Tell($"The story stops here. {Standing()}");
    }

    private ITask? Next() =>
        Tasks.GetStartedTasks().FirstOrDefault(task => task.TaskType == TaskType.Task && task.Conditions.All(deeds.Knows));

    private void Do(ITask task)
    {
        Tell($"{NameOf(task)} begins. {Standing()}");
        game.Picture($"story-{NameOf(task)["quest_".Length..]}");
        for (var done = 0; task.Conditions.FirstOrDefault(static condition => !condition.Fulfilled) is { } open; done++)
        {
            Assert.True(done < Patience, $"He can't finish {NameOf(task)}: {open.GetProgressText()}. {Standing()}");
            try { deeds.WorkOn(open); }
            catch
            {
                game.Picture("story-stuck");
                throw;
            }
            Attend();
        }
        Assert.True(Tasks.IsTaskRedeemed(task.TaskTemplateId!.Value), $"{NameOf(task)} is done, but nobody has thanked him.");
    }

    /// <summary>Listens, answers and closes what is open, until the park is his again.</summary>
    public void Attend()
    {
        for (var turns = 0; game.Player.WaitUntil(() => Reaction() is not null, Quiet); turns++)
        {
            if (turns == 100)
            {
                game.Picture("story-stuck");
                Assert.Fail($"He never gets back to his park. {Standing()}");
            }
            // One thing often brings the next, which covers it.
            game.Run(0.4);
            Read();
            Reaction()?.Invoke();
        }
        Read();
    }

    private Action? Reaction() =>
        game.InDialogue ? () => game.Listen()
        : game.Service<ICutsceneManager>().IsCutscenePlaying ? () => game.Run(0.5)
        : TestGame.FrontPopup is TipNotification { IsOpen: true, Pages.IsOnLastPage: false } ? () => game.Click("Next")
        : TestGame.FrontPopup is { IsOpen: true } ? Answer
        : !game.Service<IInputManager>().IsDefaultInputMode() ? () => ClickIfThere("CancelButton")
        : game.Service<INavigator>().CurrentNavigate is not null ? () => ClickIfThere("Close")
        : null;

    private void Answer()
    {
        var popup = TestGame.FrontPopup!.GetType().Name;
        game.Until(() => Answers.Any(game.CanClick), $"he knows what to answer to a {popup}", seconds: 10);
        game.Answer(Answers.First(game.CanClick));
    }

    private void ClickIfThere(string button)
    {
        if (game.CanClick(button)) game.Click(button);
    }

    /// <summary>No key stands in the place of a text, and no new task asks for what is done already.</summary>
    private void Read()
    {
        foreach (var text in game.Host.World.FindAll<Text>()) Assert.DoesNotMatch(Key(), text.Content ?? "");
        foreach (var task in Tasks.GetStartedTasks().Where(task => task.TaskType == TaskType.Task && asked.Add(NameOf(task))))
            Assert.False(task.Conditions.Any(static condition => condition.Fulfilled), $"{NameOf(task)} is done before it is asked.");
    }

    private static string NameOf(ITask task) => $"{task.TaskTemplateId}";

    private string Standing()
    {
        var level = game.Service<IUserLevelProvider>().Level!;
        return $"At {game.Now:T} he has level {level.Level}, {level.Xp} experience, {game.Coins} coins "
            + $"and the tasks [{string.Join(", ", Tasks.GetStartedTasks().Select(NameOf))}].";
    }

    private static void Tell(string news) => Console.WriteLine(news);

    [GeneratedRegex(@"\b[a-z]+_[a-z_]+\b|\{\w+\}")]
    private static partial Regex Key();
}
