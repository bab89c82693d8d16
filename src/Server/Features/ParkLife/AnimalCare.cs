using Halvorn.Fennic.Rules.Needs;
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Server.Features.Animals;
using Halvorn.Fennic.Server.Features.Employees;
using Halvorn.Fennic.Server.Features.Enclosures;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Fennic.Server.Features.Progress;
using Halvorn.Fennic.Server.Features.Startup;

namespace Halvorn.Fennic.Server.Features.ParkLife;

/// <summary>Keepers and doctors who look after the animals while the player is away.</summary>
internal sealed class AnimalCare(
    AnimalKind animals, EnclosureKind enclosures, EnclosureObjectKind objects, GameConstants constants) : IFeature
{
    private static readonly Dictionary<string, string> ServedBy = new() { ["food"] = "feeding", ["care"] = "drinking", ["play"] = "toy" };

    /// <param name="needs">What these people see to.</param>
    /// <param name="required">How many of them the park would need.</param>
    public void Look(Player player, Park park, int seconds, List<Employee> people, IReadOnlyList<string> needs, int required)
    {
        var residents = park.Animals.ToLookup(animal => animal.EnclosureInstanceId, animal => new Resident(
            animal, animals.NeedsOf(animals[animal.TemplateId]).Select(need => new CareNeed(need.NeedType, need.Duration, need.Xp)),
            player.Now, constants));
        var homes = park.Enclosures.Where(home => residents.Contains(home.Id)).Select(home => new Home(
            home, enclosures[home.TemplateId].Type, enclosures[home.TemplateId].SharedInPark.Contains(park.State.Type),
            [.. residents[home.Id]], need => ObjectFor(park, home, need), player.Now));
        var round = new CareRound(
            needs, park.State.Type == ParkType.Rehab, seconds, name => constants[name], player.Get<Statistics>().Raise);
        foreach (var (person, need, xp) in round.Walk([.. homes], people.Count, required))
            people[person].Log(Enum.Parse<WorkType>($"SatisfyNeed{need}", ignoreCase: true), 1, xp);
    }

    private CareObject? ObjectFor(Park park, Enclosure home, string need) => (
        from thing in park.EnclosureObjects
        let template = objects[thing.TemplateId]
        where thing.EnclosureInstanceId == home.Id && template.Type == ServedBy.GetValueOrDefault(need.Replace("_rehab", ""))
        select new CareObject(thing, template.Type == "feeding", template.BonusXpFactor)).FirstOrDefault();

    private sealed record Resident(Animal Animal, IEnumerable<CareNeed> Needs, DateTimeOffset Now, GameConstants Constants) : ICaredAnimal
    {
        public string Species => Animal.TemplateId;
        public bool IsHealed => Animal.IsHealed;

        public bool HasNeed(string need) => !(Animal.Needs.GetValueOrDefault(need) >= Now);

        public void ResetNeed(string need, int seconds)
        {
            Animal.Needs[need] = Now.AddSeconds(seconds);
            Animal.Health = (int)Math.Min(Animal.Health + Constants[$"{need}_healing_amount"], Constants["rehab_target_health_amount"]);
        }
    }

    private sealed record Home(
        Enclosure Enclosure, string Type, bool IsShared, IReadOnlyList<ICaredAnimal> Animals, Func<string, CareObject?> Objects,
        DateTimeOffset Now) : ICaredHome
    {
        public CareObject? ObjectFor(string need) => Objects(need);

        public bool HasNeed(string need) =>
            need switch { "food" => Enclosure.FoodTime, "care" => Enclosure.CareTime, _ => Enclosure.PlayTime } < Now;

        public void ResetNeed(string need, int seconds)
        {
            var time = Now.AddSeconds(seconds);
            if (need == "food") Enclosure.FoodTime = time;
            else if (need == "care") Enclosure.CareTime = time;
            else Enclosure.PlayTime = time;
        }
    }
}
