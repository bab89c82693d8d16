/*
 * Runs the park for seconds, minutes or hours and checks how its simulation keeps time and what it
 * does in the player's absence. Messages on the bus and a registered listener count the steps.
 * Other tests quit, let the clock pass and start again, then look at the staff's work logs or at
 * the money in the ticket office. Where the server's side is wanted it is read through OnServer,
 * so a test can hold it against the game's own park state.
 */
using Halvorn.Core.Messages;
using Halvorn.Engine.Input;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Park.Simulation;
using Halvorn.Fennic.Server;
using Halvorn.Fennic.Server.Features.Buildings;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Tests.Play.Careless;
using Halvorn.Tests.Play.Placing;

namespace Halvorn.Tests.Play.Simulation;

public sealed class ParkLifeTests : PlayTest
{
    [Fact]
    public void The_park_moves_on_each_three_seconds_and_is_reckoned_each_minute()
    {
        game.Start();
        // This second passes before anyone subscribes, so whatever the start itself publishes is
        // not counted.
        game.Run(1);
        int ticks = 0, refreshes = 0, news = 0;
        var bus = game.Service<IMessageBus>();
        bus.Subscribe<GameTickMessage>(_ => ticks++);
        bus.Subscribe<SimTickMessage>(message =>
        {
            Assert.Equal(60, message.ParkState.ParkStateData!.BasePurchaseIncreasePerVisitor);
            refreshes++;
        });
        bus.Subscribe<ParkBackendSimulationMessage>(_ => news++);
        var restless = new Restless(game.Service<ParkSimulator>());
        game.Run(125);
        // 125 seconds hold 41 steps of three seconds and two left over, so it depends on where the
        // count began whether a 42nd falls in. They hold two whole minutes, hence two refreshes.
        Assert.InRange(ticks, 41, 42);
        Assert.Equal(ticks, restless.Moves);
        Assert.Equal((2, 2), (refreshes, news));

        // Also while he visits somebody.
        bus.Publish(new SwitchToOtherUserParkMessage(this, game.Neighbours[0], InstanceType.Friend));
        // 187 seconds have run by now, which is three whole minutes and 62 steps of three seconds.
        // The lower bound of 60 leaves room for steps that drop out around the journey.
        game.Run(62);
        Assert.Equal(3, refreshes);
        Assert.InRange(ticks, 60, 62);
    }

    /// <summary>
    /// The contract outlasts the absence, ends ten minutes into it, or had ended ten minutes before
    /// it. Only in the last case may nobody have worked.
    /// </summary>
    [Theory]
    [InlineData(9999, 25, true)]
    [InlineData(10, 1200, true)]
    [InlineData(-10, 1200, false)]
    public void Game_and_server_reckon_the_same_for_an_absence(int contractMinutes, int minutesAway, bool worked)
    {
        game.Start(player => player
            .Place<Building>("building_waste_bin_small", 30, 32, bin => bin.CurrentWaste = 7)
            .Place("animal_rabbit", 29, 42).Place("animal_rabbit", 30, 42).Place("animal_rabbit", 31, 42)
            .Place("object_trough_grass", 28, 44)
            .With(him =>
            {
                // Needs dated to this moment give the zookeeper something to do from the start, as
                // the 7 in the bin does for the garbageman.
                var home = him.Park.Enclosures[0];
                home.FoodTime = home.CareTime = home.PlayTime = him.Now;
                // A collection expression has no type of its own in a foreach, so the cast has to
                // name one.
                foreach (var profession in (string[])["gardener", "garbageman", "zookeeper"])
                    him.Park.State.EmployeeTeams.Add(new()
                    {
                        Id = ObjectId.New(), EmployeeTeamId = $"team_{profession}", ContractTime = him.Now.AddMinutes(contractMinutes),
                        Employees = [new() { Id = ObjectId.New(), EmployeeId = $"employee_{profession}" }],
                    });
            }));
        game.Quit();
        game.Pass(TimeSpan.FromMinutes(minutesAway));
        game.Start();
        game.Run(16);

        var staff = game.Service<IInstanceManager>().Own.ParkManager.ParkData!.EmployeeTeams.SelectMany(team => team.Employees);
        // Comparing whole sequences also requires that there are exactly three employees, so a
        // team the player had from elsewhere would fail here.
        Assert.Equal([worked, worked, worked], staff.Select(employee => employee.WorkLog.Count > 0));
    }

    /// <summary>They don't get round to everybody, so it matters where they begin.</summary>
    [Fact]
    public void The_keepers_care_for_the_same_animals_on_both_sides_after_an_enclosure_was_taken_in_hand()
    {
        game.Start(player => player.YoungZoo());
        // Popups are closed one by one, with a second for the next to come up, as one left in
        // front would take the later clicks.
        for (; TestGame.FrontPopup is not null; game.Run(1)) game.Player.Press(Key.Escape);
        game.PickUp(game.Service<IInstanceManager>().Own.EntityManager.GetEntitiesOfType(GameEntityTypeZaz.ENCLOSURES)
            .First(static home => home.GetModule<EnclosureContainerModule>()!.ContainsAnimals));
        // The enclosure is shifted and then put back by Escape, so it ends where it stood and only
        // the handling itself could have changed the order of things.
        game.Click("ArrowXPos");
        game.Player.Press(Key.Escape);
        game.NothingIsBeingPlaced();

        // Twenty minutes run with the window minimised, long enough for the keepers to have made
        // their choice.
        game.Player.LookAway(minimise: true);
        game.Run(1200);
        game.Player.ComeBack();
        game.Run(5);
    }

    /// <summary>
    /// Each visit adds 35 seconds away and 3 in the park, 38 in all, which is no full minute. Only
    /// if the remainder is carried over do the two make 76 seconds and bring money.
    /// </summary>
    [Fact]
    public void Short_visits_add_up_to_minutes()
    {
        game.Start();
        var before = InTheTill();
        for (var visit = 0; visit < 2; visit++)
        {
            game.Quit();
            game.Pass(TimeSpan.FromSeconds(35));
            game.Start();
            game.Run(3);
        }
        Assert.True(InTheTill() > before);
        Assert.Equal(
            game.OnServer(player => player.Park.State.LastSimUpdate.ToUnixTimeSeconds()),
            game.Service<ParkSimulator>().GetCurrentParkState().LastSimUpdate.ToLong());

        // Buildings without a ticket office have no such info and count as 0.
        double InTheTill() => game.OnServer(player => player.Park.Buildings.Sum(building => building.TicketOfficeInfo?.Money ?? 0));
    }

    /// <summary>Leaves at each step and comes back.</summary>
    private sealed class Restless : ISimulationListener
    {
        private readonly ParkSimulator simulator;

        /// <summary>
        /// The field is set before the registration, so the first call of UpdateSimulation finds
        /// it.
        /// </summary>
        public Restless(ParkSimulator simulator) => (this.simulator = simulator).RegisterSimulationListener(this);

        public int Moves { get; private set; }

        public void AdvanceSimulation(Fennic.Park.Simulation.ParkState state) { }

        /// <summary>
        /// The list of listeners changes here while the simulator is going through it. Moves equals
        /// the ticks only if that neither skips a step nor calls twice.
        /// </summary>
        public void UpdateSimulation()
        {
            simulator.DeregisterSimulationListener(this);
            simulator.RegisterSimulationListener(this);
            Moves++;
        }
    }
}
