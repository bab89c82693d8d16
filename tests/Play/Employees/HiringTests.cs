/*
 * Plays through the life of a staff contract as the player meets it: hiring, buying places,
 * extending, dismissing, and what happens when money, a path or the staff house is missing. Each
 * test prepares a player, clicks through the windows by their visible texts, and then compares the
 * balance and the teams of the employee manager. Several restart the game to see that the result
 * was stored. Contract lengths are given in fractions of a day, chosen so that a contract runs
 * out, or comes close to it, within the seconds the test lets pass. The house has to be placed
 * before the staff, because a prepared team takes a free place only in a house that already
 * stands.
 */
using Halvorn.Core.Messages;
using Halvorn.Fennic.Economy.Bank;
using Halvorn.Fennic.Economy.PremiumShop;
using Halvorn.Fennic.Features.Employees;
using Halvorn.Fennic.Features.Employees.StaffHouse;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Progress.Levels;
using Halvorn.Fennic.Rules.Employees;
using Halvorn.Fennic.Server.Features.Buildings;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Windows;
using Halvorn.Tests.Play.Events;
using Halvorn.Tests.Play.Shop;
using Halvorn.Tests.Play.Story;
using Halvorn.Tests.Play.Warehouse;
using static Halvorn.Tests.Play.Animals.PreparedAnimals;
using static Halvorn.Tests.Play.Employees.PreparedStaff;

namespace Halvorn.Tests.Play.Employees;

public sealed class HiringTests : PlayTest
{
    /// <summary>
    /// Looked up at each use, so after a restart it is the manager of the running game and not that
    /// of the one before.
    /// </summary>
    private IEmployeeManager Staff => game.Service<IEmployeeManager>();

    [Fact]
    public void A_gardener_is_hired_for_a_week_and_is_there_after_a_restart()
    {
        game.Start(player => player.Level(12).Coins(5000).Watered().Place(House, 28, 28));
        game.Click(game.Thing(House));
        game.Click("mitarbeiter_einstellen");
        game.Until(() => game.Shows("Hire somebody"), "the staff house is open");
        game.Picture("staff-house");
        game.Click("Hire somebody");
        game.Until(() => game.Shows("7 days"), "contracts are offered");
        game.Picture("staff-offers");
        // The offers are clicked by their price, so this text and the sum taken from the balance
        // below belong together: 5000 less 567 leaves 4433.
        game.Click("567");
        game.Picture("staff-question");
        game.Answer("Yes");
        Assert.Equal(5000 - 567, game.Coins);
        game.Run(1);
        game.Picture("staff-hired");
        game.Run(2);
        game.Picture("staff-hired-2");
        var team = Assert.Single(Staff.EmployeeTeams);

        game.Restart();
        // The team from before the restart is compared by the text of its id, which shows that it
        // is the same team and not just another one of the same kind.
        Assert.Equal($"{team.Id}", $"{Assert.Single(Staff.EmployeeTeams).Id}");
        Staff.ShowEmployeeWindow();
        game.Until(() => game.Shows("Gardener Rosalie"), "she is listed");
        game.Picture("staff-house-one");
        game.Click("FindButton");
        // A closed window may still be held for a while, so both no window and a closed one count.
        game.Until(() => game.Window is null or { IsOpen: false }, "the window makes way for her");
    }

    [Fact]
    public void Two_places_are_bought_at_once_and_contracts_from_the_warehouse_fill_them_in_a_row_for_nothing()
    {
        // The two teams hold the places that are there, so a contract can only be used after
        // buying more.
        game.Start(player => player.Level(20).Diamonds(100).Watered().Place(House, 28, 28).Staff("single_gardener").Staff("duo_gardener")
            .Stock("product_contract_garbageman_7", 2));
        Staff.ShowEmployeeWindow();
        game.Click("Buy a place");
        // The pager starts at one place, and a single step makes it two. Together they cost 30 of
        // the 100 diamonds.
        game.Popup<BuyEmployeeSlotsNotification>().AmountPager.Increase();
        game.Picture("staff-places");
        game.Answer("Buy");
        Assert.Equal((70, 2), (game.Diamonds, Staff.GetFreeEmployeeSlotCount()));
        game.SendBatch();
        game.Picture("staff-house-three");
        game.Click("Hire somebody");
        game.Until(() => game.Shows("Free"), "the contract is offered");
        game.Picture("staff-free");
        game.Click("Free");
        game.Answer("Yes");
        // One contract is used up and one is left, with the two teams from the start making three.
        Assert.Equal((3, 1), (Staff.EmployeeTeams.Count, game.Held("contract_garbageman_7")));
        game.Run(1);
        game.Picture("staff-next");
        game.Click("Hire somebody");
        game.Click("Free");
        game.Answer("Yes");
        // The last contract is spent here too, and the window has to survive that.
        game.Until(() => game.Shows("Buy a place"), "the window is still open");

        game.Restart();
        // Two teams from the start and two from the warehouse fill all four places, also after a
        // restart.
        Assert.Equal((4, 0), (Staff.EmployeeTeams.Count, Staff.GetFreeEmployeeSlotCount()));
    }

