/*
 * Follows plants from thirst to watering, by a click, by dragging the can and by a gardener. The
 * tests compare popularity, experience and pins, mostly as differences from a number taken just
 * before. Alone clears the other decorations out of the park, so that no other plant disturbs
 * these sums. The last test also calls the server's Watering feature directly, to see what it
 * refuses.
 */
using System.Numerics;
using Halvorn.Core.Entities;
using Halvorn.Engine.Canvas;
using Halvorn.Fennic.Features.Decorations;
using Halvorn.Fennic.Features.Decorations.Watering;
using Halvorn.Fennic.Input.Park;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Progress.Levels;
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Rules.Modifiers;
using Halvorn.Fennic.Server;
using Halvorn.Fennic.Server.Features.Decorations;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Tests.Play.Events;
using Halvorn.Tests.Play.Placing;

namespace Halvorn.Tests.Play.Decorations;

public sealed class WateringTests : PlayTest
{
    /// <summary>It has a popularity of 5, thirsts after six hours and gives 3 experience.</summary>
    private const string Poppy = "deco_flower_poppy";

    private long Xp => game.Service<IUserLevelProvider>().Level!.Xp;

    [Fact]
    public void A_plant_raises_the_popularity_loses_a_fifth_when_it_thirsts_and_is_watered_by_a_click()
    {
        game.Start(player => Alone(player).Stock(Poppy).Place("deco_flower_tulip", 28, 28));
        var before = game.Popularity;
        var poppy = game.Build(Poppy, 31, 33);
        game.Run(0.5);
        game.Picture("plant-placed");
        // The poppy brings its full popularity of 5 at once, and a plant that isn't thirsty has no
        // pin.
        Assert.Equal((before + 5, null), (game.Popularity, TestGame.PinOf(poppy)));

        // Six hours are just enough for thirst, which costs a fifth of 5: the poppy still gives 4.
        // The same number is expected after a restart.
        game.Pass(TimeSpan.FromHours(6));
        game.Run(7);
        Assert.Equal(before + 4, game.Popularity);
        game.Restart();
        game.Run(4);
        Assert.Equal(before + 4, game.Popularity);

        var xp = Xp;
        // The restart has made the earlier entity stale, so the poppy is looked up again before
        // its pin is clicked.
        game.ClickPin(poppy = game.Thing(Poppy));
        game.Picture("plant-watered");
        Assert.Equal((before + 5, xp + 3), (game.Popularity, Xp));
        game.Restart();
        game.Run(4);
        Assert.Equal((before + 5, null), (game.Popularity, TestGame.PinOf(game.Thing(Poppy))));

        game.Click(game.Thing(Poppy));
        game.Picture("plant-menu");
        game.Click("icon_back_to_inventory");
        // Back in the inventory the plant takes all of its 5 points with it, not only the part
        // lost by thirst.
        Assert.Equal((before, 0), (game.Popularity, game.Things(Poppy).Count));
    }

    [Fact]
    public void The_can_waters_each_thirsty_plant_on_its_way_once()
    {
        // The poppies at 28, 30 and 34 get thirsty. The one at 32 has its water time moved an hour
        // on and stays fresh, so the can passes over a plant that it must leave alone.
        game.Start(player => Alone(player).Place(Poppy, 28, 33).Place(Poppy, 30, 33).Place(Poppy, 34, 33)
            .Place<Decoration>(Poppy, 32, 33, fresh => fresh.WaterTime += TimeSpan.FromHours(1)));
        // A bonus of 100 percent doubles the experience for watering, from 3 to 6 a plant.
        game.RunEvent(new PremiumBonus(Perk.WateringXp, 100));
        game.LookAt(31, 33);
        game.Run(4);
        game.Picture("plants-thirsty");
        var (xp, before) = (Xp, game.Popularity);

        // The centres of the two outer pins in pixels, the start and the end of the can's way.
        // They are taken before the watering removes the pins.
        var pins = new[] { 28, 34 }.Select(x => TestGame.PinOf(game.Thing(Poppy, x, 33))!.Object.Find<Element>()!)
            .Select(pin => pin.ToPixels(new(pin.Width / 2, pin.Height / 2))).ToList();
        game.Player.Point(pins[0]);
        game.Player.Down(pins[0]);
        // Twenty small steps make the pointer pass over the plants in between; a single jump to
        // the end would miss them.
        for (var step = 1; step <= 20; step++)
        {
            game.Player.Point(Vector2.Lerp(pins[0], pins[1], step / 20f));
            if (step == 12) game.Picture("plants-can");
        }
        var view = ParkInputComponent.Instance.GetCurrentWorldViewPosition();
        // Holds the can 4 pixels from the lower edge. The view must stay for the first 0.4 seconds
        // and have moved a second later, so scrolling at the edge sets in with a delay.
        game.Player.Point(pins[1] with { Y = game.Size.Height - 4 });
        game.Run(0.4);
        Assert.Equal(view, ParkInputComponent.Instance.GetCurrentWorldViewPosition());
        game.Run(1);
        Assert.NotEqual(view, ParkInputComponent.Instance.GetCurrentWorldViewPosition());
        game.Player.Up(pins[1] with { Y = game.Size.Height - 4 });
        game.Run(1);
        // Three plants at 6 experience make 18, and each regains the one point of popularity it
        // had lost. A fourth plant, or one watered twice, would break these sums.
        Assert.Equal((xp + 3 * 6, before + 3, 3), (Xp, game.Popularity, game.Service<IStatistics>().Stats["plants_watered"]));
    }

