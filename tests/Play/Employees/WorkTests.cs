/*
 * Lets staff work in a running park and checks what they achieve through their work log, their
 * experience and the state of what they tended. Work is created by the prepared state, such as dry
 * plants, a full bin or needs that are due, and the tests wait in game time until it is done.
 * Where the player gives the order, the person is held back first so as not to begin alone. The
 * last tests end a contract in the middle of a job through EndContractAtWork, and expect that
 * nothing of the job counts.
 */
using Halvorn.Core.Messages;
using Halvorn.Fennic.Agents.Jobs;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Employees;
using Halvorn.Fennic.Features.Enclosures.Objects;
using Halvorn.Fennic.Features.Needs;
using Halvorn.Fennic.Features.Rehab;
using Halvorn.Fennic.Progress.Levels;
using Halvorn.Fennic.Rules.Employees;
using Halvorn.Fennic.Server.Features.Buildings;
using Halvorn.Fennic.Server.Features.Enclosures;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Tests.Play.Enclosures;
using Halvorn.Tests.Play.Needs;
using Halvorn.Tests.Play.Rehab;
using Halvorn.Tests.Play.Visitors;
using static Halvorn.Tests.Play.Animals.PreparedAnimals;
using static Halvorn.Tests.Play.Employees.PreparedStaff;
using static Halvorn.Tests.Play.Enclosures.PreparedEnclosures;

namespace Halvorn.Tests.Play.Employees;

/// <summary>People find their work by themselves, and the player collects what it has brought.</summary>
public sealed class WorkTests : PlayTest
{
    /// <summary>
    /// Read anew at each use, so a value from before a click has to be copied first.
    /// </summary>
    private long Xp => game.Service<IUserLevelProvider>().Level!.Xp;

    [Fact]
    public void A_gardener_waters_until_her_pin_asks_to_be_thanked()
    {
        game.Start(player => player.Level(12).Place(House, 28, 28).Staff("single_gardener"));
        // The plants were not watered for this player, so after two days there is work for the
        // gardener.
        game.Pass(TimeSpan.FromDays(2));
        game.Run(4);
        var gardener = Assert.Single(game.People());
        game.Until(() => gardener.Data.Xp > 0, "she has watered a plant", 120);
        game.LookAt(gardener.Owner.Spatial.Cell.X, gardener.Owner.Spatial.Cell.Y);
        game.Picture("staff-gardener");
        game.Until(() => TestGame.PinOf(gardener.Owner) is not null, "she shows a pin", 300);
        game.Picture("staff-gardener-pin");
        // Both values are copied before the click, because thanking her moves her points to the
        // player and sets hers to 0.
        var (xp, earned) = (Xp, gardener.Data.Xp);
        game.ClickPin(gardener.Owner);
        game.Run(0.1);
        game.Picture("staff-gardener-thanked");
        Assert.Equal((xp + earned, 0), (Xp, gardener.Data.Xp));
    }

    [Fact]
    public void Staff_works_indoors_too()
    {
        // Only plants from column 32 on are left, while the house stands at column 24.
        game.Start(player => player.Level(25).In("park_terra").Cleared()
            .With(him => him.Park.Decorations.RemoveAll(static plant => plant.CellX < 32)).Place(House, 24, 28)
            .Staff("single_gardener").Staff("single_garbageman").Staff("single_zookeeper"));
        game.Pass(TimeSpan.FromDays(2));
        game.Go("park_terra");
        // Relies on the gardener being the first team that was prepared, since the list holds
        // three people.
        var gardener = game.People()[0];
        game.Until(() => gardener.Data.Xp > 0, "she has watered a plant", 300);
        game.LookAt(gardener.Owner.Spatial.Cell.X, gardener.Owner.Spatial.Cell.Y);
        game.Picture("staff-indoors");
    }

    [Fact]
    public void A_cleaner_picks_up_litter_and_empties_a_bin()
    {
        game.Visitors = true;
        // The bin gives one kind of work and the pending waste, which turns into litter, gives the
        // other. Both have to appear in the log of the same person.
        game.Start(player => player.Level(12).Watered().Place(House, 28, 28).Staff("single_garbageman")
            .Place<Building>("building_waste_bin_small", 34, 37, bin => bin.CurrentWaste = 9)
            .With(him => him.Park.State.PendingWaste = 350));
        var cleaner = Assert.Single(game.People());
        game.Run(2);
        game.LookAt(cleaner.Owner.Spatial.Cell.X, cleaner.Owner.Spatial.Cell.Y);
        game.Picture("staff-cleaner");
        game.Until(() => Did(cleaner, EmployeeWorkType.Wastebin) && Did(cleaner, EmployeeWorkType.Waste), "he has done both", 300);
    }

