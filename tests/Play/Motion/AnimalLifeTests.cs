/*
 * Runs prepared parks and checks how animals walk, idle, play, follow the pointer and make way for
 * objects. A test sets up its player with game.Start and lets time pass with game.Run or
 * game.Until; the condition given to game.Until is asked again and again, so some tests also
 * collect data or assert inside it. The helpers at the end lead from an entity to its motion
 * module, agent, figure and ground area, which lets a test compare position, job and animation.
 * Entities have to be looked up again after game.Restart, and the skeleton has to be there before
 * motion is judged.
 */
using System.Numerics;
using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Core.Input;
using Halvorn.Core.Messages;
using Halvorn.Engine.Rendering;
using Halvorn.Fennic.Agents;
using Halvorn.Fennic.Agents.Jobs;
using Halvorn.Fennic.App.Start;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Animals.Behaviours;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Enclosures.Objects;
using Halvorn.Fennic.Motion.Geometry;
using Halvorn.Fennic.Rendering.Animation;
using Halvorn.Fennic.Rendering.Grounds;
using Halvorn.Fennic.Ui.Pins;
using Halvorn.Tests.Play.Needs;
using Halvorn.Tests.Play.Placing;
using static Halvorn.Tests.Play.Enclosures.PreparedEnclosures;
using Rectangle2D = Halvorn.Fennic.Motion.Geometry.Rectangle2D;

namespace Halvorn.Tests.Play.Motion;

/// <summary>Animals go their own ways, so these tests wait long for what is bound to come, and check what must always hold.</summary>
public sealed class AnimalLifeTests : PlayTest
{
    private const string Rabbit = "animal_rabbit", Toy = "object_toy_grass", Meadow = "enclosure_grass_small";
    /// <summary>
    /// The limit for game.Until where an animal picks its own moment to act. Waits for a prompt
    /// answer pass 20, 3 or 1 instead.
    /// </summary>
    private const int Patience = 900;

    [Fact]
    public void Animals_walk_around_things_and_each_other_and_play_with_a_toy_that_moves()
    {
        game.Start(player => player.Furnished(MeadowX, MeadowY, Rabbit, Rabbit, Rabbit).Place(Toy, 30, 43).Needing());
        Watch();
        var rabbits = game.Things(Rabbit).Select(MotionOf).ToList();
        // Drawing both areas in by 0.3 works in opposite ways: rabbits have to keep a margin to
        // the fence, but may overlap the rim of the toy a little.
        var (fence, ball) = (AreaOf(game.Thing(Meadow)).Expanded(-0.3f), AreaOf(game.Thing(Toy)).Expanded(-0.3f));
        // One set serves all three rabbits, since each entry pairs a rabbit's index with a cell.
        // The last poses begin as the present ones, so the first comparison is with the pose at
        // the start.
        var (seen, last) = (new HashSet<(int, Cell)>(), rabbits.ConvertAll(rabbit => (rabbit.RootPosition, rabbit.RootDirection)));
        game.Until(() =>
        {
            foreach (var (i, rabbit) in rabbits.Index())
            {
                // These checks run at each poll, so one bad moment on the way fails the test even
                // if the rabbits end up well.
                var (place, facing) = (rabbit.RootPosition, rabbit.RootDirection);
                Assert.True(fence.Contains(place) && !ball.Contains(place), $"A rabbit is at {place}.");
                // Compares with the pose of the poll before. A dot product of 0.85 between unit
                // vectors is a turn of about 32 degrees, so a larger turn or a step of 0.2 counts
                // as a jerk.
                Assert.True(place.Distance(last[i].RootPosition) < 0.2f && facing.Dot(last[i].RootDirection) > 0.85f, "A rabbit jerks.");
                Assert.DoesNotContain(rabbits, other => other != rabbit && other.RootPosition.Distance(place) < rabbit.InnerRadius / 2);
                // Has to come after the checks, which still need the older pose.
                last[i] = (place, facing);
                seen.Add((i, rabbit.Owner.Spatial.Cell));
            }
            // CountBy yields no entry for an index it hasn't met, but the loop has just added a
            // cell for each rabbit, so none is missed. Each needs at least 11 different cells.
            return seen.CountBy(visit => visit.Item1).All(cells => cells.Value > 10);
        }, "each has got about", Patience);

        var toy = game.Thing(Toy).GetModule<AnimationModule>()!.Controller!;
        game.Until(() => rabbits.Exists(rabbit => TestGame.PinOf(rabbit.Owner) is { Object.Active: true, IconImage.Sprite: not null }),
            "one shows what it has come for", Patience);
        game.Picture("bubble");
        // Waiting for a pause first means that the next wait ends as the animation begins. Without
        // it a rabbit could be halfway through, and the 0.55 below would land at a random moment
        // of play.
        game.Until(() => !rabbits.Exists(Plays), "none plays", Patience);
        game.Until(() => rabbits.Exists(Plays), "one begins to", Patience);
        var player = rabbits.Find(Plays)!;
        game.Run(0.55);
        // The toy has to move along with its player: a first bone that is still identity would
        // mean that it stands still.
        Assert.False(toy.Object.Find<ModelRenderer>()!.Bones![0].IsIdentity);
        // The dot product is the cosine between the way to the toy's middle and the way the rabbit
        // faces; 0.95 allows about 18 degrees. The upper bound lies above 1 to leave room for
        // rounding.
        Assert.InRange((ball.Center - player.RootPosition).Normalized().Dot(player.RootDirection), 0.95f, 1.01f);
        game.Picture("playing");

        static bool Plays(AnimalMotionModule rabbit) => FigureOf(rabbit).DebugInfo.CurrentAnimation?.Name == "toy_play";
    }