    [Fact]
    public void The_can_also_waters_the_plant_itself()
    {
        game.Start(player => Alone(player).Place(Poppy, 29, 33).Place("deco_tree_oak", 33, 30));
        game.LookAt(31, 32);
        game.Run(4);
        // The can is taken from the poppy's pin but let go over the park and not aimed at the
        // oak's pin, so the tree itself has to accept the water.
        game.Drag(TestGame.PinOf(game.Thing(Poppy))!.Object.Find<Element>()!, 34, 31);
        Assert.False(game.Thing("deco_tree_oak", 33, 30).GetModule<DecorationWaterModule>()!.NeedsWater);
    }

    [Fact]
    public void A_gardener_keeps_the_experience_in_his_log_and_nobody_waters_what_is_not_thirsty()
    {
        // The server feature comes from the prepared player, so it only gets its value inside the
        // call to Start and mustn't be used before. The contract ends a week ahead, which keeps
        // the team employed during the test.
        var (server, gardener) = ((Watering)null!, ObjectId.New());
        game.Start(player => server = player.Place(Poppy, 31, 33).With(him => him.Park.State.EmployeeTeams.Add(new()
        {
            Id = ObjectId.New(), EmployeeTeamId = "team_gardener", ContractTime = him.Now.AddDays(7),
            Employees = [new() { Id = gardener, EmployeeId = "employee_gardener" }],
        })).Feature<Watering>());
        game.Run(4);
        var (plant, xp) = (Data(game.Thing(Poppy)), Xp);
        // A new ID belongs to no employee of this park, so the server refuses even though the
        // plant is there.
        game.Refuses("No Gardener", player => server.EmployeeWaterPlant(player, plant.Id, ObjectId.New()));

        var worker = game.Service<IInstanceManager>().Own.ParkManager.ParkData!.EmployeeTeams[0].Employees[0];
        // He is at work already, and may have been at another plant.
        var kept = worker.WorkLog.Sum(static work => work.XPCollected);
        new EmployeeWaterPlantCommand(plant, worker).Execute();
        // The 3 experience go to the worker's log. The player's own experience is checked below
        // and must stay as it was, while the pin is gone.
        Assert.Equal(kept + 3, worker.WorkLog.Sum(static work => work.XPCollected));
        game.Run(4);
        game.Agree();
        Assert.Equal((xp, null), (Xp, TestGame.PinOf(plant.Owner)));
        // The gardener has just watered this plant, so a second watering is refused. A bench gets
        // the same answer.
        game.Refuses("no thirsty plant", player => server.WaterPlant(player, plant.Id));
        game.Refuses("no thirsty plant", player => server.WaterPlant(player, Data(game.Things("deco_bench_wood")[0]).Id));
    }

    /// <summary>No other plants in his park get thirsty.</summary>
    private static PreparedPlayer Alone(PreparedPlayer player) => player.Level(10).With(him => him.Park.Decorations.Clear());

    private static DecorationDataProvider Data(GameEntity decoration) => decoration.GetModule<DecorationDataProvider>()!;
}
