/*
 * Walks keepers through homes and hospital patients and checks what they did, what it brought and
 * what stayed undone. Round builds the walk with made-up settings and adds its tallies to counted.
 * Cared stands for both a home and an animal, and Trough for its food. A need that is met vanishes
 * from Due, so what is left there after Walk is what nobody got to.
 */
using Halvorn.Fennic.Rules.Employees;
using Halvorn.Fennic.Rules.Needs;

namespace Halvorn.Tests.Server.Needs;

public sealed class CareRoundTests
{
    private const int Hour = 3600, FullTrough = 10, FineFood = 3;

    /// <summary>
    /// The test runner makes a new object for each test, so the counts begin empty.
    /// </summary>
    private readonly Dictionary<string, int> counted = [];

    [Fact]
    public void The_share_of_each_keeper_is_one_deed_and_the_rest_another()
    {
        var home = new Cared { Due = ["food"], Animals = [new Cared(), new Cared()] };
        // Two animals at 5 each bring 10. Three keepers get 3 apiece, and the 1 left over goes to
        // the first as a deed of its own, which makes four deeds for one need.
        Assert.Equal([Fed(0, 3), Fed(1, 3), Fed(2, 3), Fed(0, 1)], Round(inHospital: false).Walk([home], 3, 1));
        Assert.Equal((4, 1), (counted["free_total_fed"], counted["animal_need_fulfilled"]));
        Assert.Empty(home.Due);
    }

    [Fact]
    public void A_trough_is_filled_and_its_experience_taken_although_nobody_is_hungry()
    {
        var trough = new Trough { Xp = 7 };
        var home = new Cared { Animals = [new Cared()], Trough = trough };
        Assert.Equal([Fed(0, 7)], Round(inHospital: false).Walk([home], 1, 1));
        // The waiting 7 are paid out and set back to 0, so that they can't be taken twice. Filling
        // isn't feeding, so the count of feedings isn't touched.
        Assert.Equal((FullTrough, 0, "rabbit"), (trough.Charges, trough.Xp, trough.FilledFor));
        Assert.DoesNotContain("free_total_fed", counted.Keys);
    }

    /// <summary>He has paid for ten helpings that bring three times as much, whoever hands them out.</summary>
    [Fact]
    public void Keepers_give_out_one_helping_of_bought_food_and_it_brings_what_it_promises()
    {
        var trough = new Trough { Charges = 9, XpFactor = FineFood };
        Cared[] animals = [new(), new() { Species = "hare" }];
        Assert.Equal(
            [Fed(0, 2 * 5 * FineFood)],
            Round(inHospital: false).Walk([new Cared { Due = ["food"], Animals = animals, IsShared = true, Trough = trough }], 1, 1));
        // One helping serves the whole home and not each animal, so 9 becomes 8. The factor stays
        // as long as bought food is left.
        Assert.Equal((8, FineFood), (trough.Charges, trough.XpFactor));
    }

    [Fact]
    public void A_patient_who_needs_nothing_takes_the_time_of_the_staff_too()
    {
        // The healthy one stands first and uses up the time, so the hungry one behind him is still
        // due.
        var (well, hungry) = (new Cared(), new Cared { Due = ["food_rehab"] });
        Assert.Empty(Round(inHospital: true).Walk([new Cared { Animals = [well, hungry] }], 1, 2));
        Assert.Single(hungry.Due);
    }

    [Fact]
    public void Enough_staff_sees_to_every_patient_of_the_one_meadow()
    {
        Cared[] patients = [.. "abc".Select(static id => new Cared { Id = $"{id}", Due = ["food_rehab"] })];
        Round(inHospital: true).Walk([new Cared { Animals = patients }], 1, 1);
        Assert.All(patients, static patient => Assert.Empty(patient.Due));
    }

    /// <summary>The game has it last in its list once the player has moved it, and the server doesn't.</summary>
    [Fact]
    public void Who_is_served_first_doesnt_hang_on_what_was_moved_last()
    {
        // The homes are listed as c, a, b and there is time for one. That a is served shows that
        // the id decides and not the place in the list.
        Cared[] homes = [.. "cab".Select(static id => new Cared { Id = $"{id}", Due = ["food"], Animals = [new Cared()] })];
        Round(inHospital: false).Walk(homes, 1, 2);
        Assert.Equal(["c", "b"], homes.Where(static home => home.Due.Count > 0).Select(static home => home.Id));
    }

    private static WorkShare Fed(int person, int xp) => new(person, EmployeeWorkType.SatisfyNeedFood, xp, 1);

    /// <summary>
    /// Settings are looked up by name: a charge gain gives the full trough, a premium factor the
    /// fine food, and anything else 1, which changes nothing when multiplied. Tallies with the same
    /// key are summed.
    /// </summary>
    private CareRound Round(bool inHospital) => new(
        CareRound.KeeperNeeds(inHospital), inHospital, 2 * Hour, static name =>
            name.Contains("charge_gain") ? FullTrough : name.EndsWith("factor_premium") ? FineFood : 1,
        tallies => Array.ForEach(tallies, tally => counted[tally.Key] = counted.GetValueOrDefault(tally.Key) + (int)tally.Amount));

    private sealed class Trough : ICharged
    {
        public int Charges { get; set; }
        public int Xp { get; set; }
        public int XpFactor { get; set; } = 1;
        public string? FilledFor { get; set; }
    }

    /// <summary>A rabbit, or a meadow.</summary>
    private sealed class Cared : ICaredAnimal, ICaredHome
    {
        public string Id { get; init; } = "";
        public HashSet<string> Due { get; init; } = [];
        public Trough? Trough { get; init; }
        public IReadOnlyList<ICaredAnimal> Animals { get; init; } = [];
        public string Species { get; init; } = "rabbit";
        public string Type => "grass";
        public string EnclosureType => "grass";
        public bool IsBuffed => false;
        public bool IsHospital => false;
        public bool IsHealed => false;
        public bool IsShared { get; init; }
        public IEnumerable<CareNeed> Needs => [new("food", Hour, 5), new("food_rehab", Hour, 5)];

        /// <summary>
        /// The same trough answers for whatever need is asked, and null means the home has none.
        /// </summary>
        public CareObject? ObjectFor(string need) => Trough is null ? null : new(Trough, Feeds: true, 0);

        public bool HasNeed(string need) => Due.Contains(need);

        /// <summary>
        /// The seconds are ignored: no clock runs here, and a need once met doesn't come back.
        /// </summary>
        public void ResetNeed(string need, int seconds) => Due.Remove(need);
    }
}
