/*
 * Follows litter from the moment it falls due until it is binned, swept up, cleared by an employee
 * or collected with what it lay on. The tests set PendingWaste in the saved park, where 100 makes
 * one piece, and let the game run until the pieces lie there. Each piece is worth 2 experience, in
 * a bin as on the path, and most sums below rest on that. Calls to game.Agree compare client and
 * server, which both work out the litter for themselves.
 */
using System.Numerics;
using Halvorn.Core.Cells;
using Halvorn.Core.Messages;
using Halvorn.Engine.Canvas;
using Halvorn.Fennic.Agents.Spots;
using Halvorn.Fennic.App.Start;
using Halvorn.Fennic.Features.Employees;
using Halvorn.Fennic.Features.Grounds;
using Halvorn.Fennic.Features.Waste;
using Halvorn.Fennic.Features.Waste.Bins;
using Halvorn.Fennic.Features.Waste.Pieces;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Progress.Levels;
using Halvorn.Fennic.Rules.Modifiers;
using Halvorn.Fennic.Server;
using Halvorn.Fennic.Server.Features.Buildings;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Fennic.Ui.Pins;
using Halvorn.Fennic.Ui.Sprites;
using Halvorn.Tests.Play.Events;
using Halvorn.Tests.Play.Placing;
using Halvorn.Tests.Play.Visitors;

namespace Halvorn.Tests.Play.Waste;

public sealed class WasteTests : PlayTest
{
    /// <summary>
    /// Runs before each test, since visitors have to be switched on before the game starts.
    /// </summary>
    public WasteTests() => game.Visitors = true;

    private long Xp => game.Service<IUserLevelProvider>().Level!.Xp;
    private IWasteManager Waste => game.Service<IWasteManager>();
    /// <summary>
    /// Looked up at each use, because a restart replaces the bin's entity. It fails if no such bin
    /// stands in the park.
    /// </summary>
    private WasteBinModule Bin => game.Thing(Litterbugs.Bin).GetModule<WasteBinModule>()!;

    [Fact]
    public void A_visitor_uses_a_bin_with_room_and_drops_his_litter_beside_a_full_one_and_the_player_cleans_up()
    {
        // The bin holds 15, so with 14 in it there is room for exactly one more piece.
        game.Start(player => player.Level(12).Watered().Place<Building>(Litterbugs.Bin, 35, 30, bin => bin.CurrentWaste = 14));
        game.LookAt(37, 29);
        var guest = game.GuestWithLitter(37, 26);
        // Halted again while he carries the piece, so that it can be pictured and his pin clicked
        // before he reaches the bin.
        guest.Agent.WaitForInteraction(true);
        game.Run(1);
        game.Picture("waste-carried");
        game.ClickPin(guest);
        game.Answer("OK");
        guest.Agent.WaitForInteraction(false);
        game.Until(() => Bin.CurrentWaste == 15, "it is in the bin");
        Assert.Empty(game.Litter);

        // The bin is full now, so the second piece has to end on the ground. The guest may take a
        // while to give up on it, hence the longer limit.
        game.GuestWithLitter(37, 33);
        game.Until(() => game.Litter.Count == 1, "it lies on the path", seconds: 120);
        // Nothing may stay reserved once the piece has been dropped, or room would be held for
        // litter that never comes.
        Assert.Equal(0, Waste.ReservedWaste);
        game.Agree();

        game.Click(Bin.Owner);
        game.Run(1);
        game.Picture("waste-bin-menu");
        var xp = Xp;
        game.Click("icon_mood_reason_waste");
        // Emptying the full bin brings 15 * 2 = 30.
        Assert.Equal((xp + 30, 0), (Xp, Bin.CurrentWaste));

        // Whoever takes up a tile takes up what lies on it.
        Assert.Single(GroundDataProvider.At(game.Litter[0].Spatial.Cell)).CommitEntityRemoval(false);
        // The piece on the tile adds 2 more, 32 in all.
        Assert.Equal((xp + 32, 0), (Xp, game.Litter.Count));

        game.Restart();
        game.Run(1);
        Assert.Equal((0, 0), (Bin.CurrentWaste, game.Litter.Count));
    }

