/*
 * Puts visitors at the spots beside an enclosure and beside a plant and checks their mood and who
 * may take the spot. Visitors are held still or sent by hand, so that only the chosen one acts,
 * and a small listener notes his last mood. Each test looks first while all is well, then lets
 * hours or days pass until something is lacking, and looks again.
 */
using Halvorn.Core.Cells;
using Halvorn.Fennic.Agents.Jobs;
using Halvorn.Fennic.Agents.Visitors;
using Halvorn.Fennic.Features.Decorations.Spots;
using Halvorn.Fennic.Features.Employees;
using Halvorn.Fennic.Features.Enclosures.Spots;
using Halvorn.Tests.Play.Enclosures;
using Halvorn.Tests.Play.Needs;
using Halvorn.Tests.Play.Visitors;

namespace Halvorn.Tests.Play.Spots;

public sealed class SpotTests : PlayTest
{
    /// <summary>
    /// The test class is made anew for each test, so this is set before any of them starts its
    /// game.
    /// </summary>
    public SpotTests() => game.Visitors = true;

    [Fact]
    public void A_visitor_at_the_fence_is_glad_until_the_animals_lack_something_and_one_keeper_has_the_enclosure()
    {
        // The food lasts 60 minutes, so the rabbit is content at first and hungry after the two
        // hours below.
        game.Start(player => player.Watered().Enclosure("enclosure_grass_small", 28, 28, "animal_rabbit").Needing(food: 60));
        game.AwaitGuests();
        var (guest, other) = (game.Guests[0], game.Guests[1]);
        var spots = game.Thing("enclosure_grass_small", 28, 28).GetModule<EnclosureActionSpotProviderModule>()!;
        var spot = spots.GetClosestReachableActionSpot(Cell.GetCell(34, 31))!;
        Assert.Equal(Cell.GetCell(36, 31), spot.Cell);
        var moods = new Moods();
        guest.AddModule(moods);
        game.LookAt(35, 31);

        Assert.Equal(MoodType.Happy, Watch("enclosure-watched"));
        game.Pass(TimeSpan.FromHours(2));
        game.Run(4);
        Assert.Equal(MoodType.Unhappy, Watch("enclosure-pitied"));

        // The calls run from left to right and build on each other: the guest gets the spot, the
        // other is refused, and he cannot give up what he does not hold.
        Assert.Equal((true, false, false), (spot.AssignWorker(guest), spot.AssignWorker(other), spot.UnassignWorker(other)));
        spots.OnMinigameStarted();
        // The minigame has already put the guest out, so he has nothing left to give up, and
        // nobody can be assigned until it is finished.
        Assert.Equal((false, false), (spot.UnassignWorker(guest), spot.CouldAssign));
        spots.OnMinigameFinished();
        Assert.True(spot.CouldAssign);

        MoodType? Watch(string picture)
        {
            // All but the guest are made to wait, so that nobody else takes the spot. Their jobs
            // are cleared next, his too, so that the job added below is the one he does.
            foreach (var anybody in game.Guests) anybody.Agent.WaitForInteraction(anybody != guest);
            game.Guests.ForEach(anybody => anybody.Agent.ClearJobs());
            guest.StandAt(38, 31.5f);
            guest.Agent.AddBehaviourJob(new UseActionSpotJob(spot));
            game.Until(() => guest.Agent.CurrentJob is WatchEnclosureJob, "he watches");
            // Read as soon as he watches, before the picture lets another second run.
            var mood = moods.Last;
            game.Run(1);
            game.Picture(picture);
            // The spot must be free again before the next round or the assignments that follow.
            game.Until(() => !spot.Occupied, "he has seen enough", seconds: 10);
            return mood;
        }
    }

    [Fact]
    public void A_thirsty_plant_upsets_a_visitor_and_takes_one_gardener_until_his_work_ends_in_any_way()
    {
        game.Start(player => player.Place("deco_flower_poppy", 35, 31).Watered());
        game.AwaitGuests();
        var (guest, gardener, moods) = (game.Guests[0], game.Guests[1], new Moods());
        guest.AddModule(moods);
        // This module is what makes an ordinary visitor count as staff at the spot.
        gardener.AddModule(new EmployeeDataProvider(new(), new()));
        var spot = game.Paths.GetActionSpots().OfType<DecorationActionSpot>().Single(spot => spot.Cell == Cell.GetCell(36, 31));
        // The action is run directly, so nobody has to walk there. A watered plant pleases the
        // guest and offers a gardener nothing to do.
        spot.ExecuteAction(guest, null);
        Assert.Equal((MoodType.Happy, false), (moods.Last, spot.MayInteract(gardener)));

        gardener.Agent.WaitForInteraction(true);
        gardener.Agent.ClearJobs();
        game.Pass(TimeSpan.FromDays(2));
        game.Run(4);
        spot.ExecuteAction(guest, null);
        Assert.Equal((MoodType.Unhappy, true), (moods.Last, spot.MayInteract(gardener)));
        spot.ExecuteAction(gardener, null);
        // The gardener's work keeps the spot from gardeners only; visitors may still come and
        // look.
        Assert.Equal((false, true), (spot.MayInteract(gardener), spot.MayInteract(guest)));
        gardener.Agent.ClearJobs();
        // Clearing his jobs breaks the work off, and the claim has to go with it. The plant is
        // still thirsty, so he may begin again.
        Assert.True(spot.MayInteract(gardener));
    }

    private sealed class Moods : IMoodChangedListener
    {
        /// <summary>
        /// Null until the first change of mood, then only the latest.
        /// </summary>
        public MoodType? Last { get; private set; }

        public void MoodChanged(MoodType newValue, bool visualized) => Last = newValue;
    }
}
