/*
 * Checks when popups and windows may come before the player. Most tests put something before him,
 * let time pass, and look at TestGame.FrontPopup, game.Window or the input mode to see that
 * nothing has pushed in; then they free him and expect what has waited. Others check the opposite,
 * that the answer to his own click appears within a short limit. Pass moves the clock and the Run
 * after it lets the game act on the new time, so the two belong together in this order.
 */
using Halvorn.Core.Input;
using Halvorn.Core.Messages;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Input;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Animals.Growth;
using Halvorn.Fennic.Features.Animals.Popups;
using Halvorn.Fennic.Features.Employees.StaffHouse;
using Halvorn.Fennic.Features.Needs;
using Halvorn.Fennic.Features.Needs.Feeding;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Progress.Levels;
using Halvorn.Fennic.Progress.PremiumAccount.Tiers;
using Halvorn.Fennic.Social.Friends.Gifts;
using Halvorn.Fennic.Social.Friends.Views;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Windows;
using Halvorn.Tests.Play.Animals;
using Halvorn.Tests.Play.Breeding;
using Halvorn.Tests.Play.Employees;
using Halvorn.Tests.Play.Enclosures;
using Halvorn.Tests.Play.Events;
using Halvorn.Tests.Play.Friends;
using Halvorn.Tests.Play.Needs;
using Halvorn.Tests.Play.Placing;
using Halvorn.Tests.Play.PremiumAccount;
using Halvorn.Tests.Play.Rehab;
using Halvorn.Tests.Play.Shop;

namespace Halvorn.Tests.Play.Popups;

/// <summary>What comes by itself disturbs nobody, and what the player has asked for doesn't wait.</summary>
public sealed class InterruptionTests : PlayTest
{
    private const string Rabbit = "animal_rabbit", Bench = "deco_bench_wood";

    /// <summary>
    /// The three places stand for different ways of being busy: a window, a window with a choice
    /// already begun in it, and an object in hand, which shows in the input mode.
    /// </summary>
    [Theory]
    [InlineData("shop")]
    [InlineData("nursery")]
    [InlineData("tool")]
    public void Whatever_happens_meanwhile_the_player_keeps_what_he_has_before_him_and_hears_of_it_in_order(string place)
    {
        // Each later interruption is laid out here. A contract of 1.1 days is 26.4 hours, so the
        // 27 hours below end it, and the baby's 600 seconds are over long before.
        game.Start(player => player.Level(15).Named("Ada").Features("friends").Family().Place(Bench, 38, 32)
            .Place(PreparedStaff.House, 30, 30).Staff("single_gardener", days: 1.1).Baby(Rabbit, 31, 44, 600));
        // What the start itself brings has to go first, or it would be in the way of the click
        // paths below and of the final list.
        game.ClosePopups();
        switch (place)
        {
            case "shop": game.OpenShop("Decorations", "Trees"); break;
            case "nursery":
                game.Service<Fennic.Features.Breeding.IBreedingManager>().ShowBreedingSlotsWindow();
                game.Click("Choose a pair");
                game.Click("Rabbit");
                break;
            default: game.PickUp(game.Thing(Bench, 38, 32)); break;
        }
        game.Run(1);
        // Kept before anything happens, so that the check below can ask for the very same window
        // and mode, not just for one of the same kind.
        var (window, mode) = (game.Window, game.Service<IInputManager>().GetCurrentInputMode());
        // The experience is granted while he is busy, so the level it brings is among the things
        // that must wait.
        new GrantXp(5000).Execute();
        game.Pass(TimeSpan.FromHours(27));
        game.Run(70);
        game.Picture($"interruptions-{place}");
        Assert.Equal((null, window, mode), (TestGame.FrontPopup, game.Window, game.Service<IInputManager>().GetCurrentInputMode()));

        // One press may only lead a step back, so Escape is repeated until neither window nor tool
        // is left. The limit of 3 keeps the test from hanging on something that doesn't close.
        for (var closings = 0; closings < 3 && (game.Window is not null || !game.Service<IInputManager>().IsDefaultInputMode()); closings++)
        {
            game.Player.Press(Key.Escape);
            game.Run(0.5);
        }
        List<string> seen = [];
        // The queue counts as empty when nothing has appeared for 4 seconds.
        while (game.Player.WaitUntil(() => TestGame.FrontPopup is { IsOpen: true } || game.Window is not null, 4))
        {
            // A popup is noted before a window, as it lies in front. The name is taken before
            // anything is clicked, because the answer makes it disappear.
            seen.Add((TestGame.FrontPopup ?? (object)game.Window!).GetType().Name);
            game.Picture($"interruptions-{place}-{seen.Count}");
            // Each kind needs its own answer: contracts expire after a confirmation, a gift needs
            // a chosen friend, and a baby has to grow up. Whatever else comes, such as the new
            // level, is simply closed.
            if (game.Window is EmployeeExpiredWindow contracts)
            {
                contracts.ExpireRemainingEmployeesAndClose();
                game.Answer("Yes");
            }
            else if (TestGame.FrontPopup is ChooseFriendGiftNotification gifts)
                game.Click(gifts.Object.FindBelow<FriendGiftViewModel>()!.Object.Find<Card>()!);
            else if (TestGame.FrontPopup is AnimalGrownNotification) game.Click("Grow up");
            else TestGame.FrontPopup!.Close();
            game.Run(0.5);
            // Waiting until the popup is gone keeps the same one from being noted twice.
            game.Until(() => TestGame.FrontPopup is null, "it is gone");
        }
        // The whole list is compared, so a wrong order, a missing entry and one that comes twice
        // all fail.
        Assert.Equal(
            [nameof(EmployeeExpiredWindow), nameof(LevelUpNotification), nameof(ChooseFriendGiftNotification), nameof(AnimalGrownNotification)],
            seen);
    }

