/*
 * Hires, extends and fires teams, and opens new places for them in the staff house. Paid hiring
 * and extending go through Pay, which checks the days and takes the price, before a contract
 * changes. Hire then fills the place or renews the team that is in it. A place points to its team
 * by EmployeeTeamId, while the team itself is stored in the park's state, so both have to be
 * changed together.
 */
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Employees;
using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Server.Features.Buildings;
using Halvorn.Fennic.Server.Features.Constants;
using Halvorn.Fennic.Server.Features.Economy;
using Halvorn.Fennic.Server.Features.Items;
using Halvorn.Fennic.Server.Features.Levels;
using Halvorn.Fennic.Server.Features.Modifiers;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Fennic.Server.Features.Statistics;
using Halvorn.Fennic.Server.Features.Warehouse;

namespace Halvorn.Fennic.Server.Features.Employees;

/// <summary>Gives teams a contract and a place in the staff house, and takes both from them.</summary>
internal sealed class Hiring(
    EmployeeTeams teams, BuildingKind buildings, Catalogue catalogue, Payments payments, PlayerModifiers modifiers, GameConstants constants)
    : IFeature
{
    [Command]
    public void HireEmployee(
        Player player, string buildingInstanceId, string slotInstanceId, string templateId, int days,
        [AsParameters] Newcomers newcomers, Price pricePayed)
    {
        // Pay is also what checks the number of days, so it has to come before Hire, which takes
        // them as given.
        Pay(player, [templateId], days, extends: false, pricePayed);
        Hire(player, SlotOf(player, buildingInstanceId, slotInstanceId), teams[templateId], days, newcomers);
    }

    /// <param name="userProductId">The stack with the contract that pays for it.</param>
    [Command]
    public void HireFreeEmployee(
        Player player, string buildingInstanceId, string slotInstanceId, string templateId, string userProductId,
        [AsParameters] Newcomers newcomers)
    {
        // The contract from the stock stands in for money, so Pay isn't called, and the days come
        // from its HireDuration instead of from the client.
        var contract = player.Get<Stock>().Take(userProductId);
        if (catalogue[contract.ProductId].EmployeeInfo is not { } info || info.EmployeeTeamId != templateId)
            throw new Refusal($"{contract.ProductId} is no contract of {templateId}.");
        var slot = SlotOf(player, buildingInstanceId, slotInstanceId);
        Hire(player, slot, teams[templateId], info.HireDuration, newcomers);
    }

    [Command]
    public void ExtendEmployeeContract(Player player, string employeeTeamInstanceId, int days, Price pricePayed)
    {
        var team = TeamOf(player, employeeTeamInstanceId);
        Extend(player, [team], days, pricePayed);
        player.Get<PlayerStatistics>().Raise(Tallies.ContractExtended(team.Employees.Count, days));
    }

    [Command]
    public void ExtendAllEmployeeContracts(Player player, List<string> employeeTeamInstanceIds, int days, Price pricePayed)
    {
        // Distinct keeps a team that is named twice from being paid for and extended twice. ToList
        // looks all of them up here, so an unknown id is refused before anything is paid.
        var chosen = employeeTeamInstanceIds.Distinct().Select(id => TeamOf(player, id)).ToList();
        if (chosen.Count == 0) throw new Refusal("No team was named.");
        Extend(player, chosen, days, pricePayed);
        player.Get<PlayerStatistics>().Raise(Tallies.ContractExtended(chosen.Count, days));
    }

    [Command]
    public void FireEmployee(Player player, string instanceId)
    {
        var team = TeamOf(player, instanceId);
        player.Park.State.EmployeeTeams.Remove(team);
        // A team doesn't know its place, so the places of all buildings are searched. Buildings
        // without any have null here.
        foreach (var slot in player.Park.Buildings.SelectMany(building => building.EmployeeSlots ?? []))
            if (slot.EmployeeTeamId == team.Id) slot.EmployeeTeamId = null;
    }

    /// <summary>Each place costs the same, and the price is that of one.</summary>
    /// <param name="slotInstanceIds">Unknown ones are new to the house since it was built.</param>
    /// <param name="slotTemplateIds">Theirs, in the same order.</param>
    [Command]
    public void BuyEmployeeSlot(
        Player player, string buildingInstanceId, List<string> slotInstanceIds, List<string> slotTemplateIds, Price pricePayed)
    {
        // The two lists are read in pairs, and Zip would silently drop what is left over of the
        // longer one.
        if (slotInstanceIds.Count == 0 || slotInstanceIds.Count != slotTemplateIds.Count) throw new Refusal("No place was named.");
        var house = HouseOf(player, buildingInstanceId);
        foreach (var (id, template) in slotInstanceIds.Zip(slotTemplateIds)) Unlock(player, house, id, template);

        // The client shows the price of one place, so one is taken as agreed and the others after
        // it without comparing. For three places that is 1 + 2, and for a single one the second
        // call takes 0.
        var price = new BalancePrice((long)constants["employee_slot_base_cost"], Currency.Premium);
        payments.TakeAgreed(player, price, pricePayed);
        payments.Take(player, price, slotInstanceIds.Count - 1);
    }

    private void Unlock(Player player, Building house, string id, string templateId)
    {
        // The place is sought by its template and not by its id. If the house has none for it yet,
        // one is added as locked under the client's id, and then passes the same checks as the
        // others.
        var slot = house.EmployeeSlots!.Find(slot => slot.TemplateId == templateId);
        if (slot is null && ObjectId.IsValid(id)) house.EmployeeSlots.Add(slot = new() { Id = id, TemplateId = templateId, Locked = true });
        // Refuses a place that is missing, already open or known by another id. The same place
        // named twice in one purchase fails here too, as the first round has opened it.
        if (slot is not { Locked: true } || slot.Id != id) throw new Refusal($"The place \"{id}\" is not for sale.");
        if (buildings.FindSlot(house, templateId) is not { } template) throw new Refusal($"There is no place \"{templateId}\".");
        if (player.Get<Experience>().Level < template.Level) throw new Refusal("The level is too low.", PaymentFailure.Level);
        slot.Locked = false;
    }

    private static void Hire(Player player, EmployeeSlot slot, EmployeeRow kind, int days, Newcomers newcomers)
    {
        var state = player.Park.State;
        if (!kind.Parks.Contains(state.Type)) throw new Refusal($"{kind.Id} doesn't work in this park.");
        var end = DateTimeOffset.FromUnixTimeSeconds(Contract.EndOf(days, player.Now.ToUnixTimeSeconds()));
        // If the place has a team, the same kind gets a new end and the newcomers' names are
        // ignored. Any other kind is refused.
        if (state.EmployeeTeams.Find(team => team.Id == slot.EmployeeTeamId) is { } team)
        {
            if (team.EmployeeTeamId != kind.Id) throw new Refusal("The place is taken.");
            team.ContractTime = end;
        }
        else
        {
            List<string> names = [newcomers.ForcedTeamId ?? "", .. newcomers.ForcedEmployeeIds ?? []];
            // The names are the team's id and then one for each member, so a team of two needs
            // three. They must be valid and differ from each other, the first may not be a team's
            // here, and none may be an employee's. Without a list of members the count is too
            // small.
            if (names.Count != kind.Members.Count + 1 || names.Distinct().Count() < names.Count || !names.TrueForAll(ObjectId.IsValid)
                || state.EmployeeTeams.Exists(team => team.Id == names[0] || team.Employees.Exists(person => names.Contains(person.Id))))
                throw new Refusal("These can't be the names of a new team.");
            // Zip gives the ids to the members in the order of the table, and the check of the
            // count has made sure that none is left out.
            state.EmployeeTeams.Add(new()
            {
                Id = names[0], EmployeeTeamId = kind.Id, ContractTime = end,
                Employees = [.. kind.Members.Zip(names.Skip(1), static (member, id) => new Employee { Id = id, EmployeeId = member })],
            });
            slot.EmployeeTeamId = names[0];
        }
        player.Get<PlayerStatistics>().Raise(Tallies.TeamHired(kind.Members[0], state.TemplateId, kind.Members.Count, days));
    }

    private void Extend(Player player, List<EmployeeTeam> chosen, int days, Price shown)
    {
        // Paying comes first, as it refuses wrong days or a changed price before any contract gets
        // longer.
        Pay(player, chosen.ConvertAll(team => team.EmployeeTeamId), days, extends: true, shown);
        foreach (var team in chosen)
            team.ContractTime = DateTimeOffset.FromUnixTimeSeconds(
                Contract.Extended(team.ContractTime.ToUnixTimeSeconds(), player.Now.ToUnixTimeSeconds(), days));
    }

    private void Pay(Player player, IReadOnlyList<string> kinds, int days, bool extends, Price shown)
    {
        if (!Contract.Lengths.Contains(days)) throw new Refusal($"Nobody is hired for {days} days.");
        // A kind is listed once for every team, so two teams of one kind are both paid for.
        var wages = new Wages([.. kinds.Select(id => teams[id].DailyWage)], days, extends, modifiers.For(player), name => constants[name]);
        // Each sum becomes a price of its own. A single one stays plain and several make a
        // composite, say 300 coins and 10 premium. TakeAgreed compares amounts and currencies in
        // order, while MinLevel is checked only as the price is taken.
        var prices = wages.Sums.Select(sum => new BalancePrice(sum.Amount, sum.Currency) { MinLevel = sum.MinLevel }).ToList();
        payments.TakeAgreed(player, prices is [var only] ? only : new CompositePrice([.. prices]), shown);
    }

    private EmployeeSlot SlotOf(Player player, string houseId, string id) =>
        HouseOf(player, houseId).EmployeeSlots!.Find(slot => slot.Id == id && !slot.Locked)
        ?? throw new Refusal($"There is no open place \"{id}\".");

    private static Building HouseOf(Player player, string id)
    {
        var house = player.Park.BuildingWith(id);
        // A house without a CompletionTime counts as finished. Callers may use EmployeeSlots
        // without a null check because of this refusal.
        if (house.EmployeeSlots is null || house.CompletionTime is { } done && !player.HasCome(done))
            throw new Refusal($"\"{id}\" is no staff house.");
        return house;
    }

    private static EmployeeTeam TeamOf(Player player, string id) =>
        player.Park.State.EmployeeTeams.Find(team => team.Id == id) ?? throw new Refusal($"No team \"{id}\" works here.");
}