    [Fact]
    public void A_zookeeper_looks_after_an_enclosure()
    {
        // Food, care and play are all due from the first moment, so he has work at once. There is
        // no staff house here: a prepared team simply goes without a place.
        game.Start(player => player.Level(12).Watered().Staff("single_zookeeper").Place("animal_rabbit", 29, 42).Place("animal_rabbit", 31, 44).Place("object_trough_grass", 28, 44)
            .With(him =>
            {
                var home = him.Park.Enclosures[0];
                home.FoodTime = home.CareTime = home.PlayTime = him.Now;
            }));
        var keeper = Assert.Single(game.People());
        game.Until(() => Did(keeper, EmployeeWorkType.SatisfyNeedCare), "he has cleaned up", 300);
        game.LookAt(keeper.Owner.Spatial.Cell.X, keeper.Owner.Spatial.Cell.Y);
        game.Run(0.5);
        game.Picture("staff-keeper");
    }

    [Fact]
    public void What_staff_has_put_into_a_new_trough_stays_there_when_a_toy_is_made_ready()
    {
        game.Start(player => player.Level(12).Watered().Staff("single_zookeeper")
            .Furnished(MeadowX, MeadowY, "animal_rabbit", "object_trough_grass", "object_toy_grass").Needing());
        // Nine hours away from the game, in which the staff fills the trough and the toy as part
        // of the absence.
        game.Quit();
        game.Pass(TimeSpan.FromHours(9));
        game.Start();
        // Only the toy is emptied, so the trough still holds what was put in during the absence.
        game.Restart(player => player.With(him => him.Park.EnclosureObjects.Find(static thing => thing.TemplateId.Contains("toy"))!.Charges = 0));

        var (toy, trough) = (Charged("object_toy_grass"), Charged("object_trough_grass"));
        // Makes sure that loading has not refilled the toy, as the wait below would then prove
        // nothing.
        Assert.Equal(0, toy.Charges);
        game.Until(() => toy.Charges > 0, "the keeper has made the toy ready", 300);
        // Noted only once the toy is ready, so the meal that follows is eaten after the keeper's
        // work on the toy.
        var helpings = trough.Charges;
        // He waits for it. If time passed at a stretch, that would be another absence, in which staff does all.
        game.Until(() => trough.Charges < helpings, "they have eaten", 21 * 60);
        game.SendBatch();
        // The trough must still know for which animal it was filled, after both the work on the
        // toy and a meal.
        Assert.Equal("animal_rabbit", trough.DataProvider.Data.ChargedAnimal);

        EnclosureObjectChargeModule Charged(string thing) => game.Thing(thing).GetModule<EnclosureObjectChargeModule>()!;
    }

    [Fact]
    public void The_player_calls_a_zookeeper_to_an_enclosure()
    {
        // The care has been due for a minute, so the keeper would go by himself if he were not
        // held back below.
        game.Start(player => player.Level(12).Watered().Features("enclosurecontextmenuzookeeper")
            .Place(House, 28, 28).Staff("single_zookeeper").Place("animal_rabbit", 29, 42)
            .With(him => him.Park.Enclosures[0].CareTime = him.Now.AddMinutes(-1)));
        var (keeper, meadow) = (Assert.Single(game.People()), game.Thing("enclosure_grass_small"));
        keeper.Owner.Agent.WaitForInteraction(true);
        game.Click(meadow);
        game.Click("tierpflegerin_zuweisen");
        // Let go only after the order was given, so the job found next comes from the player's
        // click.
        keeper.Owner.Agent.WaitForInteraction(false);
        Assert.True(keeper.Owner.Agent.ContainsJob<ZookeeperJob>());
        game.Until(() => Did(keeper, EmployeeWorkType.SatisfyNeedCare), "he has cleaned up", 120);
    }

    [Fact]
    public void Keepers_and_doctors_of_the_hospital_nurse_the_patients_and_come_when_they_are_called()
    {
        game.Start(player => player.Level(25).Coins(50000).In(Hospital).Staff("single_zookeeper").Staff("single_veterinarian")
            .Place("object_trough_rehab", 36, 36)
            .Patient("animal_rabbit", health: 0, PreparedPatients.AllNeeds).Patient("animal_zebra", health: 0, PreparedPatients.AllNeeds));
        game.VisitPatients();
        Assert.Equal(2, game.People().Count);
        game.Run(4);
        var patients = new[] { "animal_rabbit", "animal_zebra" }.Select(species => game.Thing(species).GetModule<AnimalDataProvider>()!).ToList();
        game.Run(10);
        game.Picture("staff-hospital");
        game.LookAt(36, 18);
        game.Picture("staff-hospital-house");
        // Both patients start with every need open, and the work is shared between keeper and
        // doctor, so the wait covers them together.
        game.Until(() => patients.TrueForAll(patient => !patient.HasOpenNeed), "all are looked after", 300);
        // Healing must be in somebody's log, which shows that the doctor's part was done too and
        // not only that of the keeper.
        Assert.Contains(game.People(), person => Did(person, EmployeeWorkType.SatisfyNeedHeal_rehab));
        game.Restart();
    }