    [Fact]
    public void A_baby_that_has_come_of_age_grows_for_nothing_at_a_click_on_its_menu()
    {
        game.Start(player => player.Level(10).Diamonds(20).Features("skipbabytime").Baby(Rabbit, 31, 44, 120));
        var rabbit = game.Thing(Rabbit);
        game.LookAt(rabbit.Spatial.Cell.X, rabbit.Spatial.Cell.Y);
        // His menu is opened while he is still a baby. The 3 minutes then pass the 120 seconds he
        // needs, with the menu still before the player.
        game.Click(rabbit);
        game.Pass(TimeSpan.FromMinutes(3));
        game.Run(6);
        Assert.Null(TestGame.FrontPopup);
        game.Click("icon_fast_forward");
        // The short limit of 0.2 seconds tells an answer to the click from a popup that comes by
        // itself.
        game.Until(() => TestGame.FrontPopup is AnimalGrownNotification, "he is asked at once", 0.2);
        game.Click("Grow up");
        game.Run(3);
        // The balance is still 20, so the button that otherwise shortens the time has cost
        // nothing.
        Assert.Equal((false, 20), (rabbit.GetModule<AnimalGrowthModule>()!.IsBaby, game.Diamonds));
    }

    [Fact]
    public void A_baby_that_was_kept_small_waits_for_a_free_moment_when_it_has_come_of_age_again()
    {
        game.Start(player => player.Level(10).Diamonds(20).Features("skipbabytime", "extendbabytime").Baby(Rabbit, 31, 44, 120));
        var rabbit = game.Thing(Rabbit);
        game.LookAt(rabbit.Spatial.Cell.X, rabbit.Spatial.Cell.Y);
        game.Click(rabbit);
        game.Pass(TimeSpan.FromMinutes(3));
        game.Run(6);
        game.Click("icon_fast_forward");
        // The second option keeps him small, so his time starts again and the question has to come
        // up a second time.
        game.Click(game.Popup<AnimalGrownNotification>().Option2SingleButton);
        game.Answer("Yes");
        game.Run(5);
        // This time the player is in the shop when the time is up and has clicked nothing, so the
        // popup counts as one that comes by itself.
        game.OpenShop("Decorations", "Trees");
        game.Pass(TimeSpan.FromHours(25));
        game.Run(70);
        Assert.Null(TestGame.FrontPopup);
        game.CloseWindow();
        // Fails unless the popup comes once the window is closed, which shows that it was held
        // back and not dropped.
        game.Popup<AnimalGrownNotification>();
    }