    [Fact]
    public void Who_lacks_the_diamonds_for_a_place_is_led_to_where_they_are()
    {
        game.Start(player => player.Level(20).Diamonds(5).Watered().Place(House, 28, 28).Staff("single_gardener").Staff("duo_gardener"));
        Staff.ShowEmployeeWindow();
        game.Click("Buy a place");
        game.Answer("Buy");
        game.Picture("staff-no-diamonds");
        game.Answer("Get diamonds");
        game.Until(() => game.Window is PremiumShopWindow { IsOpen: true }, "the diamond shop is open");
        // Being led to the shop must neither take the 5 diamonds nor hand out the place.
        Assert.Equal((5, 0), (game.Diamonds, Staff.GetFreeEmployeeSlotCount()));
    }

    [Fact]
    public void A_contract_from_the_warehouse_waits_until_the_staff_house_is_built()
    {
        // The house needs two more minutes, so the first try with the contract is refused. The 130
        // seconds further down carry it past its completion.
        game.Start(player => player.Level(20).Watered().Stock("product_contract_gardener_7")
            .Place<Building>(House, 28, 28, house => house.CompletionTime = game.Now.AddMinutes(2)));
        game.OpenWarehouse();
        game.Click("A gardener for a week");
        game.Until(() => game.Shows("Still being built"), "the player is told");
        game.Answer("To the staff house");
        game.Player.Press(Halvorn.Engine.Input.Key.Escape);
        game.Run(130);
        game.ClickPin(game.Thing(House));
        game.OpenWarehouse();
        game.Click("A gardener for a week");
        game.Answer("Yes");
        Assert.Single(Staff.EmployeeTeams);
    }

    [Fact]
    public void When_contracts_end_the_player_keeps_a_team_and_lets_another_go_with_thanks()
    {
        // 0.001 days are about 86 seconds, so the gardener's contract runs out during the 120
        // seconds below. The zookeeper's half day does not, but is short enough to be listed as
        // well.
        game.Start(player => player.Level(20).Coins(5000).Watered().Place(House, 28, 28)
            .Staff("single_gardener", days: 0.001, xp: 40).Staff("single_zookeeper", days: 0.5));
        game.Until(() => game.Shows("Contracts that end"), "the window comes by itself");
        game.Run(120);
        game.Picture("staff-ending");
        Assert.False(game.Shows("FindButton"));
        // With a contract that has already ended, the player has to decide: Escape must not get
        // rid of the window for good.
        game.Player.Press(Halvorn.Engine.Input.Key.Escape);
        game.Run(1);
        Assert.True(game.Shows("Contracts that end"));

        game.Click("Zookeeper Bo");
        game.Until(() => game.Shows("+7 days"), "contracts are offered");
        game.Picture("staff-longer");
        game.Click("1,008");
        game.Answer("Yes");
        Assert.Equal(5000 - 1008, game.Coins);
        // Taken after the extension and before the parting, so that only what the parting brings
        // is measured.
        var xp = game.Service<IUserLevelProvider>().Level!.Xp;
        game.Click("Carry on");
        game.Popup<FireEmployeeNotification>();
        game.Picture("staff-parting");
        game.Answer("Yes");
        game.Until(() => !game.Shows("Contracts that end"), "the window has closed");
        // The 40 points the gardener had gathered go to the player when she leaves, and the
        // zookeeper remains as the only team and the only person.
        Assert.Equal((xp + 40, 1, 1), (game.Service<IUserLevelProvider>().Level!.Xp, Staff.EmployeeTeams.Count, game.People().Count));
    }

    [Fact]
    public void Who_dismisses_a_team_before_its_time_reads_that_its_paid_days_are_lost()
    {
        // With 80 days to go this is a dismissal by choice, which brings up the warning about paid
        // days.
        game.Start(player => player.Level(20).Watered().Place(House, 28, 28).Staff("single_gardener", days: 80));
        Staff.ShowEmployeeWindow();
        game.Click("FireEmployeeButton");
        Assert.Contains("already paid for", game.Popup<FireEmployeeNotification>().Description.Content);
        game.Answer("Yes");
        Assert.Empty(Staff.EmployeeTeams);
    }