    [Fact]
    public void Those_who_share_a_small_enclosure_seldom_stand_in_each_other()
    {
        game.Start(player => player.Enclosure("enclosure_steppe_small", 40, 28, [.. Enumerable.Repeat("animal_fennec", 6)]));
        var (fennecs, close, met) = (game.Things("animal_fennec").Select(MotionOf).ToList(), 0, 0);
        for (var second = 0; second < 120; second++)
        {
            // One sample per step of 1. Skip(i + 1) takes each pair once, so six fennecs make 15
            // pairs a sample and 1800 in all, of which fewer than 108 may be close.
            game.Run(1);
            foreach (var (i, one) in fennecs.Index())
            foreach (var other in fennecs.Skip(i + 1))
                (close, met) = (close + (one.Position.Distance(other.Position) < 1.1f ? 1 : 0), met + 1);
        }
        Assert.True(close < met * 0.06, $"{close} of {met} pairs were closer than a fennec is long.");
    }

    [Fact]
    public void Nobody_wants_to_stand_in_what_grows_in_the_enclosure()
    {
        game.Start(player => player.Enclosure("enclosure_steppe_small", 40, 28, "animal_fennec"));
        game.LookAt(43, 31);
        var fennec = game.Thing("animal_fennec");
        game.Until(() => MotionOf(fennec).Animator?.Skeleton is not null, "it is there");
        var (stage, walk) = (MotionOf(fennec).Stage!, new Walk(MotionOf(fennec)));
        // Makes sure that something grows on the walkable grid. In a bare enclosure the loop below
        // would pass without testing anything.
        Assert.Contains(stage.NavGrid.RawData, node => stage.AnyGrowthAt(node.Center, 0.7f));
        for (var i = 0; i < 100; i++)
        {
            // No time passes between start and stop, so the fennec stays where it is and the loop
            // samples a hundred goals from the same place. The distance of 1.5 asked of a goal is
            // wider than the 0.7 used to find growth.
            walk.Start(fennec, AgentOf(fennec).Controller!, planes: null);
            Assert.False(stage.AnyGrowthAt(walk.Goal, 1.5f), $"It wants to go to {walk.Goal}.");
            walk.Stop(fennec, AgentOf(fennec).Controller!);
        }
    }

