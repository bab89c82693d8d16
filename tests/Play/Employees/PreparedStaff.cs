using Halvorn.Fennic.Features.Employees;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Server;
using Halvorn.Fennic.Server.Features.Employees;
using Halvorn.Fennic.Server.Features.Parks;

namespace Halvorn.Tests.Play.Employees;

/// <summary>Staff for a test to begin with.</summary>
public static class PreparedStaff
{
    public const string House = "building_employees";

    /// <summary>A team that works in the park, with the next place of its staff house.</summary>
    /// <param name="team">Such as "single_gardener".</param>
    public static PreparedPlayer Staff(this PreparedPlayer prepared, string team, double days = 7, int xp = 0) => prepared.With(player =>
    {
        var kind = prepared.Feature<EmployeeTeams>()[$"employee_team_{team}"];
        var hired = new EmployeeTeam
        {
            Id = ObjectId.New(), EmployeeTeamId = kind.Id, ContractTime = player.Now.AddDays(days),
            Employees = [.. kind.Members.Select(member => new Employee { Id = ObjectId.New(), EmployeeId = member })],
        };
        if (xp > 0) hired.Employees[0].Log(Fennic.Rules.Employees.EmployeeWorkType.Waste, 3, xp);
        player.Park.State.EmployeeTeams.Add(hired);
        var slot = player.Park.Buildings.Find(building => building.EmployeeSlots is not null)?.EmployeeSlots!
            .Find(slot => slot.EmployeeTeamId is null);
        if (slot is not null) (slot.EmployeeTeamId, slot.Locked) = (hired.Id, false);
    });

    /// <summary>Everybody who works in the park that is shown.</summary>
    public static IReadOnlyList<EmployeeDataProvider> People(this TestGame game) =>
    [
        .. game.Service<Fennic.Park.Instances.IInstanceManager>().Current.EntityManager.GetEntitiesOfType(GameEntityTypeZaz.EMPLOYEES)
            .Select(static person => person.GetModule<EmployeeDataProvider>()!),
    ];
}
