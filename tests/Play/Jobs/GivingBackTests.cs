/*
 * Hands out reservations to visitors and then disturbs the park, to see that none of them stays
 * behind. The first test fills a shop's queue, spots at a fence and the cleaning mark of an
 * enclosure, and waits until they are all back to nothing; the second does the same for a piece of
 * litter that is being carried to a bin. The jobs must have taken their reservations before the
 * disturbance, so both tests check or await that first. Each fate is a way in which a job can lose
 * its goal, its path, its visitor or the whole park.
 */
using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Fennic.Agents.Jobs;
using Halvorn.Fennic.Agents.Spots;
using Halvorn.Fennic.Agents.Visitors;
using Halvorn.Fennic.Features.Enclosures.Spots;
using Halvorn.Fennic.Features.Waste;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Tests.Play.Visitors;
using Halvorn.Tests.Play.Waste;

namespace Halvorn.Tests.Play.Jobs;

/// <summary>Whatever a job holds is given back, however the job ends.</summary>
public sealed class GivingBackTests : PlayTest
{
    private const string Store = "building_store_drink_small", Meadow = "enclosure_grass_small";

    [Theory]
    [InlineData("moved")]
    [InlineData("taken away")]
    [InlineData("path cut")]
    [InlineData("park left")]
    [InlineData("restart")]
    public void Spots_places_in_queues_and_busy_marks_are_free_again(string fate)
    {
        game.Visitors = true;
        game.Start(player => player.Level(12).Watered());
        game.AwaitGuests();
        var (store, meadow) = (game.Thing(Store), game.Thing(Meadow));
        // Counter, keeper and fence are looked up once and read until the end. After a restart or
        // a change of park it is still these old objects that must be free, not the ones that
        // replace them.
        var counter = store.GetModule<WorldActionSpotProviderModule>()!.ActionSpots.OfType<QueuedActionSpot>().First();
        var keeper = meadow.GetModule<EnclosureActionSpotProviderModule>()!;
        var fence = keeper.ActionSpots.OfType<EnclosureActionSpot>().Where(spot => game.Paths.IsWalkable(spot.Cell)).ToList();

        // All set out from far away. One job of each kind runs, and one waits behind it.
        var guests = game.Guests;
        foreach (var guest in guests) guest.StandAt(38, 17);
        IBehaviourJob[][] errands =
        [
            [new WaitInQueueJob(counter, guests[0]), new UseActionSpotJob(fence[0])],
            [new ZookeeperJob(fence[1], game.Paths), new WaitInQueueJob(counter, guests[1])],
            [new UseActionSpotJob(fence[2])],
        ];
        foreach (var (guest, jobs) in guests.Zip(errands)) Array.ForEach(jobs, job => guest.Agent.AddBehaviourJob(job));
        foreach (var guest in guests) guest.Agent.AddBehaviourJob(new BehaviourJob());
        game.Run(0.2);
        // The queue counts 2 although one of its jobs still waits behind the keeper's job: a place
        // is held from before the job's turn comes, so it must also be given back by a job that
        // never ran.
        Assert.Equal((2, 2, true), Held());

        switch (fate)
        {
            case "moved": Array.ForEach([store, meadow], PickUpAndSetDown); break;
            case "taken away": Array.ForEach([store, meadow], TakeAway); break;
            // The guests stand at y = 17, so this takes the ground from under them as well as the
            // way ahead. The tiles are gathered into a list before any is removed.
            case "path cut": game.Paths.RemoveNavRects([.. game.Paths.GetNavRects().Where(tile => tile.Area.Y > 16)]); break;
            case "park left":
                game.Service<IMessageBus>().Publish(new SwitchToOtherUserParkMessage(this, game.Neighbours[0], InstanceType.Friend));
                break;
            default: game.BreakDown(); break;
        }
        // An enclosure that has been taken away counts as not being cleaned, since Held asks its
        // module only while the enclosure exists.
        game.Until(() => Held() == (0, 0, false), "all is given back", seconds: 20);
        game.Until(() => !game.Service<IInstanceManager>().Switching, "the player has arrived");
        if (fate == "park left") game.Go("park_main");
        if (fate == "path cut") game.NeedNotAgree("the tiles were taken from under the game's feet");

        (int, int, bool) Held() => (counter.QueueLength, fence.Count(spot => spot.Occupied), !meadow.Disposed && keeper.IsGettingCleaned);

        static void TakeAway(GameEntity thing) => thing.GetModule<ParkObjectDataProvider>()!.CommitEntityRemoval(duplicateRemoval: false);

        // The thing stays where it is. Going through the placing state is enough to make the jobs
        // that aim at it let go.
        static void PickUpAndSetDown(GameEntity thing)
        {
            thing.CurrentState = GameEntityState.Placing;
            thing.CurrentState = GameEntityState.Default;
        }
    }

    [Theory]
    [InlineData("moved")]
    [InlineData("taken away")]
    [InlineData("visitor gone")]
    public void Litter_on_its_way_to_a_bin_is_neither_lost_nor_kept(string fate)
    {
        game.Visitors = true;
        game.Start(player => player.Level(12).Watered().Place(Litterbugs.Bin, 35, 30));
        var (waste, bin) = (game.Service<IWasteManager>(), game.Thing(Litterbugs.Bin));
        var guest = game.GuestWithLitter(37, 25);
        // Waiting for the path job makes sure that the litter is already reserved for the bin when
        // the fate strikes.
        game.Until(() => guest.Agent.CurrentJob is FollowPathJob, "he makes for the bin");

        switch (fate)
        {
            // A tuple assignment stores from left to right, so the bin goes into placing first and
            // ends in its default state.
            case "moved": (bin.CurrentState, bin.CurrentState) = (GameEntityState.Placing, GameEntityState.Default); break;
            case "taken away": bin.GetModule<ParkObjectDataProvider>()!.CommitEntityRemoval(duplicateRemoval: false); break;
            default: guest.EntityManager.RemoveEntity(guest); break;
        }

        game.Until(() => waste.ReservedWaste == 0, "his hands are empty");
        // Litter goes with the visitor who carried it. If he stays and loses the bin, the one
        // piece must still be in the park.
        Assert.Equal(fate == "visitor gone" ? 0 : 1, game.Litter.Count);
    }
}
