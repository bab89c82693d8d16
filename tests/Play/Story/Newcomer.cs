using System.Text.RegularExpressions;
using Halvorn.Core.Input;
using Halvorn.Core.Messages;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.Features.Animals.Popups;
using Halvorn.Fennic.Features.TreasureChests;
using Halvorn.Fennic.Guidance.Cutscenes;
using Halvorn.Fennic.Guidance.Tips;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Progress.Levels;
using Halvorn.Fennic.Progress.Tasks;
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Social.Friends;
using Halvorn.Fennic.Social.Friends.Gifts;
using Halvorn.Fennic.Ui.Loading;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Windows;
using Halvorn.Tests.Play.Cutscenes;
using Halvorn.Tests.Play.Needs;
using Halvorn.Tests.Play.Dialogues;
using Halvorn.Tests.Server;

namespace Halvorn.Tests.Play.Story;

/// <summary>Somebody who plays for the first time: he listens to who speaks, reads the oldest open task, and does it.</summary>
internal sealed partial class Newcomer(TestGame game)
{
    /// <summary>Seconds of silence after which nothing more is going to be said or shown, unless something waits for a calm moment.</summary>
    private const double Quiet = 1.5, Calm = 3;

    /// <summary>Deeds after which he gives up on a task.</summary>
    private const int Patience = 40;

    /// <summary>What he answers, if he has the choice. He turns down all offers.</summary>
    private static readonly string[] Answers =
    [
        "Great!", "OK", "Got it", "Collect", "Redeem", "Hello, little one!", "All grow up", "Grow up",
        "Close", "Not now", "No",
    ];

    /// <summary>How often he goes shopping in a visit without being asked for anything.</summary>
    private const int MostTreats = 5;

    /// <summary>Visits after which he gives up on a story that stands still.</summary>
    private const int Boredom = 30;

    /// <summary>Deeds in a row that may come to nothing. If more fail, it isn't chance.</summary>
    private const int MostMishaps = 2;

    /// <summary>When he comes, in hours after midnight. Between two visits his animals get hungry again.</summary>
    private static readonly double[] Visits = [7.5, 14, 20.5];

    private readonly Deeds deeds = new(game);
    private readonly Rounds rounds = new(game);
    private readonly Traveller traveller = new(game);
    private readonly HashSet<string> asked = [];
    private int mishaps;

    /// <summary>On his first day, nothing may get in the way of what he has been asked for, unless he goes his own.</summary>
    private bool firstDay = Luck.Seed == 1;

    /// <summary>He may have done things before he is asked for them.</summary>
    public bool IsHasty { get; init; }