    [Fact]
    public void Who_has_paid_for_a_cure_sees_it_at_once()
    {
        game.Start(player => player.Level(25).Diamonds(90).In(PreparedAnimals.Hospital).Patient(Rabbit, health: 50, PreparedPatients.AllNeeds));
        game.VisitPatients();
        game.Click(game.Thing(Rabbit));
        game.Click("icon_fast_forward");
        game.Answer("Yes");
        // The limit of half a second leaves no room for waiting in a queue.
        game.Until(() => TestGame.FrontPopup is AnimalHealedNotification, "it is well", 0.5);
    }

    [Fact]
    public void A_panel_from_which_nothing_has_been_taken_closes_when_something_else_is_placed()
    {
        game.Start(player => player.Level(10).Stock(Bench)
            .Furnished(PreparedEnclosures.MeadowX, PreparedEnclosures.MeadowY, Rabbit).Needing(food: 0));
        // The care panel is opened and left untouched; then a bench is taken out to be placed.
        game.OpenCare<FeedingWidget>(game.Thing("enclosure_grass_small"));
        game.TakeOut(Bench, 38, 32);
        Assert.Null(game.CarePanel);
        // The panel has made way but the placing goes on, as its button is still there to be
        // clicked.
        game.Click("CancelButton");
    }

    [Fact]
    public void On_a_journey_no_window_opens_and_what_has_waited_comes_at_home()
    {
        // Events are switched on before the server starts, and the clock is moved to the winter
        // event before the player comes in, so he meets it from his first moment.
        game.Events = true;
        game.StartServer();
        game.PassUntil("19_12_se_winter");
        game.Start(player => player.Level(20).Named("Ada").Features("friends").Friend("Tilda"));
        game.SeeWindow("CalendarEventWindow");
        game.Service<IMessageBus>().Publish(new Navigate(this, typeof(FriendsWindow), mode: WindowMode.None));
        game.Click("Tilda");
        game.Click("Visit");
        // The visit is awaited until the change of park has begun, and only then is the arrival
        // played.
        game.Until(() => game.Service<IInstanceManager>().Switching, "he is on his way");
        game.Arrive();
        game.Run(3);
        game.Picture("journey-friend");
        Assert.Null(game.Window);
        game.Click("Home");
        // Both conditions are needed: the park must be his own, and the change to it must be over.
        game.Until(() => game.Service<IInstanceManager>() is { IsOwn: true, Switching: false }, "he is at home");
        game.Arrive();
        // The window he left for the journey returns first, and the one of the event follows when
        // it is closed.
        game.SeeWindow(nameof(FriendsWindow));
        game.CloseWindow();
        game.SeeWindow("DecoEventWindow");
    }

    [Fact]
    public void The_last_chance_of_an_account_that_has_ended_meanwhile_comes_after_the_news()
    {
        game.Guidance = true;
        // The keys last 5 minutes and he is away for 8 hours, so they end while the game is not
        // running.
        game.Start(player => player.Level(21).Premium(2, "pma_tier_bronze", TimeSpan.FromMinutes(5)).Place("building_treasure_chest", 30, 30));
        game.Quit();
        game.Pass(TimeSpan.FromHours(8));
        game.Start();
        game.SeeWindow("NewsWindow");
        // More than a minute passes with the news open, long enough for the offer to push in if it
        // did not wait.
        game.Run(64);
        Assert.Equal("NewsWindow", game.Window!.GetType().Name);
        game.CloseWindow();
        game.ClosePopups();
        game.SeeWindow(nameof(ExtendPremiumAccountWindow));
        game.Run(1);
        game.Picture("premium-ended-meanwhile");
    }
}