    [Theory]
    [InlineData("animal_tiger", "jungle"), InlineData("animal_panda", "mountain"), InlineData("animal_deer", "forest")]
    public void Large_animals_get_about_among_the_furniture_of_a_small_enclosure(string species, string type)
    {
        // The type completes the names, so "jungle" gives enclosure_jungle_small with the trough,
        // toy and cleaning object of the same kind.
        game.Start(player => player.Enclosure($"enclosure_{type}_small", 28, 28, species, species)
            .Furnished(28, 32, $"object_trough_{type}", $"object_toy_{type}", $"object_clean_{type}").Needing());
        game.LookAt(32, 32);
        var animals = game.Things(species).Select(MotionOf).ToList();
        game.Until(() => animals.TrueForAll(static animal => animal.Animator?.Skeleton is not null), "they are there");
        var seen = animals.ConvertAll(static _ => new HashSet<Cell>());
        game.Until(() =>
        {
            // Index i means the same animal in both lists. The sets only grow, so an animal may go
            // back and forth and still has to reach six different cells in the end.
            foreach (var (i, animal) in animals.Index()) seen[i].Add(animal.Owner.Spatial.Cell);
            return seen.TrueForAll(static cells => cells.Count > 5);
        }, "each has got about", Patience);
    }

    [Fact]
    public void However_a_visit_to_a_toy_is_cut_short_the_spot_is_free_and_the_animal_walks_on()
    {
        game.Start(player => player.Place(Rabbit, 28, 41).Place(Toy, 30, 43).Needing());
        Watch();
        var (agent, motion) = (AgentOf(game.Thing(Rabbit)), MotionOf(game.Thing(Rabbit)));
        var spots = game.Thing(Toy).GetModule<INeedActionSpotProviderModule>()!.ActionSpots;
        // Each round forces a new visit and cuts it at another step. The names are compared with
        // the exact runtime type, so a job derived from one of these wouldn't match.
        foreach (var step in (string[])["CrowdixInteractWithActionSpotJob", nameof(LerpToPositionJob), nameof(SlaveAnimationJob)])
        {
            agent.GetBehaviour<AnimalPlayBehaviour>()!.ForcePlay();
            game.Until(() => agent.CurrentJob?.GetType().Name == step, $"it has come to its {step}", Patience);
            // Shows that the spot really was taken at the moment of the cut; otherwise finding it
            // free afterwards would prove nothing.
            Assert.Single(spots, spot => spot.Occupied);
            agent.CancelCurrentJob();
            game.Run();
            Assert.DoesNotContain(spots, spot => spot.Occupied);
            // A free spot isn't enough. Both motion flags must have their walking values again,
            // whichever step was cut.
            Assert.Equal((false, true), (motion.Body.IgnoreExternal, motion.Animator!.MovesObject));
        }
    }

    [Fact]
    public void They_run_after_a_pointer_that_is_held_on_their_enclosure_until_they_are_hungry()
    {
        game.Start(player => player.Furnished(MeadowX, MeadowY, Rabbit, Rabbit).Needing(food: 5));
        Watch();
        var rabbits = game.Things(Rabbit).Select(MotionOf).ToList();
        // The places are (32.5, 41.5) and (32.5, 45.5), about 5 and 4.1 away from the middle of
        // cell (28, 44). Both are beyond the 2.5 that counts as having come, so the rabbits must
        // really run.
        foreach (var (i, rabbit) in rabbits.Index()) Hold(rabbit, new(32.5f, 41.5f + i * 4));
        game.Player.Point(PixelOf(28, 44));
        game.Player.Down(PixelOf(28, 44));
        game.Until(() => Mode is AttractAnimalsInputMode, "they are called");
        // Hold made them wait, which kept them in place until the call had begun. They can follow
        // only once this is lifted.
        foreach (var rabbit in rabbits) AgentOf(rabbit.Owner).WaitForInteraction(false);
        game.Until(() => Hint is not null, "he is shown that he can drag");
        game.Picture("calling");
        ComeTo(28, 44);

        game.Player.Point(PixelOf(33, 42));
        game.Until(() => Hint is null, "the hint has gone");
        ComeTo(33, 42);
        game.Player.Up(PixelOf(33, 42));
        game.Run(0.2);
        Assert.IsNotType<AttractAnimalsInputMode>(Mode);
        Assert.DoesNotContain(rabbits, rabbit => AgentOf(rabbit.Owner).CurrentJob is FollowTrailsJob);

        // Food was set to fall due after 5 minutes, so this makes both rabbits hungry.
        game.Pass(TimeSpan.FromMinutes(5));
        game.Until(() => rabbits.TrueForAll(rabbit => FigureOf(rabbit).CurrentStateName == "sad"), "they are sad", Patience);
        Assert.All(rabbits, rabbit => Assert.False(rabbit.Owner.GetModule<AnimalPlacementModule>()!.MoveEnabled));
        // Reports the held cell straight to the enclosure, without the pointer. Hungry rabbits
        // must not start to follow.
        game.Thing(Meadow).GetModule<EnclosureStageModule>()!.EntityHeldDown(Cell.GetCell(28, 46));
        game.Run(1);
        Assert.DoesNotContain(rabbits, rabbit => AgentOf(rabbit.Owner).CurrentJob is FollowTrailsJob);
        game.Service<IInputManager>().StopInputMode(InputModeStop.Commit);

        void ComeTo(int x, int y)
        {
            var waiting = rabbits.ToList();
            game.Until(() =>
            {
                // A rabbit is struck off once it has been near the middle of the cell, so they
                // needn't all be there at the same time.
                waiting.RemoveAll(rabbit => rabbit.RootPosition.Distance(new(x + 0.5f, y + 0.5f)) < 2.5f);
                return waiting is [];
            }, "they have come", 20);
        }
    }

