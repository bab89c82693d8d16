/*
 * Lets the server refuse one kind of unasked command per test and plays on for two runs with eight
 * days between them. Commands collects the command types by reflection, and PlayTwice prepares the
 * zoo and calls Play for each run. Play watches the lazy batches, and as soon as the type under
 * test turns up it tells the shared connection to refuse that command's name. Meanwhile the player
 * only enters the park and closes what comes up, so a command in those batches that isn't marked
 * as unasked fails the test.
 */
using Halvorn.Core.Messages;
using Halvorn.Engine.Input;
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.App.Errors;
using Halvorn.Fennic.Features.Decorations.Watering;
using Halvorn.Fennic.Features.Employees.StaffHouse;
using Halvorn.Fennic.Park.Simulation;
using Halvorn.Fennic.Progress.Levels;
using Halvorn.Fennic.Rules.Stores;
using Halvorn.Fennic.Server.Features.Levels;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Fennic.Ui.Loading;
using Halvorn.Fennic.Ui.Windows;
using Halvorn.Tests.Play.Careless;
using Halvorn.Tests.Play.Dialogues;
using Halvorn.Tests.Play.Guilds;
using Halvorn.Tests.Play.Needs;
using Halvorn.Tests.Play.PremiumAccount;

namespace Halvorn.Tests.Play.Errors;

/// <summary>
/// The server refuses, at every start, what the player has never asked for. He gets into his park and plays on all the same. Here he asks
/// for nothing at all: he only closes what comes up.
/// </summary>
public sealed class UnaskedTests : PlayTest
{
    /// <summary>Answers that popups insist on.</summary>
    private static readonly string[] Answers = ["Yes", "Grow up"];

    /// <summary>What doesn't happen in this zoo within ten minutes, or only if the player goes on to ask for something.</summary>
    private static readonly string[] Rare =
    [
        "AddWasteToBinCommand", "ClaimSeasonPassRewardCommand", "CollectCalendarRewardCommand", "DebugSimulationContainer", "DeclineTaskCommand",
        "EmployeeCollectWasteBinCommand", "EmployeeCollectWasteCommand", "FetchCollectedPointsCommand", "FetchFriendPointsCommand",
        "FetchPaymentCommand", "FetchSupportRewardCommand", "FinishConstructionCommand", "GeneratePmaTaskCommand", "GrantStamptCurrencyCommand",
        "GrowMultipleAnimalCommand", "PremiumAccountLevelUpCommand", "RechargeEnclosureObjectChargeModuleWorkLogCommand", "RecruitSuccessCommand",
        "RedeemContestRewardCommand", "RedeemTaskCommand", "RemoveTriggerCommand", "SatisfyAnimalNeedEmployeeWorkLogCommand",
        "SatisfyEnclosureEmployeeWorkLogCommand", "SaveSettingsCommand", "TaskFailedCommand",
    ];

    /// <summary>
    /// Shared by the test and the handler in Play, which changes its refusals while the game is
    /// running.
    /// </summary>
    private readonly BadConnection connection;

    /// <summary>
    /// xUnit makes a new instance for each case, so each command gets its own game with these
    /// settings. They are made before Play starts the server and opens the game.
    /// </summary>
    public UnaskedTests()
    {
        game.Story = game.Guidance = game.Visitors = game.Achievements = game.DailyTasks = game.Events = game.NeighbourLife = true;
        game.FrameRate = 10;
        connection = game.Detour();
        game.NeedNotAgree("the server has refused what has happened here");
    }

    /// <summary>
    /// One case for each concrete class that implements IUnasked, so a new one is tested without
    /// being listed here. A type that can't turn up in these two runs belongs in Rare.
    /// </summary>
    public static TheoryData<string> Commands =>
    [
        .. typeof(IUnasked).Assembly.GetTypes()
            .Where(static type => type is { IsClass: true, IsAbstract: false } && type.IsAssignableTo(typeof(IUnasked)))
            .Select(static type => type.Name).Except(Rare),
    ];

    [Theory]
    [MemberData(nameof(Commands))]
    public void Commands_that_nobody_has_asked_for(string refused)
    {
        game.Expect("The command \"refused ");
        // One thing leads to another.
        game.Expect("was refused");
        if (refused is nameof(LevelUpCommand) or nameof(UpdateParkSimulationCommand) or nameof(EmployeeWaterPlantCommand))
            game.Expect(" waits for its ");
        PlayTwice(refused);
    }

    [Fact]
    public void Questions_that_nobody_has_asked()
    {
        // These are refused from the very first start, unlike the commands, which are refused only
        // once they have been seen.
        connection.Refused =
        [
            "getGuild", "getAllActiveContests", "getFriends", "getFriendRelations", "getProductCollectionProgress", "getRankingStatistics",
            "adjustData", "sendStatus",
        ];
        // No command is named, so the handler in Play finds no match and leaves the list above as
        // it is.
        PlayTwice();
    }