    [Fact]
    public void Who_lacks_the_coins_for_a_team_fetches_them_from_the_bank_and_is_asked_again()
    {
        // Without a single coin, the extension for 1,008 leads to the bank, which also has to be
        // switched on as a feature.
        game.Start(player => player.Level(20).Coins(0).Diamonds(500).Features("bank").Watered().Place(House, 28, 28)
            .Staff("single_zookeeper", days: 0.001));
        game.Until(() => game.Shows("Contracts that end"), "the window comes by itself");
        game.Run(120);
        game.Click("Zookeeper Bo");
        game.Click("1,008");
        game.Answer("To the bank");
        game.Until(() => game.Window is BankWindow { IsOpen: true }, "the bank is open");
        game.Run(10);
        game.Picture("staff-bank");
        // Closing the bank, even with nothing bought, must bring the question about the ended
        // contract back.
        game.Window!.OnCloseClicked();
        game.Until(() => game.Shows("Contracts that end"), "he is asked again");
    }

    /// <summary>
    /// The third value, where given, opens the offers for that team first, so the way to the bank
    /// is tried from both views of the window.
    /// </summary>
    [Theory]
    [InlineData("Coins", typeof(BankWindow))]
    [InlineData("Diamonds", typeof(PremiumShopWindow))]
    [InlineData("Coins", typeof(BankWindow), "Zookeeper Bo")]
    public void Who_looks_at_contracts_that_end_soon_can_go_for_money(string plate, Type shop, string? asksFor = null)
    {
        game.Start(player => player.Level(20).Features("bank").Watered().Place(House, 28, 28).Staff("single_zookeeper", days: 0.5));
        game.Until(() => game.Shows("Contracts that end"), "the window comes by itself");
        game.Run(1);
        if (asksFor is not null)
        {
            game.Click(asksFor);
            game.Until(() => game.Shows("+7 days"), "contracts are offered");
        }
        game.Click(plate);
        game.Run(3);
        // Compares type and state together, so a shop that opened and was closed again by the
        // returning contract window fails.
        Assert.Equal((shop, true), (game.Window?.GetType(), game.Window?.IsOpen));
    }

    [Fact]
    public void A_contract_that_ends_behind_a_popup_which_leads_elsewhere_is_not_forgotten()
    {
        // A day and about 17 seconds: the contract falls below one day during the 30 seconds in
        // which the letter covers everything.
        game.Start(player => player.Level(20).Watered().Place(House, 28, 28).Staff("single_gardener", days: 1.0002));
        var bus = game.Service<IMessageBus>();
        bus.Show(new ShowTextMessage(this, "A letter", "News", "mail"));
        game.Until(() => game.Shows("A letter"), "he reads");
        game.Run(30);
        // Sent while the letter is still open, so the order to hide windows meets the contract
        // window that is waiting behind it.
        bus.Publish(new HideAllWindowsMessage(this));
        game.Answer("OK");
        // Takes the contract past its end, after which the question has to come even though its
        // first occasion was lost.
        game.Pass(TimeSpan.FromDays(1));
        game.Until(() => game.Shows("Contracts that end"), "he is asked");
    }

    [Fact]
    public void A_contract_that_ends_during_a_visit_waits_until_the_player_is_back()
    {
        // A day and about 43 seconds, so the 60 seconds of the visit carry it below one day while
        // the player is in the neighbour's park.
        game.Start(player => player.Level(20).Watered().Place(House, 28, 28).Staff("single_gardener", days: 1.0005));
        game.Service<IMessageBus>().Publish(new SwitchToOtherUserParkMessage(this, game.Neighbours[0], InstanceType.Friend));
        game.Arrive();
        game.Run(60);
        Assert.False(game.Shows("Contracts that end"));
        game.Go("park_main");
        game.Until(() => game.Shows("Contracts that end"), "the window comes by itself");
    }