    [Fact]
    public void Indoors_too_those_who_walk_about_turn_at_once_to_where_the_pointer_is_held()
    {
        const string Galago = "animal_galago";
        game.Start(player => player.In("park_nocta").WithoutEnclosures().Enclosure("enclosure_nocta", 32, 32, Galago, Galago).Needing());
        game.Go("park_nocta");
        game.LookAt(36, 36);
        var galagos = game.Things(Galago).Select(MotionOf).ToList();
        // Both halves matter: there must be a walker to interrupt, and nobody may already be at
        // the goal, or the last wait would be met without a run.
        game.Until(() => galagos.Exists(Walks) && !galagos.Exists(IsThere), "one walks about, and none is there yet", Patience);
        // No time has passed since the wait ended, so at least one walker remains and the
        // TrueForAll below can't pass on an empty list.
        galagos.RemoveAll(galago => !Walks(galago));
        game.Player.Point(PixelOf(38, 38));
        game.Player.Down(PixelOf(38, 38));
        game.Until(() => Mode is AttractAnimalsInputMode, "they are called");
        // The short limit is the point of the test: a walker has to drop its path at once and not
        // finish it first.
        game.Until(() => galagos.TrueForAll(static galago => AgentOf(galago.Owner).CurrentJob is FollowTrailsJob), "they run", 1);
        game.Until(() => galagos.Exists(IsThere), "one has come", 20);
        game.Player.Up(PixelOf(38, 38));

        static bool Walks(AnimalMotionModule animal) => AgentOf(animal.Owner).CurrentJob is Fennic.Features.Animals.Behaviours.FollowPathJob;
        static bool IsThere(AnimalMotionModule animal) => animal.RootPosition.Distance(new(38.5f, 38.5f)) < 2.5f;
    }

