/*
 * Plays the care of an enclosure through the real panels: dirt is wiped, food handed out and balls
 * thrown until the need is closed. The scenarios prepare a player with game.Start, fetch a panel
 * with game.OpenCare, act by hand or through game.CareOnce, and let game.FinishCare do what is
 * left. Panel, dirt and balance are read back from the running game afterwards. Things such as a
 * toy or the sponge have to be fetched while the panel is in use, since their state is checked
 * once it is closed or covered.
 */
using System.Numerics;
using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Engine.Input;
using Halvorn.Engine.Rendering;
using Halvorn.Fennic.Economy;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Needs;
using Halvorn.Fennic.Features.Needs.Cleaning;
using Halvorn.Fennic.Features.Needs.Feeding;
using Halvorn.Fennic.Features.Needs.Panels;
using Halvorn.Fennic.Features.Needs.Playing;
using Halvorn.Fennic.Input.Dragging;
using Halvorn.Fennic.Input.Park;
using Halvorn.Fennic.Park;
using Halvorn.Fennic.Progress.Levels;
using Halvorn.Fennic.Rendering;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Tests.Play.Enclosures;
using Halvorn.Tests.Play.Placing;

namespace Halvorn.Tests.Play.Needs;

public sealed class CareTests : PlayTest
{
    /// <summary>
    /// Asks the service on each read instead of keeping a figure, so the same expression can be
    /// compared before and after a care or a restart.
    /// </summary>
    private long Xp => game.Service<IUserLevelProvider>().Level!.Xp;

    [Theory]
    [InlineData("land", "park_main", "enclosure_grass_small", 28, 28, "animal_goat")]
    [InlineData("basin", "park_zaz_ocean", "enclosure_water_small", 22, 22, "animal_sea_lion")]
    [InlineData("tank", "park_aqua", "enclosure_aqua_salt", 28, 24, "animal_clownfish")]
    public void Animals_are_cleaned_fed_and_played_with_and_bring_what_the_panel_has_promised(
        string name, string park, string enclosure, int x, int y, string species)
    {
        game.AutoZoom = true;
        game.Start(player => player.Level(40).In(park).Cleared().WithoutEnclosures()
            .Enclosure(enclosure, x, y, species, species, species).Needing(food: 0, care: 0, play: 0));
        // The game may open in another park than the prepared one; without the journey there would
        // be no enclosure to find. The same is needed again after the restart below.
        if (game.Things(enclosure).Count == 0) game.Go(park);
        var (home, xp) = (game.Thing(enclosure), Xp);

        var cleaning = game.OpenCare<EnclosureCareUI>(home);
        // Both are taken before the first wipe: the heap, to see it shrink, and the view, to prove
        // that moving the sponge doesn't drag the park along.
        var (dirt, view) = (game.Dirt[0], ParkInputComponent.Instance.GetCurrentWorldViewPosition());
        Assert.Equal(5, game.Dirt.Count);
        // The mesh arrives some time after the heap itself, and the picture below would be empty
        // without this wait.
        game.Until(() => dirt.Dirt.Find<ModelRenderer>()!.Mesh is not null, "the dirt is seen");
        game.Wipe(dirt);
        // One wipe makes the heap smaller but doesn't remove it: a scale near 1 would mean that
        // nothing happened, and one near 0 that it went too quickly.
        Assert.InRange(dirt.Dirt.Transform.LocalScale.X, 0.3, 0.7);
        Assert.Equal(view, ParkInputComponent.Instance.GetCurrentWorldViewPosition());
        game.Picture($"care-{name}-dirt");
        Finish(cleaning);
        Assert.Empty(game.Dirt);

        var feeding = game.OpenCare<FeedingWidget>(home);
        game.Take(feeding.ButtonFree);
        game.Picture($"care-{name}-food");
        Finish(feeding);

        var playing = game.OpenCare<PlayWidget>(home);
        // Kept from before the end of the game, because the last check on it is that it has been
        // disposed.
        var toy = playing.Game!.Toys[0].Owner;
        game.Until(() => ((MeshRenderModule)toy.Renderer).VisualizationLoaded, "the toy is seen");
        game.CareOnce();
        game.Run(1.5);
        game.Picture($"care-{name}-toy");
        Finish(playing);
        Assert.True(toy.Disposed);

        game.Restart();
        if (game.Things(enclosure).Count == 0) game.Go(park);
        game.Run(4);
        // xp has been moved on by each Finish, so it now holds the sum of the three cares.
        // Equality after the restart shows that nothing was lost and nothing granted twice.
        Assert.Equal((xp, 0), (Xp, game.Dirt.Count));
        Assert.DoesNotContain(game.Things(species), static animal => animal.GetModule<AnimalDataProvider>()!.HasOpenNeed);

        // Compares the gain with what the panel's label promises and moves the captured xp on in
        // the same step. With xp at 100 and a label of 6, it expects 106, and the next panel is
        // measured from 106. The check before it keeps a label of 0 from passing.
        void Finish(NeedWidget panel)
        {
            game.FinishCare();
            Assert.True(Xp > xp);
            Assert.Equal(xp += panel.XpLabel.CurrentAmount, Xp);
        }
    }

