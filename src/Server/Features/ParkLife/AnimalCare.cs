using Halvorn.Fennic.Rules.Needs;
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Rules.Simulation;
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
    public static readonly string[] DoctorNeeds = ["drug_rehab", "heal_rehab"];

    private static readonly Dictionary<string, string> ServedBy = new() { ["food"] = "feeding", ["care"] = "drinking", ["play"] = "toy" };

    public static string[] KeeperNeeds(Park park) =>
        park.State.Type == ParkType.Rehab ? ["care_rehab", "food_rehab", "play_rehab", "pet_rehab"] : ["care", "food", "play"];

    /// <param name="needs">What these people see to.</param>
    /// <param name="required">How many of them the park would need.</param>
    public void Look(Player player, Park park, int seconds, List<Employee> people, string[] needs, int required)
    {
        var homes = park.Enclosures
            .Select(home => (Home: home, Animals: park.Animals.FindAll(animal => animal.EnclosureInstanceId == home.Id)))
            .Where(home => home.Animals.Count > 0).ToList();
        if (people.Count == 0 || homes.Count == 0) return;

        var earned = new Dictionary<string, int>();
        var left = Staffing.Share(homes.Count, people.Count, required);
        foreach (var (home, inside) in homes.TakeWhile(_ => left > 0))
            if (park.State.Type == ParkType.Rehab)
                foreach (var patient in inside)
                foreach (var need in NeedsOf(patient, needs).TakeWhile(_ => left > 0))
                {
                    if (patient.Needs.GetValueOrDefault(need.NeedType) > player.Now) continue;
                    Fulfil(player, park, home, [patient], need, seconds, earned);
                    patient.Needs[need.NeedType] = player.Now + TimeSpan.FromSeconds(need.Duration);
                    patient.Health = (int)Math.Min(
                        patient.Health + constants[$"{need.NeedType}_healing_amount"], constants["rehab_target_health_amount"]);
                    left--;
                }
            else
            {
                var shared = enclosures[home.TemplateId].SharedInPark.Contains(park.State.Type);
                foreach (var group in inside.GroupBy(animal => shared ? animal.TemplateId : ""))
                foreach (var need in NeedsOf(group.First(), needs).Where(need => TimeOf(home, need.NeedType) <= player.Now))
                    Fulfil(player, park, home, [.. group], need, seconds, earned);
                foreach (var need in needs) Restart(player, home, inside, need);
                left--;
            }

        foreach (var (need, xp) in earned)
            for (var person = 0; person < people.Count; person++)
                if (xp / people.Count + (person == 0 ? xp % people.Count : 0) is > 0 and var share)
                    people[person].Log(Enum.Parse<WorkType>($"SatisfyNeed{need}", ignoreCase: true), 1, share);
    }

    private IEnumerable<AnimalNeed> NeedsOf(Animal animal, string[] needs) =>
        animals.NeedsOf(animals[animal.TemplateId]).Where(need => needs.Contains(need.NeedType));

    private void Fulfil(
        Player player, Park park, Enclosure home, List<Animal> group, AnimalNeed need, int seconds, Dictionary<string, int> earned)
    {
        var boosted = park.State.Type == ParkType.Rehab ? 0 : group.Count(animal => animal.IsHealed);
        var duration = group.Max(animal => NeedsOf(animal, [need.NeedType]).First().Duration);
        var times = (group.Count - boosted) * NeedXp.Times(seconds, duration);
        var xp = need.NeedType is "drug_rehab" or "heal_rehab" ? 0
            : NeedXp.OfGroup(need.Xp, group.Count, boosted, (float)constants["rehab_xp_factor"]);

        var food = "free";
        var server = park.EnclosureObjects.Find(thing => thing.EnclosureInstanceId == home.Id
            && objects[thing.TemplateId].Type == ServedBy.GetValueOrDefault(need.NeedType.Replace("_rehab", "")));
        if (server is not null)
        {
            var template = objects[server.TemplateId];
            food = objects.Charging.FoodIn(server);
            xp = objects.Charging.Use(
                server, template.Type == "feeding", template.EnclosureType == "rehab", template.BonusXpFactor, xp, times);
        }
        if (xp < 1) return;

        earned[need.NeedType] = earned.GetValueOrDefault(need.NeedType) + xp;
        var (species, statistics) = (group[0].TemplateId, player.Get<Statistics>());
        statistics.Raise("animal_need_fulfilled");
        statistics.Raise($"specific_animal_need_{species}_{need.NeedType}");
        statistics.Raise($"specific_animal_need_{need.NeedType}");
        if (need.NeedType != "food") return;
        statistics.Raise($"{food}_total_fed", times);
        statistics.Raise($"{enclosures[home.TemplateId].Type}_{food}_fed", times);
        statistics.Raise($"{species}_{food}_fed", times);
    }

    private void Restart(Player player, Enclosure home, List<Animal> inside, string need)
    {
        var time = player.Now + TimeSpan.FromSeconds(inside.Max(animal => NeedsOf(animal, [need]).First().Duration));
        switch (need)
        {
            case "food": home.FoodTime = time; break;
            case "care": home.CareTime = time; break;
            case "play": home.PlayTime = time; break;
        }
    }

    private static DateTimeOffset? TimeOf(Enclosure home, string need) =>
        need switch { "food" => home.FoodTime, "care" => home.CareTime, _ => home.PlayTime };
}