    [Fact]
    public void Litter_comes_as_on_the_server_after_a_minute_an_hour_and_a_day_and_is_swept_up()
    {
        game.Start(player => player.Level(12).Watered().With(him => him.Park.State.PendingWaste = 350));
        game.Run(1);
        // 350 makes three pieces, and the remaining 50 waits until it has grown to 100.
        Assert.Equal((3, 50), (game.Litter.Count, Waste.PendingWaste));
        game.Run(61);
        Assert.True(Waste.PendingWaste > 50);
        game.Agree();

        game.Quit();
        game.Pass(TimeSpan.FromMinutes(1));
        game.Start();
        // A minute away has passed before the loop. Each round first checks the absence before it
        // and then begins the next, so the day is checked after the loop.
        foreach (var away in new[] { TimeSpan.FromHours(1), TimeSpan.FromDays(1) })
        {
            game.Run(1);
            game.Agree();
            game.Pass(away);
            game.Service<IMessageBus>().Publish(new GameResumedMessage(this));
        }
        game.Run(4);
        game.Agree();
        // A whole day brings no more than 20 pieces, and the sums of the sweep below count from
        // there.
        Assert.Equal(20, game.Litter.Count);
        Assert.All(game.Litter, piece => Assert.True(game.Paths.IsConnected(piece.Spatial.Cell)));

        // A quarter more of 2 is still 2, also where several pieces reach the server as one command.
        game.RunEvent(new PremiumBonus(Perk.WasteXp, 25));
        // With the guests gone, nobody adds litter or walks in front of a pin during the sweep.
        foreach (var guest in game.Guests) guest.EntityManager.RemoveEntity(guest);
        game.LookAt(game.Litter[0].Spatial.Cell.X, game.Litter[0].Spatial.Cell.Y);
        game.Run(1);
        game.Picture("waste-on-paths");
        var xp = Xp;
        // The middle of each pin that can really be hit: well inside the window, clear of its
        // edges, and with that very pin on top at this point. Pins hidden behind others are left
        // out.
        var way = (from pin in game.Litter.Select(TestGame.PinOf).OfType<Pin>()
                   let marker = pin.Object.Find<Element>()!
                   let at = marker.ToPixels(new(marker.Width / 2, marker.Height / 2))
                   where at is { X: > 120 and < 1160, Y: > 100 and < 620 }
                   where game.Host.World.System<CanvasStage>().At(at)?.FindAbove<Pin>() == pin
                   select at).ToList();
        game.Player.Point(way[0]);
        game.Player.Down(way[0]);
        // Goes from pin to pin in four steps, so that the pointer passes over what lies between.
        // From x = 200 to 300 it stops at 225, 250, 275 and 300. The last pin is paired with a
        // point 60 to the right of the first.
        foreach (var (from, to) in way.Zip([.. way.Skip(1), way[0] + new Vector2(60, 0)]))
            for (var step = 1; step <= 4; step++) game.Player.Point(Vector2.Lerp(from, to, step / 4f));
        game.Picture("waste-sweeping");
        game.Player.Up(way[0]);
        // The pointer may brush pins that weren't aimed at, so more than way.Count may be gone,
        // but not fewer.
        Assert.InRange(20 - game.Litter.Count, way.Count, 20);
        Assert.Equal(xp + 2 * (20 - game.Litter.Count), Xp);
    }

