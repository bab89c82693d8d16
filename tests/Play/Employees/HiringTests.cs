using Halvorn.Fennic.Features.Employees;
using Halvorn.Fennic.Features.Employees.StaffHouse;
using Halvorn.Fennic.Progress.Levels;
using Halvorn.Tests.Play.Shop;
using Halvorn.Tests.Play.Story;
using static Halvorn.Tests.Play.Employees.PreparedStaff;

namespace Halvorn.Tests.Play.Employees;

public sealed class HiringTests : PlayTest
{
    private IEmployeeManager Staff => game.Service<IEmployeeManager>();

    [Fact]
    public void A_gardener_is_hired_for_a_week_and_is_there_after_a_restart()
    {
        game.Start(player => player.Level(12).Coins(5000).Cleared().Watered().Place(House, 28, 28));
        game.Click(game.Thing(House));
        game.Click("mitarbeiter_einstellen");
        game.Until(() => game.Shows("Hire somebody"), "the staff house is open");
        game.Picture("staff-house");
        game.Click("Hire somebody");
        game.Until(() => game.Shows("7 days"), "contracts are offered");
        game.Picture("staff-offers");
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
        Assert.Equal($"{team.Id}", $"{Assert.Single(Staff.EmployeeTeams).Id}");
        Staff.ShowEmployeeWindow();
        game.Until(() => game.Shows("Gardener Rosalie"), "she is listed");
        game.Picture("staff-house-one");
    }

    [Fact]
    public void Two_places_are_bought_at_once_and_a_contract_from_the_warehouse_hires_for_nothing()
    {
        game.Start(player => player.Level(20).Diamonds(100).Cleared().Watered().Place(House, 28, 28).Staff("single_gardener").Staff("duo_gardener")
            .Stock("product_contract_garbageman_7", 2));
        Staff.ShowEmployeeWindow();
        game.Click("Buy a place");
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
        Assert.Equal((3, 1), (Staff.EmployeeTeams.Count, game.Held("contract_garbageman_7")));

        game.Restart();
        Assert.Equal((3, 1), (Staff.EmployeeTeams.Count, Staff.GetFreeEmployeeSlotCount()));
    }

    [Fact]
    public void When_contracts_end_the_player_keeps_a_team_and_lets_another_go_with_thanks()
    {
        game.Start(player => player.Level(20).Coins(5000).Cleared().Watered().Place(House, 28, 28)
            .Staff("single_gardener", days: 0.001, xp: 40).Staff("single_zookeeper", days: 0.5));
        game.Until(() => game.Shows("Contracts that end"), "the window comes by itself");
        game.Run(120);
        game.Picture("staff-ending");
        game.Player.Press(Halvorn.Engine.Input.Key.Escape);
        game.Run(1);
        Assert.True(game.Shows("Contracts that end"));

        game.Click("Zookeeper Bo");
        game.Until(() => game.Shows("7 more days"), "contracts are offered");
        game.Picture("staff-longer");
        game.Click("1,008");
        game.Answer("Yes");
        Assert.Equal(5000 - 1008, game.Coins);
        var xp = game.Service<IUserLevelProvider>().Level!.Xp;
        game.Click("Carry on");
        game.Popup<FireEmployeeNotification>();
        game.Picture("staff-parting");
        game.Answer("Yes");
        game.Until(() => !game.Shows("Contracts that end"), "the window has closed");
        Assert.Equal((xp + 40, 1, 1), (game.Service<IUserLevelProvider>().Level!.Xp, Staff.EmployeeTeams.Count, game.People().Count));
    }

    [Fact]
    public void The_player_learns_who_is_missing()
    {
        game.Start(player => player.Level(20).Cleared().Watered().Place(House, 28, 28).Staff("single_gardener"));
        Staff.ShowEmployeeWindow();
        game.Click("Who is needed?");
        game.Until(() => game.Shows("Zookeeper"), "professions are listed");
        game.Picture("staff-needed");
        game.Click("AlertButton");
        game.Run(1);
        game.Picture("staff-alert");
    }

    [Fact]
    public void The_story_leads_to_the_staff_house_and_to_the_first_contract()
    {
        game.Story = true;
        game.Start(player => player.Level(8).Coins(5000).FinishedBefore("quest_23_staff"));
        new Newcomer(game).PlayThrough("quest_23_staff");
        Assert.Single(Staff.EmployeeTeams);
    }
}
