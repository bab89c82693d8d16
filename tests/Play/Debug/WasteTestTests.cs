/*
 * Starts the waste simulation from its debug page with one gardener and one wasteman and checks
 * that the park then has two employee teams.
 */
using Halvorn.Fennic.Features.Employees;

namespace Halvorn.Tests.Play.Debug;

public sealed class WasteTestTests : PlayTest
{
    [Fact]
    public void The_waste_test_hires_its_staff_and_looks_at_the_park_minute_by_minute()
    {
        game.Tester = true;
        // Level, money and the employee building are prepared in advance, since the test itself
        // provides nothing else for hiring.
        game.Start(static player => player.Level(8).Diamonds(500).Coins(50000).Place("building_employees", 28, 28));
        game.OpenPage("Waste");
        game.Fill("GardenerCount :", "1");
        game.Fill("WastemanCount :", "1");
        game.Press("Waste Simulation");
        game.Run(14);
        game.Picture("debug-waste-hired");
        Assert.Equal(2, game.Service<IEmployeeManager>().EmployeeTeams.Count);
        game.Run(5);
        game.Picture("debug-waste");
    }
}