    [Fact]
    public void A_cleaner_works_for_his_log_and_leaves_the_spot_to_others_when_he_is_called_away()
    {
        // The game is started in single steps here, because the employee must be halted after the
        // player has loaded and before the park is entered.
        game.StartServer();
        game.Open();
        // One piece on the ground and 8 in the bin, worth 2 and 16 in the log.
        game.Prepare(player => player.Level(12).Watered().Place<Building>(Litterbugs.Bin, 35, 30, bin => bin.CurrentWaste = 8)
            .With(him => him.Park.State.PendingWaste = 100)
            .With(him => him.Park.State.EmployeeTeams.Add(new()
            {
                Id = ObjectId.New(), EmployeeTeamId = "team_garbageman", ContractTime = him.Now.AddDays(1),
                Employees = [new() { Id = ObjectId.New(), EmployeeId = "employee_garbageman" }],
            })));
        game.WaitForPlayer();
        var hired = game.Service<IInstanceManager>().Own.EntityManager.GetEntitiesOfType(GameEntityTypeZaz.EMPLOYEES).Single()
            .GetModule<EmployeeDataProvider>()!;
        // He only lends his log: left to himself, he might be there first.
        hired.Owner.Agent.WaitForInteraction(true);
        game.EnterPark();
        game.AwaitGuests();
        game.Run(1);
        // An ordinary guest plays the cleaner. He gets the employee's data below, so what he does
        // is written into that employee's log.
        var (cleaner, xp) = (game.Guests[0], Xp);
        // A piece of litter and a bin offer their spots in the same way, so both go through the
        // same checks, litter first.
        foreach (var provider in new ActionSpotProviderModule[] { game.Litter[0].GetModule<WasteDataProvider>()!, Bin })
        {
            var spot = provider.ActionSpots[0];
            // The second guest is no employee, so the spot is not for him.
            Assert.False(spot.MayInteract(game.Guests[1]));
            // Taking one spot closes the others of the same provider, so two cleaners don't go for
            // the same litter.
            spot.Occupy();
            Assert.All(provider.ActionSpots, other => Assert.True(other.Occupied));
            spot.UnOccupy();
            Assert.DoesNotContain(provider.ActionSpots, other => other.Occupied);

            // The second round finds the module already there.
            if (!cleaner.HasModule<EmployeeDataProvider>()) cleaner.AddModule(new EmployeeDataProvider(hired.Template, hired.Data));
            // The first attempt is broken off. Clearing his jobs has to give the spot back, or
            // nobody could clean there again.
            spot.ExecuteAction(cleaner, null);
            Assert.False(spot.MayInteract(cleaner));
            cleaner.Agent.ClearJobs();
            Assert.True(spot.MayInteract(cleaner));
            // Counted before the second attempt, which is allowed to finish.
            var done = hired.Data.WorkLog.Count;
            spot.ExecuteAction(cleaner, null);
            game.Until(() => hired.Data.WorkLog.Count > done, "he has done it");
        }

        // 1 * 2 for the piece and 8 * 2 for the bin, in the order of the loop. The player's own
        // experience doesn't move.
        Assert.Equal([2, 16], hired.Data.WorkLog.Select(work => work.XPCollected));
        Assert.Equal((xp, 0, 0), (Xp, Bin.CurrentWaste, game.Litter.Count));
    }

    [Fact]
    public void A_bin_that_is_still_in_the_players_hand_takes_no_litter_while_he_is_away()
    {
        game.Start(player => player.Level(12).Watered().Stock(Litterbugs.Bin));
        // The bin is taken out but not confirmed, so it isn't yet part of the park when the five
        // hours pass.
        game.TakeOut(Litterbugs.Bin, 34, 36);
        game.Pass(TimeSpan.FromHours(5));
        game.Run(1);
        game.Click("ConfirmButton");
        Assert.Equal(0, Bin.CurrentWaste);
    }

    [Fact]
    public void Litter_lies_indoors_too_and_stays_in_its_park()
    {
        // The litter is set after In, so that it belongs to the terrarium and not to the main
        // park.
        game.Start(player => player.Level(30).Park("park_terra").In("park_terra").With(him => him.Park.State.PendingWaste = 600));
        game.Go("park_terra");
        game.Run(4);
        game.Picture("waste-indoors");
        Assert.Equal(6, game.Litter.Count);

        // Back in the main park neither the pieces nor the count of spawned waste may have come
        // along.
        game.Go("park_main");
        game.Run(1);
        Assert.Equal((0, 0), (game.Litter.Count, Waste.SpawnedWaste));
    }

    [Fact]
    public void What_lies_in_a_bin_that_is_put_away_and_on_a_tile_that_is_moved_is_collected()
    {
        game.Start(player => player.Level(12).Features("contextmenusdeletebutton").Watered()
            .Place<Building>(Litterbugs.Bin, 28, 34, bin => bin.CurrentWaste = 14).With(him => him.Park.State.PendingWaste = 100));
        game.Run(1);
        foreach (var guest in game.Guests) guest.EntityManager.RemoveEntity(guest);
        var xp = Xp;
        game.Click(Bin.Owner);
        game.Click(Icons.ICON_BACK_TO_INVENTORY);
        game.Run(1);
        // Putting the bin away collects its 14 pieces, 14 * 2 = 28. The expected value moves along
        // for the next check.
        Assert.Equal(xp += 28, Xp);

        var piece = Assert.Single(game.Litter);
        // Tiles on the way to the entrance can't be moved.
        piece.Spatial.MoveTo(Cell.GetCell(37, 29));
        piece.GetModule<WasteDataProvider>()!.Refresh();
        game.Run(1);
        // The tile is found by the cell the piece was moved to. Picking it up and setting it down
        // elsewhere collects the piece, for 2 more.
        game.PickUp(Assert.Single(GroundDataProvider.At(piece.Spatial.Cell)).Owner);
        game.CarryGhost(28, 28);
        game.Click("ConfirmButton");
        Assert.Equal((xp + 2, 0), (Xp, game.Litter.Count));
    }
}
