using Halvorn.Fennic.Rules.Needs;
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Server.Features.Employees;
using Halvorn.Fennic.Server.Features.Needs;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Fennic.Server.Features.Progress;
using Halvorn.Fennic.Server.Features.Startup;

namespace Halvorn.Fennic.Server.Features.ParkLife;

/// <summary>Keepers and doctors who look after the animals while the player is away.</summary>
internal sealed class AnimalCare(Homes homes, GameConstants constants) : IFeature
{
    /// <param name="needs">What these people see to.</param>
    /// <param name="required">How many of them the park would need.</param>
    public void Look(Player player, Park park, int seconds, List<Employee> people, IReadOnlyList<string> needs, int required)
    {
        if (people.Count == 0) return;
        var round = new CareRound(
            needs, park.State.Type == ParkType.Rehab, seconds, name => constants[name], player.Get<Statistics>().Raise);
        foreach (var (person, need, xp) in round.Walk([.. homes.Inhabited(player, park)], people.Count, required))
            people[person].Log(Enum.Parse<WorkType>($"SatisfyNeed{need}", ignoreCase: true), 1, xp);
    }
}
