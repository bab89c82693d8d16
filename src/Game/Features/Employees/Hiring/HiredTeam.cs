/*
 * Gives the team in a slot a contract that runs from now. If the slot has a team, Hire only sets
 * its end anew; otherwise it creates team and people with fresh ids, enters the team in the house
 * and spawns it. AddTransferData reports those ids, so it must run after Hire to include them.
 */
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Features.Buildings;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Rules.Employees;
using Halvorn.Fennic.Rules.Statistics;

namespace Halvorn.Fennic.Features.Employees.Hiring;

/// <summary>Puts a team into a place of the staff house, whatever has paid for it.</summary>
internal sealed class HiredTeam(VOBuilding house, VOEmployeeSlot slot, VOEmployeeTeamTemplate template, int days)
{
    /// <summary>
    /// Stays null if the slot had a team already.
    /// </summary>
    private VOEmployeeTeam? newcomers;

    private static IEmployeeManager Manager => ServiceLocator.GetService<IEmployeeManager>();

    /// <summary>A team that has the place already begins its contract anew.</summary>
    public void Hire(object sender)
    {
        // Counted from now, so days left on a running contract are not added.
        var end = new EpochTime(Contract.EndOf(days, EpochTime.NOW().ToLong()));
        if (Manager.GetEmployeeTeamForSlot(slot) is { } team) team.ContractTime = end;
        else
        {
            newcomers = new()
            {
                Id = MongoId.CreateNew(), EmployeesTeamId = template.Id, ContractTime = end,
                Employees = template.Employees.ConvertAll(static id => new VOEmployee { Id = MongoId.CreateNew(), employee_id = id }),
            };
            // Throws if the house has no slot with this id; nothing has been spawned by then.
            house.EmployeeSlots!.Find(place => place.Id == slot.Id)!.EmployeeTeamId = newcomers.Id;
            var last = Manager.SpawnEmployeeTeam(newcomers, randomPosition: false);
            ServiceLocator.GetService<IMessageBus>().Publish(new EmployeeHiredMessage(sender, last));
        }
        var park = ServiceLocator.GetService<IInstanceManager>().Own.ParkManager.ParkTemplate.Id;
        // Raised for a renewed team as well as for a new one.
        ServiceLocator.GetService<IStatistics>().Raise(Tallies.TeamHired(template.Profession, $"{park}", template.Employees.Count, days));
    }

    public void AddTransferData(Dictionary<string, object?> data)
    {
        data.Add("building_instance_id", house.Id);
        data.Add("slot_instance_id", slot.Id);
        data.Add("template_id", template.Id);
        // A template with 3 people gives one team id and 3 employee ids, in the template's order.
        if (newcomers is null) return;
        data.Add("forced_team_id", newcomers.Id);
        data.Add("forced_employee_ids", newcomers.Employees.ConvertAll(static employee => employee.Id));
    }
}
