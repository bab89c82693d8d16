/*
 * Lets staff meet the needs of animals, refill things in enclosures and pick up experience. The
 * commands find the home, let KeeperWork do the deed, and pass its experience and tallies to Log.
 * Log credits the employee's work log, not the player, who collects from there later.
 */
using Halvorn.Fennic.Rules.Employees;
using Halvorn.Fennic.Rules.Needs;
using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Server.Features.Constants;
using Halvorn.Fennic.Server.Features.Modifiers;
using Halvorn.Fennic.Server.Features.Needs;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Fennic.Server.Features.Statistics;

namespace Halvorn.Fennic.Server.Features.Employees;

/// <summary>Zookeepers and veterinarians look after the animals while the player is there.</summary>
internal sealed class Keeping(EmployeeTeams teams, Homes homes, PlayerModifiers modifiers, GameConstants constants) : IFeature
{
    /// <summary>
    /// Hands the game's constants to the rules as a plain lookup by name.
    /// </summary>
    private readonly Func<string, double> numbers = name => constants[name];

    [Command]
    public void EmployeeSatisfyEnclosureNeed(Player player, string instanceId, string needType, string employeeInstanceId)
    {
        var home = homes.Of(player, instanceId);
        home.Meet(needType);
        Log(player, needType, employeeInstanceId, WorkIn(home, player).LookAfterAll(needType));
    }

    [Command]
    public void EmployeeSatisfyAnimalNeed(Player player, string instanceId, string needType, string employeeInstanceId)
    {
        var (patient, home) = homes.Patient(player, instanceId);
        patient.Meet(needType);
        Log(player, needType, employeeInstanceId, WorkIn(home, player).Nurse(patient, needType));
    }

    [Command]
    public void EmployeeRechargeEnclousreObject(Player player, string objectInstanceId, string employeeInstanceId)
    {
        // Called only for its refusal: a zookeeper must work here, but refilling is neither logged
        // nor rewarded.
        teams.Worker(player.Park, EmployeeType.Zookeeper, employeeInstanceId);
        var (thing, home) = homes.Furnishing(player, objectInstanceId);
        // Has to run before the check, so that the charges are read once stale food is gone.
        home.ThrowStaleFoodAway(thing);
        if (thing.Record.Charges > 0) throw new Refusal($"\"{objectInstanceId}\" isn't empty.");
        new Charging(numbers).Refill(thing.CareObject);
    }

    [Command]
    public void ZookeeperCollectXp(Player player, string objectInstanceId, string employeeInstanceId)
    {
        var (thing, home) = homes.Furnishing(player, objectInstanceId);
        if (thing.Record.Xp < 1) throw new Refusal("No experience lies there.");
        // The need comes from the thing itself, and decides in Log which profession may collect.
        var need = thing.NeedIn(home);
        Log(player, need, employeeInstanceId, (WorkIn(home, player).Collect(thing.Record, need), Tallies.XpPinCollected()));
    }

    [Command]
    public void ZookeeperCollectXpRehab(Player player, string objectInstanceId, string employeeInstanceId) =>
        ZookeeperCollectXp(player, objectInstanceId, employeeInstanceId);

    private KeeperWork WorkIn(Home home, Player player) => new(home, modifiers.For(player), numbers);

    /// <summary>
    /// Needs in DoctorNeeds belong to a veterinarian and all others to a zookeeper, so an employee
    /// of the wrong profession is refused. A deed counts as 1 work, however many animals it served.
    /// </summary>
    private void Log(Player player, string need, string employeeId, (int Xp, Tally[] Counted) deed)
    {
        var profession = CareRound.DoctorNeeds.Contains(need) ? EmployeeType.Veterinarian : EmployeeType.Zookeeper;
        teams.Worker(player.Park, profession, employeeId).Log(WorkLogs.WorkFor(need), 1, deed.Xp);
        player.Get<PlayerStatistics>().Raise(deed.Counted);
    }
}