    [Theory]
    [InlineData("land", "park_main", "enclosure_grass_small", 28, 28, "animal_goat")]
    [InlineData("tank", "park_aqua", "enclosure_aqua_fresh", 40, 40, "animal_koi")]
    public void The_dirt_goes_along_when_its_enclosure_is_turned(string name, string park, string enclosure, int x, int y, string species)
    {
        game.AutoZoom = true;
        game.Start(player => player.Level(40).In(park).Cleared().WithoutEnclosures().Enclosure(enclosure, x, y, species).Needing(care: 0));
        if (game.Things(enclosure).Count == 0) game.Go(park);
        var home = game.Thing(enclosure);
        game.OpenCare<EnclosureCareUI>(home);
        // Removes one of the five heaps and leaves the panel with the need still open, so the
        // enclosure is turned while it is partly cleaned.
        game.CareOnce();
        game.Player.Press(Key.Escape);
        game.Run(0.5);
        Assert.Equal(4, game.Dirt.Count);

        game.PickUp(home);
        game.Click("RotateButton");
        game.Click("ConfirmButton");
        game.Run(0.5);
        // Without this a rotation that was refused would let the rest pass, as the dirt would
        // simply lie where it was.
        Assert.NotEqual(0, home.Spatial.Rotation);
        game.OpenCare<EnclosureCareUI>(home);
        game.Picture($"care-{name}-turned");
        // Four heaps were left before the turn and five are expected after it, so the one that was
        // wiped away doesn't stay away here.
        Assert.Equal(5, game.Dirt.Count);
        // A heap without a twin is listed twice, which does no harm as each place is only checked
        // for lying inside. The casts below cut off the fraction: 28.7 belongs to cell 28.
        var places = game.Dirt.SelectMany(static dirt => new[] { dirt, dirt.Twin ?? dirt }).Select(static dirt => dirt.Transform.Position);
        Assert.All(places, place => Assert.True(home.Spatial.Occupies(Cell.GetCell((int)place.X, (int)place.Z)), $"{place}"));
        game.FinishCare();
        Assert.False(home.GetModule<EnclosureNeedCareModule>()!.HasNeed);
    }

    [Fact]
    public void The_sponge_is_laid_aside_for_a_popup_and_taken_up_again_afterwards()
    {
        game.Start(player => player.Level(12).WithoutEnclosures().Enclosure("enclosure_grass_small", 28, 28, "animal_goat").Needing(care: 0));
        game.OpenCare<EnclosureCareUI>(game.Thing("enclosure_grass_small"));
        // Fetched while it is at the pointer, so that the same object can be checked during the
        // popup and after it.
        var sponge = game.Service<DragDropManager>().Cursor!;
        game.CareOnce();
        game.Service<IMessageBus>().Show(new ShowTextMessage(this, "Somebody has something to tell.", "News", "icon_attention"));
        game.Player.Point(new(640, 360));
        game.Picture("care-popup");
        Assert.False(sponge.Object.Active);
        game.Answer("OK");
        game.Run(0.1);
        Assert.True(sponge.Object.Active);
        game.FinishCare();
        Assert.Empty(game.Dirt);
    }