    [Fact]
    public void An_animal_gets_out_of_a_thing_that_is_put_on_it_and_goes_along_with_its_enclosure()
    {
        game.Start(player => player.Place(Meadow, 28, 28).Place(Rabbit, 29, 29).Place(Toy, 32, 32).Needing());
        game.LookAt(32, 32);
        var (toy, rabbit) = (game.Thing(Toy), MotionOf(game.Thing(Rabbit)));
        game.Until(() => rabbit.Animator?.Skeleton is not null, "it is there");
        // A toy covers two by two cells, so at (30, 30) it reaches to 32 and will lie over this
        // place.
        Hold(rabbit, new(30.9f, 30.9f));
        game.PickUp(toy);
        toy.Spatial.MoveTo(30, 30);
        // Puts the rabbit under the toy once more just before the toy is set down, so that it
        // surely has to get out.
        rabbit.MoveToPosition(new(30.9f, 30.9f));
        toy.CurrentState = GameEntityState.Default;
        game.Until(() => !AreaOf(toy).Contains(rabbit.RootPosition), "it is out", 3);
        game.Player.Press(Engine.Input.Key.Escape);

        var home = game.Thing(Meadow, 28, 28);
        game.PickUp(home);
        game.Click("ArrowXNeg");
        game.Click("RotateButton");
        game.Click("ConfirmButton");
        // The rabbit was held while its enclosure was moved and turned. The start is read only
        // after that, so the ride itself doesn't count as walking.
        AgentOf(rabbit.Owner).WaitForInteraction(false);
        var start = rabbit.RootPosition;
        // Ends on either outcome, leaving the enclosure or walking 3 away, and the assertion after
        // it tells them apart. The area is worked out anew each time and so follows the moved
        // enclosure.
        game.Until(() => !AreaOf(home).Contains(rabbit.RootPosition) || rabbit.RootPosition.Distance(start) > 3, "it walks on", Patience);
        Assert.True(AreaOf(home).Contains(rabbit.RootPosition));
    }

    [Fact]
    public void An_animal_without_a_free_place_waits_also_after_a_restart_until_there_is_room()
    {
        game.Start(player =>
        {
            player.Place(Rabbit, 28, 41).Needing();
            // Lays nine toys in three rows without gaps, from (28, 41) to (32, 45). For i = 4 the
            // integer division gives (30, 43), the toy that is taken away later.
            for (var i = 0; i < 9; i++) player.Place(Toy, 28 + i % 3 * 2, 41 + i / 3 * 2);
        });
        Watch();
        game.SendBatch();
        game.Restart();
        Watch();
        var rabbit = game.Thing(Rabbit);
        // Checked without a further wait, so the rabbit must already be waiting when it has come
        // into view after the restart.
        Assert.IsType<WaitOnPositionJob>(AgentOf(rabbit).CurrentJob);

        var toy = game.Thing(Toy, 30, 43);
        toy.GetModule<EnclosureObjectDataProvider>()!.CommitEntityRemoval(duplicateRemoval: false);
        game.Until(() => AgentOf(rabbit).CurrentJob is not WaitOnPositionJob, "it has a place");
        // The two by two cells of the removed toy are the only ones that were freed, so the rabbit
        // has to be on one of them.
        Assert.True(new CellSet(30, 43, 2, 2).Contains(rabbit.Spatial.Cell));
    }

    [Fact]
    public void A_snake_keeps_nose_and_tail_behind_the_glass()
    {
        const string Snake = "animal_anaconda_giant", Case = "enclosure_terra_forest";
        game.Start(player => player.In("park_terra").WithoutEnclosures().Enclosure(Case, 27, 26, Snake).Needing());
        game.Go("park_terra");
        game.LookAt(31, 30);
        var (snake, glass) = (MotionOf(game.Thing(Snake)), AreaOf(game.Thing(Case)).Expanded(0.01f));
        game.Until(() => snake.Animator?.Skeleton is not null, "it is there");
        Hold(snake, new(28.2f, 27.2f));
        // The place is 1.2 from both near walls, and nose and tail lie 1.85 from the root, so one
        // end sticks out whichever way the snake faces. Without this check the later one might
        // hold from the start.
        Assert.False(IsIn());
        game.Run(1.5);
        Assert.True(IsIn());

        // Nose and tail span a rectangle; if the glass contains it, it contains both ends.
        bool IsIn() => glass.Contains(Rectangle2D.FromPoints(
            snake.RootPosition + snake.RootDirection * 1.85f, snake.RootPosition - snake.RootDirection * 1.85f));
    }

