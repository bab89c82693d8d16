using Halvorn.Fennic.Features.Employees;
using Halvorn.Fennic.Features.Employees.StaffHouse;

namespace Halvorn.Tests.Play.Employees;

public sealed class HiringTests : PlayTest
{
    private const string House = "building_employees", Gardener = "employee_team_single_gardener";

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
}