    [Fact]
    public void After_a_ball_game_the_animals_go_their_ways()
    {
        const string Goat = "animal_goat";
        game.Start(player => player.Level(12).WithoutEnclosures()
            .Enclosure("enclosure_grass_small", 28, 28, Goat, Goat, Goat).Needing(play: 0));
        game.OpenCare<PlayWidget>(game.Thing("enclosure_grass_small"));
        game.FinishCare();
        // Lets the animals get away from the end of the game first; the places noted next are then
        // the ones they have to leave by themselves.
        game.Run(5);
        var places = game.Things(Goat).ToDictionary(static goat => goat, static goat => Middle(goat));
        // All of them have to be more than 1 away from their noted places at the same moment, so a
        // single goat that stands still fails it at the limit of 60.
        game.Until(() => places.All(static place => Vector3.Distance(Middle(place.Key), place.Value) > 1), "all goats have walked on", 60);

        static Vector3 Middle(GameEntity goat) => goat.GetModule<AnimalDataProvider>()!.Middle();
    }

    [Fact]
    public void A_swipe_throws_the_ball_its_way_and_diamonds_finish_the_game()
    {
        game.Start(player => player.Level(12).Diamonds(5).WithoutEnclosures()
            .Enclosure("enclosure_grass_small", 28, 28, "animal_rabbit").Needing(play: 0));
        var panel = game.OpenCare<PlayWidget>(game.Thing("enclosure_grass_small"));
        var ball = panel.Game!.Toys[0].Owner;
        var start = ball.Spatial.Cell.CenterWorldPos();
        game.Until(() => ((MeshRenderModule)ball.Renderer).VisualizationLoaded, "the ball is seen");
        // A flat way of length 3 towards (32, 32): the target takes the height of the start, so
        // the difference has no vertical part.
        var way = 3 * Vector3.Normalize(new Vector3(32, start.Y, 32) - start);

        // Both ends are put on the ground before they are turned into pixels, so that the swipe on
        // the screen follows the way in the park.
        game.Player.Drag(CareHands.PixelOf(start with { Y = 0 }), CareHands.PixelOf((start + way) with { Y = 0 }));
        game.Run(2.3);
        var to = ball.Spatial.Cell.CenterWorldPos();
        var seen = ((MeshRenderModule)ball.Renderer).TemplateInstance!.Children[0].Transform.Position;
        // way / 3 has length 1, so the product is the cosine of the angle between swipe and throw:
        // 1 is the same direction, and 0.75 allows about 41 degrees. The upper bound leaves room
        // for rounding.
        Assert.InRange(Vector3.Dot(Vector3.Normalize(to - start), way / 3), 0.75, 1.01);
        // The cell the ball counts as being in and the model on the screen have to agree; the
        // height is left out.
        Assert.InRange(Vector3.Distance(to with { Y = 0 }, seen), 0, 0.01);
        Assert.Equal(1, panel.GetProgress());
        var rabbit = game.Thing("animal_rabbit").GetModule<AnimalDataProvider>()!;
        game.Until(() => Vector3.Distance(rabbit.Middle(), seen) < 1.6, "the rabbit has run after the ball", 8);

        game.Click(panel.ButtonFastForward);
        game.Answer("Yes");
        // Of five diamonds one is spent, and finishing this way has to clear up the panel and the
        // ball just as playing to the end does.
        Assert.Equal((null, true, 4), (game.CarePanel, ball.Disposed, game.Service<IBalanceProvider>().GetBalance(Currency.Premium)));
    }
}