    /// <summary>
    /// The connection outlives the quitting. A refusal set during the first run therefore still
    /// holds in the second, which meets it from its start.
    /// </summary>
    private void PlayTwice(string refused = "")
    {
        Play(refused, Prepare);
        game.Quit();
        game.Pass(TimeSpan.FromDays(8));
        // What gardeners have watered meanwhile brings the next trophy.
        Play(refused, static player => player.Statistic("plants_watered", 199));
    }

    /// <summary>As much as possible is about to happen.</summary>
    private static void Prepare(PreparedPlayer player) => player.YoungZoo().InGuild().Needing(food: 2, care: 3, play: 4)
        .Premium(2, "pma_tier_bronze", TimeSpan.FromMinutes(2)).Statistic("plants_watered", 19)
        .With<Experience>(him => him.Xp = player.Feature<PlayerLevels>().NeededFor(16) - 1)
        .With(him =>
        {
            // The baby grows up one minute into the run and the premium time ends after two, both
            // well within the five minutes that Play lasts.
            var baby = him.Park.Animals[0];
            (baby.AdultTime, baby.AdultRewardGranted) = (him.Now.AddMinutes(1), false);
            foreach (var thing in him.Park.EnclosureObjects) thing.Charges = 3;
            // Visitors are thirsty, and the stand in their midst is open.
            him.Park.Buildings.First(static building => building.StoreInfo is not null).CompletionTime = null;
            him.Park.State.Wishes[StoreType.Drink] = 500;
        });

    private void Play(string refused, Action<PreparedPlayer>? prepare = null)
    {
        // In seconds: 300 / 5 makes 60 rounds, and whatever comes up is looked at after each of
        // them.
        const int Span = 300, Step = 5;
        game.StartServer();
        game.Open();
        // Attached right after opening, before the zoo is prepared and entered, so that the
        // commands of the loading time are seen too. Each run has to attach it anew.
        game.Service<IBatchManager>().LazyBatch.ExecutionDelegate += (batch, _) =>
        {
            foreach (var command in batch.ExecutingBatch.Cast<AbstractCommand>())
            {
                Assert.True(command.Unasked, $"Nobody has asked for the {command.GetType().Name}, so it should be {nameof(IUnasked)}.");
                // The test knows the type's name, whereas the connection goes by the command's own
                // name. Only here are both at hand.
                if (command.GetType().Name == refused) connection.Refused = [command.CommandName];
            }
        };
        if (prepare is not null) game.Prepare(prepare);
        Enter();
        for (var passed = 0; passed < Span; passed += Step)
        {
            game.Run(Step);
            // Checked before anything is closed, as closing the front popup could otherwise hide
            // an error notification.
            Assert.False(game.Service<IBatchManager>().GameTerminated || TestGame.FrontPopup is ErrorNotification, "The run has ended.");
            CloseWhatHasComeUp();
        }
        // Sixty rounds without an end aren't enough: the player must also be able to act when they
        // are over.
        game.WaitForPlayer();
    }

    /// <summary>If the game restarts meanwhile, the button comes back.</summary>
    private void Enter()
    {
        var entered = false;
        // Subscribed before the first click, so that the message can't be missed. The subscription
        // ends with the method.
        using var token = game.Service<IMessageBus>().Subscribe<LoadingScreenHiddenMessage>(_ => entered = true);
        while (!entered)
        {
            game.Until(() => entered || game.CanClick("SkipButton"), "the player is in the park", 60);
            // The wait ends for either of two reasons, and there is nothing to click if the player
            // has got in by himself.
            if (!entered) game.Click("SkipButton");
        }
    }

    /// <summary>
    /// Deals with one thing per call, the foremost first: a popup, then the window of expired
    /// contracts, then other windows, then a dialogue. What lies beneath has its turn in the next
    /// round.
    /// </summary>
    private void CloseWhatHasComeUp()
    {
        if (TestGame.FrontPopup is { } popup)
        {
            // Popups that offer one of the known answers get it, and the rest are simply closed.
            if (Array.Find(Answers, game.CanClick) is { } answer) game.Answer(answer);
            else popup.Close();
        }
        else if (game.Host.World.Find<EmployeeExpiredWindow>() is { IsOpen: true } contracts) contracts.ExpireRemainingEmployeesAndClose();
        else if (game.Service<INavigator>().CurrentNavigate is not null) game.Player.Press(Key.Escape);
        else if (game.InDialogue) game.ClickOn();
    }
}