    [Fact]
    public void Where_memory_is_short_animals_idle_where_they_stand_unless_a_thing_is_put_there()
    {
        game.Start(player => player.Place(Rabbit, 30, 43).Place(Toy, 32, 45).Needing());
        // Has to be published before the restart, as the test is about how the animals behave
        // after it.
        game.Service<IMessageBus>().Publish(new MemoryWarningReceivedMessage(this));
        game.Restart();
        game.Click("OK");
        Watch();
        var rabbit = MotionOf(game.Thing(Rabbit));
        var place = rabbit.RootPosition;
        // Two full turns from idling to something else and back, so that a walk between two idles
        // would show as a changed position.
        for (var round = 0; round < 2; round++)
        {
            game.Until(() => AgentOf(rabbit.Owner).CurrentJob is not PlayIdleJob, "it has idled enough", Patience);
            game.Until(() => AgentOf(rabbit.Owner).CurrentJob is PlayIdleJob, "it idles");
        }
        Assert.Equal((2, place), (AgentOf(rabbit.Owner).Behaviours.Count, rabbit.RootPosition));

        // The toy's corner is capped at 5 cells from the meadow's. It still covers the rabbit: one
        // in cell MeadowX + 6 lies under a toy that starts at MeadowX + 5 and is two cells wide.
        var (toy, cell) = (game.Thing(Toy), rabbit.Owner.Spatial.Cell);
        toy.CurrentState = GameEntityState.Placing;
        // All of it has to lie inside the fence.
        toy.Spatial.MoveTo(Cell.GetCell(Math.Min(cell.X, MeadowX + 5), Math.Min(cell.Y, MeadowY + 5)));
        toy.GetModule<EnclosureObjectDataProvider>()!.CommitUpdate();
        toy.CurrentState = GameEntityState.Default;
        // The first value shows that the toy covers the old place, the second that the rabbit has
        // left it. No time runs in between, so it has to be moved as the toy is set down.
        Assert.Equal((true, false), (AreaOf(toy).Contains(place), AreaOf(toy).Contains(rabbit.RootPosition)));
    }

    private IInputMode? Mode => game.Service<IInputManager>().GetCurrentInputMode();

    private Pin? Hint => game.Host.World.FindAll<Pin>().FirstOrDefault(static pin => pin.Config.PinType == "animal_run_info");

    private static AnimalMotionModule MotionOf(GameEntity animal) => animal.GetModule<AnimalMotionModule>()!;
    private static AgentModule AgentOf(GameEntity animal) => animal.GetModule<AgentModule>()!;
    private static AutoAnimationController FigureOf(AnimalMotionModule animal) => AgentOf(animal.Owner).Controller!.AAC;
    /// <summary>
    /// A snapshot of the cells occupied now: a stored rectangle doesn't follow a thing that moves
    /// later.
    /// </summary>
    private static Rectangle2D AreaOf(GameEntity thing) => new(thing.Spatial.OccupiedCells.Bounds);

    /// <summary>It stays there until it is let go.</summary>
    private static void Hold(AnimalMotionModule animal, Vector2D place)
    {
        // Waiting comes first and the jobs go next, so that no job carries the animal off after
        // the move. WaitForInteraction(false) lets it go again.
        AgentOf(animal.Owner).WaitForInteraction(true);
        AgentOf(animal.Owner).ClearJobs();
        animal.MoveToPosition(place);
    }

    /// <summary>
    /// Aims at the middle of a cell, on the ground; the cell's y is the z of the world.
    /// </summary>
    private Vector2 PixelOf(int x, int y) =>
        game.Host.World.System<RenderStage>().MainCamera!.ToScreen(ParkHeights.OnSurface(new(x + 0.5f, 0, y + 0.5f))).AsVector2();

    private void Watch()
    {
        game.LookAt(MeadowX + 4, MeadowY + 4);
        // Rabbits are looked up at each poll, so this also works right after a restart. With no
        // rabbit in the park it would pass at once.
        game.Until(() => game.Things(Rabbit).All(static rabbit => MotionOf(rabbit).Animator?.Skeleton is not null), "they are there");
        game.Run(0.2);
    }

    /// <summary>
    /// Derived only to make the chosen target readable from the test.
    /// </summary>
    private sealed class Walk(AnimalMotionModule fennec) : Fennic.Features.Animals.Behaviours.FollowPathJob(fennec, fennec.Stage!)
    {
        public Vector2D Goal => TargetPosition;
    }
}