    /// <summary>
    /// Each target comes with the job that the order must create and the work that must be logged
    /// in the end.
    /// </summary>
    [Theory]
    [InlineData("animal_rabbit", typeof(RehabEmployeeJob), EmployeeWorkType.SatisfyNeedPet_rehab)]
    [InlineData("object_trough_rehab", typeof(RehabEnclosureObjectJob), EmployeeWorkType.SatisfyNeedFood_rehab)]
    public void The_player_calls_a_keeper_to_a_patient_and_to_a_trough(string target, Type called, EmployeeWorkType work)
    {
        game.Start(player => player.Level(25).Features("contextmenusdeletebutton").In(Hospital).Staff("single_zookeeper")
            .Place<EnclosureObject>("object_trough_rehab", 46, 40, trough => trough.Xp = 12)
            .Patient("animal_rabbit", health: 0, NeedType.Pet_Rehab));
        // She would find her work by herself before the player can point at it.
        game.Service<IMessageBus>().Subscribe<EmployeesReceivedMessage>(_ => game.People()[0].Owner.Agent.WaitForInteraction(true));
        game.VisitPatients();
        var keeper = Assert.Single(game.People());
        game.Click(game.Thing(target));
        game.Click("tierpflegerin_zuweisen");
        game.Picture($"staff-called-{target}");
        // Looked at while she is still held, so the job on top is the one the player asked for.
        Assert.Equal(called, keeper.Owner.Agent.BehaviourJobs.Peek().GetType());
        keeper.Owner.Agent.WaitForInteraction(false);
        game.Until(() => Did(keeper, work), "she has done what she was called for", 60);
        game.Picture($"staff-came-{target}");
    }

    /// <summary>
    /// The type is the job during which each profession's contract is cut off.
    /// </summary>
    [Theory]
    [InlineData("gardener", typeof(WaitForSecondsJob)), InlineData("garbageman", typeof(SpecialAnimationJob))]
    [InlineData("zookeeper", typeof(ZookeeperJob))]
    public void Whose_contract_ends_at_work_leaves_it_undone(string profession, Type work)
    {
        // One park serves all three professions: a bin with waste for the cleaner, care that is
        // due for the keeper and thirsty plants for the gardener.
        game.Start(player => player.Level(12).Place(House, 28, 28).Staff($"single_{profession}").Place("animal_rabbit", 29, 42)
            .Place<Building>("building_waste_bin_small", 34, 37, bin => bin.CurrentWaste = 9)
            .With(him => him.Park.Enclosures[0].CareTime = him.Now)
            .With(him => him.Park.Decorations.ForEach(plant => plant.WaterTime = him.Now)));
        // The job had begun but was not finished, so it must bring no points.
        Assert.Equal(0, EndContractAtWork(work).Data.Xp);
    }

    /// <summary>
    /// The last case names no needs, which gives an empty array: its only work is the trough.
    /// </summary>
    [Theory]
    [InlineData("zookeeper", 0, NeedType.Pet_Rehab), InlineData("veterinarian", 0, NeedType.Heal_Rehab), InlineData("zookeeper", 12)]
    public void So_does_staff_of_the_hospital(string profession, int xpOfTrough, params NeedType[] needs)
    {
        // With 0 the trough is filled with 5 charges, so only the patient needs somebody. With 12
        // it is empty and holds points, which gives the keeper work there.
        game.Start(player => player.Level(25).In(Hospital).Staff($"single_{profession}")
            .Place<EnclosureObject>("object_trough_rehab", 46, 40, trough => (trough.Charges, trough.Xp) = (xpOfTrough == 0 ? 5 : 0, xpOfTrough))
            .Patient("animal_rabbit", health: 0, needs));
        game.VisitPatients();
        var person = EndContractAtWork(typeof(SpecialAnimationJob));
        Assert.Equal((0, false), (person.Data.Xp, person.IsBusy));
        // Needs that were open must still be open, and where there were none, none may have
        // appeared.
        Assert.Equal(needs is not [], game.Thing("animal_rabbit").GetModule<AnimalDataProvider>()!.HasOpenNeed);
        // The points in the trough must not be collected by a job that was broken off.
        Assert.Equal(xpOfTrough, game.Thing("object_trough_rehab").GetModule<EnclosureObjectChargeModule>()!.Xp);
    }

    /// <summary>For the only one who works in the park.</summary>
    private EmployeeDataProvider EndContractAtWork(Type work)
    {
        var person = Assert.Single(game.People());
        // Compares the exact type, so a job of a derived class would not end the wait.
        game.Until(() => person.Owner.Agent.CurrentJob?.GetType() == work, "the work has begun", 300);
        // Sets the end one second before the server's last update, and uses the value of that
        // assignment for the client as well. Both sides thus hold the same moment in whole
        // seconds, and the contract is over for both.
        person.EmployeeTeam!.ContractTime = new(game.OnServer(player =>
        {
            var park = player.Park.State;
            return (park.EmployeeTeams[0].ContractTime = park.LastSimUpdate.AddSeconds(-1)).ToUnixTimeSeconds();
        }));
        // Time enough for a job that was wrongly carried on to finish and show up in the log or
        // the points.
        game.Run(30);
        return person;
    }

    /// <summary>
    /// An entry with an amount of 0 does not count as work done.
    /// </summary>
    private static bool Did(EmployeeDataProvider person, EmployeeWorkType work) =>
        person.Data.WorkLog.Exists(entry => entry.WorkType == work && entry.Amount > 0);
}
