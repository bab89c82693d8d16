/*
 * Pays out an employee's work log to the player, with the player's modifiers, and empties what was
 * paid.
 */
using Halvorn.Fennic.Rules.Employees;
using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Server.Features.Levels;
using Halvorn.Fennic.Server.Features.Modifiers;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Fennic.Server.Features.Statistics;

namespace Halvorn.Fennic.Server.Features.Employees;

/// <summary>Gives the player the experience that his staff has earned.</summary>
internal sealed class Thanks(PlayerModifiers modifiers) : IFeature
{
    [Command("grantEmployeeXP")]
    public void GrantEmployeeXp(Player player, string instanceId)
    {
        var employee = player.Park.State.EmployeeTeams.SelectMany(team => team.Employees).FirstOrDefault(person => person.Id == instanceId)
            ?? throw new Refusal($"Nobody \"{instanceId}\" works here.");
        // These are the log's own entries and not copies, so setting them to 0 below empties the
        // log. Work without experience is left out and keeps its Amount.
        var done = employee.WorkLog.FindAll(work => work.XpCollected > 0);
        if (done.Count == 0) throw new Refusal("There is no experience to collect.");

        player.Get<Experience>().Xp += WorkLogs.Paid(done.Sum(work => work.XpCollected), employee.EmployeeId, modifiers.For(player));
        player.Get<PlayerStatistics>().Raise(Tallies.XpPinCollected());
        // Must follow the sum above. Without it the same experience could be collected again.
        foreach (var work in done) (work.Amount, work.XpCollected) = (0, 0);
    }
}