    [Fact]
    public void All_teams_are_kept_together_in_German_and_in_a_small_window()
    {
        (game.Language, game.Size) = ("DE", (1024, 600));
        // The first two contracts end or are about to, while the third has 30 days left and must
        // stay out of the common price.
        game.Start(player => player.Level(26).Coins(5000).Watered().Place(House, 28, 28)
            .Staff("duo_gardener", days: 0.001).Staff("single_zookeeper", days: 0.5).Staff("trio_zookeeper", days: 30));
        game.Until(() => game.Shows("Verträge, die enden"), "the window comes by itself");
        game.Run(120);
        game.Picture("staff-ending-de");
        // Clicked twice: here the price opens the offers for all, and the second time it leads to
        // the question. Coins are taken only after the answer.
        game.Click("2.047");
        game.Until(() => game.Shows("+7 Tage"), "contracts are offered");
        game.Picture("staff-longer-all-de");
        // 1155 and 1120 for a week, less a tenth of each.
        game.Click("2.047");
        game.Until(() => game.Shows("Sollen sie alle noch 7 Tage bleiben?"), "he is asked");
        game.Picture("staff-longer-question-de");
        Assert.Equal(5000, game.Coins);
        game.Answer("Ja");
        game.Until(() => !game.Shows("Verträge, die enden"), "the window has closed");
        // A tenth off 1155 leaves 1039.5, of which 1039 is charged, and 1120 comes to 1008.
        // Together that is 2047.
        Assert.Equal(5000 - 2047, game.Coins);

        game.Restart();
        // Division cuts to whole days. The contract that had run out starts anew and has just
        // under 7 days, giving 6. The half day is kept and 7 are added, giving 7. The untouched
        // one has lost a little of its 30, giving 29.
        Assert.Equal([6, 7, 29], Staff.EmployeeTeams.Select(static team => team.SecondsLeft / Contract.SecondsPerDay));
        Staff.ShowEmployeeWindow();
        game.Until(() => game.Shows("Die grünen Daumen"), "all teams are listed");
        game.Picture("staff-house-de");
        game.Click("Platz kaufen");
        game.Answer("Kaufen");
        game.Click("Jemanden einstellen");
        game.Until(() => game.Shows("7 Tage"), "contracts are offered");
        game.Picture("staff-offers-de");
        game.Player.Press(Halvorn.Engine.Input.Key.Escape);
        game.Click("Wer wird gebraucht?");
        game.Until(() => game.Shows("Einstellen"), "professions are listed");
        game.Picture("staff-needed-de");
    }

    [Fact]
    public void A_hospital_from_before_there_was_staff_gets_its_staff_house()
    {
        // Takes every building with places for staff out of the prepared park, so the house that
        // is clicked below must have been added by the game.
        game.Start(player => player.Level(25).Coins(5000).In(Hospital)
            .With(him => him.Park.Buildings.RemoveAll(static building => building.EmployeeSlots is not null)));
        // The second round begins after a restart and hires again, which shows that the added
        // house still works once it has been stored.
        for (var visit = 0; visit < 2; visit++)
        {
            game.Go(Hospital);
            game.Click(game.Thing(House));
            game.Click("mitarbeiter_einstellen");
            game.Click("Hire somebody");
            game.Until(() => game.Shows("Dr Okoro"), "a veterinarian is for hire");
            game.Picture("staff-hospital-offers");
            game.Click("1,260");
            game.Answer("Yes");
            // The newcomer is taken to be last in the list, which matters in the second round,
            // when the first veterinarian is there too.
            var newcomer = game.People()[^1].Owner;
            game.Until(() => game.Thing("enclosure_rehab_stage").Spatial.Occupies(newcomer.Spatial.Cell), "she is on the meadow");
            game.Run(3);
            game.Picture("staff-hospital-hired");
            game.Restart();
        }
        // One contract for each round, 2520 in all, leaves 2480.
        Assert.Equal(5000 - 2 * 1260, game.Coins);
    }

    [Fact]
    public void Without_any_path_nobody_has_come_and_so_nobody_can_be_found()
    {
        // The team exists and is listed, but with all ground removed nobody can walk in, so there
        // is no person for a find button to lead to.
        game.Start(player => player.Level(12).Place(House, 28, 28).Staff("single_gardener").With(static him => him.Park.Grounds.Clear()));
        Staff.ShowEmployeeWindow();
        game.Until(() => game.Shows("Gardener Rosalie"), "she is listed");
        Assert.False(game.Shows("FindButton"));
    }

    [Fact]
    public void The_player_learns_who_is_missing()
    {
        game.Start(player =>
        {
            player.Level(20).Place(House, 28, 28).Staff("single_gardener");
            // Forty bushes in five rows of eight, over columns 28 to 35 and rows 48 to 52: more
            // than one gardener can keep watered.
            for (var i = 0; i < 40; i++) player.Place("deco_bush_fern", 28 + i % 8, 48 + i / 8);
            player.Watered();
        });
        Staff.ShowEmployeeWindow();
        game.Click("Who is needed?");
        game.Run(1);
        game.Picture("staff-needed");
        game.Click("AlertButton");
        game.Until(
            () => game.Shows("While you are away, some plants get no water. You need more gardeners: 1"), "one gardener is missing");
        game.Picture("staff-alert");
    }

    [Fact]
    public void The_story_leads_to_the_staff_house_and_to_the_first_contract()
    {
        // Has to be set before the start, as the other tests run without the story.
        game.Story = true;
        game.Start(player => player.Level(8).Coins(5000).FinishedBefore("quest_23_staff"));
        new Newcomer(game).PlayThrough("quest_23_staff");
        Assert.Single(Staff.EmployeeTeams);
        game.NeedNotAgree("the comparison's own login is the first since the tutorial, and is counted", "played_in_row");
    }
}