    /// <summary>The game is gone at that moment, and he has to start it again.</summary>
    public Func<bool>? Crash { get; set; }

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
        for (Begin(); !goals.All(HasRewardOf);)
        {
            var task = Next([]);
            Assert.True(task is not null && Do(task), $"He wonders what to do next. {Standing()}");
        }
    }

    /// <summary>Comes three times a day, does what he can, and spends some of his money.</summary>
    /// <param name="until">What he wants to reach.</param>
    /// <param name="mostVisits">By when he has to.</param>
    /// <param name="left">Called between two visits, with the number of the last.</param>
    /// <param name="visit">The number of the first.</param>
    public void PlayOn(Func<bool> until, int mostVisits, Action<int>? left = null, int visit = 1)
    {
        firstDay = false;
        Begin();
        var levels = new SortedDictionary<int, int>();
        for (var (latest, told) = (visit, 0); ; visit++)
        {
            // As long as the story goes on, he comes back.
            if (told != (told = Tasks.GetRedeemedTasks().Count())) latest = visit;
            Assert.True(visit - latest < Boredom, $"Nothing new has happened for {Boredom} visits. {Standing()}");
            Tell($"Visit {visit} begins. {Standing()}");
            Attend();
            LookAfterParks();
            var later = new List<ITask>();
            while (!until() && Next(later) is { } task)
                if (!Do(task)) later.Add(task);
            levels[(visit - 1) / Visits.Length + 1] = Level;
            if (until())
            {
                Tell($"By day: {string.Join(", ", levels.Select(static day => $"{day.Key} level {day.Value}"))}.");
                return;
            }
            Assert.True(visit < mostVisits, $"He gets no further. {Standing()}");

            while (Dare(rounds.ClearLand)) Attend();
            // Each time another park gets something. The hospital needs no presents.
            var parks = traveller.Others.Append(traveller.Here).Where(static park => park.Type != ParkType.Rehab)
                .OrderBy(static park => park.Type).ToList();
            var favourite = parks[visit % parks.Count];
            if (favourite != traveller.Here && Dare(() => traveller.FlyTo(favourite))) Attend();
            // Whoever is asked for something dear saves for it. Otherwise he keeps what a day may bring.
            var savings = deeds.MustSave ? game.Coins * 9 / 10 : game.Coins / 10;
            for (var treats = 0; treats < MostTreats; treats++)
            {
                Dare(() => deeds.Treat(savings));
                Attend();
            }
            game.Agree();
            game.Quit();
            left?.Invoke(visit);
            ComeBack();
        }
    }

    /// <summary>At the next of his hours.</summary>
    public void ComeBack()
    {
        var (now, midnight) = (game.Now.UtcDateTime, game.Now.UtcDateTime.Date);
        game.Pass(Visits.Append(24 + Visits[0]).Select(hour => midnight.AddHours(hour)).First(visit => visit > now) - now);
        game.Start();
        deeds.ComeBack();
    }

    public int Level => game.Service<IUserLevelProvider>().Level!.Level;

    public bool HasRewardOf(string task) => Tasks.IsTaskRedeemed(Tasks.GetTemplate(task)!.Id);

    /// <summary>The oldest task of the story that he hasn't left for another day.</summary>
    private ITask? Next(ICollection<ITask> left) =>
        Tasks.GetStartedTasks().FirstOrDefault(task => task.TaskType == TaskType.Task && !left.Contains(task));

    /// <returns>Whether there is a point in looking for the next one.</returns>
    private bool Do(ITask task)
    {
        var run = game.Host;
        Tell($"{NameOf(task)} begins. {Standing()}");
        game.Picture($"story-{NameOf(task)["quest_".Length..]}");
        for (var done = 0; task.Conditions.FirstOrDefault(static condition => !condition.Fulfilled) is { } open; done++)
        {
            Assert.True(deeds.Knows(open), $"He doesn't know how to do {NameOf(task)}: {open.GetProgressText()}.");
            if (done == Patience) GiveUp($"He can't finish {NameOf(task)}: {open.GetProgressText()}.");
            Tell($"  {open.GetProgressText()}, {game.Coins} coins");
            var goesOn = Dare(() => deeds.WorkOn(open));
            Attend();
            if (game.Host != run) return true;
            if (!goesOn) return false;
        }
        Assert.True(Tasks.IsTaskRedeemed(task.TaskTemplateId!.Value), $"{NameOf(task)} is done, but nobody has thanked him.");
        return true;
    }

    private void Begin()
    {
        game.NeedNotAgree("the comparison's own login may be the first since the tutorial, and is counted", "played_in_row");
        game.NeedNotAgree("the comparison's own login makes room for new daily tasks", "task daily_");
        game.NeedNotAgree("what the server draws is in his hands only when the wheel stands still", "LastUpdated");
        Attend();
    }

    /// <summary>
    /// Something may come up while he is at it, or what he wants to click on has just gone: he leaves it, sees to that, and can take it up again.
    /// </summary>
    /// <returns>What the deed has returned, or true after a mishap. Whatever else goes wrong leaves a picture.</returns>
    private bool Dare(Func<bool> deed)
    {
        try
        {
            var goesOn = deed();
            mishaps = 0;
            return goesOn;
        }
        catch (Exception obstacle) when (!firstDay && mishaps < MostMishaps && (obstacle is OutOfReachException || Reaction() is not null))
        {
            mishaps++;
            Tell($"  Something comes up: {obstacle.Message.Split('\n')[0]}");
            return true;
        }
        catch
        {
            game.Picture("story-stuck");
            throw;
        }
    }

    private void LookAfterParks()
    {
        LookAfterPark();
        var home = traveller.Here;
        foreach (var park in traveller.Others.Append(home).ToList())
            if (park != traveller.Here && Dare(() => traveller.FlyTo(park)))
            {
                Attend();
                LookAfterPark();
            }
    }

    private void LookAfterPark()
    {
        rounds.Begin();
        while (Dare(rounds.SeeToNext))
            if (Reaction() is not null) Attend();
        Attend();
    }

    /// <summary>Listens, answers and closes what is open, until the park is his again.</summary>
    public void Attend()
    {
        for (var turns = 0; IsAddressed(Quiet) || (PopupManager.Instance!.HasNext && IsAddressed(Calm)); turns++)
        {
            if (turns == 100) GiveUp("He never gets back to his park.");
            if (Crash?.Invoke() == true)
            {
                Crash = null;
                game.Kill();
                game.Start();
                continue;
            }
            // One thing often brings the next, which covers it.
            game.Run(0.4);
            Read();
            try { Reaction()?.Invoke(); }
            // What he reached for has made way for somebody who speaks, and comes back.
            catch (OutOfReachException) when (!firstDay) { }
        }
        Read();
    }

    private bool IsAddressed(double within) => game.Player.WaitUntil(() => Reaction() is not null, within);

    private Action? Reaction() =>
        game.InDialogue ? () => game.Listen()
        : game.Service<ICutsceneManager>().IsCutscenePlaying ? Watch
        : TestGame.FrontPopup is TipNotification { IsOpen: true, Pages.IsOnLastPage: false } ? () => game.Click("Next")
        : TestGame.FrontPopup is TreasureChestWaitingPopup { IsOpen: true } ? OpenChest
        : TestGame.FrontPopup is ChooseFriendGiftNotification { IsOpen: true } ? TakePresent
        : TestGame.FrontPopup is AnimalHealedNotification { IsOpen: true } ? () => game.Answer("Set free")
        : TestGame.FrontPopup is { IsOpen: true } && game.Shows("Set it free?") ? () => game.Answer("Yes")
        : TestGame.FrontPopup is { IsOpen: true } ? Answer
        : game.Service<IFriendsManager>().Visits.GetVisitingFriend() is not null ? GoHome
        : !game.Service<IInputManager>().IsDefaultInputMode() || game.CarePanel is not null || game.Service<INavigator>().CurrentNavigate is not null ? PutAway
        : null;

    private void Watch()
    {
        game.Knock();
        game.Run(0.5);
    }

    private void Answer()
    {
        var popup = TestGame.FrontPopup!.GetType().Name;
        if (!game.Player.WaitUntil(() => Answers.Any(game.CanClick), seconds: 10)) GiveUp($"He doesn't know what to answer to a {popup}.");
        game.Answer(Answers.First(game.CanClick));
    }

    /// <summary>What he is placing, or a window, which may have opened over that.</summary>
    private void PutAway()
    {
        // He has been interrupted while he looked after somebody.
        if (game.CanClick("ButtonCancel")) game.Click("ButtonCancel");
        else if (game.CanClick("CancelButton")) game.Click("CancelButton");
        else if (game.CanClick("Close")) game.Click("Close");
        else if (game.CanClick("Carry on"))
        {
            // The gardener's contract has ended, and he lets her go. If it ends only today, nobody asks.
            game.Click("Carry on");
            if (game.Player.WaitUntil(() => game.CanClick("Yes"), Quiet)) game.Answer("Yes");
        }
    }

    /// <summary>He has clicked on a friend in his park who has just begun to want his help, and finds himself in that friend's.</summary>
    private void GoHome()
    {
        Tell("  He goes home from a friend.");
        game.Arrive();
        game.Click("LeaveButton");
        game.Until(() => game.Service<IInstanceManager>().IsOwn, "he is at home again");
        game.Arrive();
    }

    /// <summary>They are laid out one after another.</summary>
    private void TakePresent()
    {
        if (game.Host.World.Find<FriendGiftViewModel>() is { } present) game.Click(present.Object.Find<Card>()!);
    }

    /// <summary>While the wheel turns, there is nothing to click.</summary>
    private void OpenChest()
    {
        ClickIfThere("Turn the wheel");
        ClickIfThere("Take it");
    }

    private void ClickIfThere(string button)
    {
        if (game.CanClick(button)) game.Click(button);
    }

    /// <summary>
    /// No key stands in the place of a text, and on the first day no new task asks for what is done already. Later his park may be prettier
    /// than anybody asks.
    /// </summary>
    private void Read()
    {
        foreach (var text in game.Host.World.FindAll<Text>()) Assert.DoesNotMatch(Key(), text.Content ?? "");
        foreach (var task in Tasks.GetStartedTasks().Where(task => task.TaskType == TaskType.Task && asked.Add(NameOf(task))))
            Assert.False(firstDay && !IsHasty && task.Conditions.Any(static condition => condition.Fulfilled), $"{NameOf(task)} is done before it is asked.");
    }

    private void GiveUp(string why)
    {
        game.Picture("story-stuck");
        Assert.Fail($"{why} {Standing()}");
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
