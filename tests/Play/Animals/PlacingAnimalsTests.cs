/*
 * Plays the placing of animals, enclosures and enclosure objects through the game's own windows. A
 * test prepares a player with game.Start, takes something out of the warehouse or the shop, and
 * from then on a ghost stands for it in the park. Clicks move that ghost, questions are settled
 * with Answer, and ConfirmButton can be clicked only where the thing may be put. What comes of it
 * is read from Things (in the park), Held (in the warehouse), Xp and Popularity. Restart loads the
 * park anew, so that checks after it rest on what was stored, not on what the screen still held.
 */
using System.Numerics;
using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Core.Tiles;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Rendering.Particles;
using Halvorn.Fennic.Agents.Paths;
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Animals.Popups;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Enclosures.Objects;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Input.Arrows;
using Halvorn.Fennic.Input.Park;
using Halvorn.Fennic.Park;
using Halvorn.Fennic.Park.Simulation;
using Halvorn.Fennic.Rules.Animals;
using Halvorn.Fennic.Server.Features.Enclosures;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Fennic.Server.Features.Warehouse;
using Halvorn.Tests.Play.Enclosures;
using Halvorn.Tests.Play.Events;
using Halvorn.Tests.Play.Needs;
using Halvorn.Tests.Play.Placing;
using Halvorn.Tests.Play.Shop;
using Halvorn.Tests.Play.Warehouse;
using BuiltEnclosure = Halvorn.Fennic.Server.Features.Enclosures.EnclosureUserProductInfo;
using StoredAnimal = Halvorn.Fennic.Server.Features.Animals.Animal;
using StoredInfo = Halvorn.Fennic.Server.Features.Animals.AnimalUserProductInfo;

namespace Halvorn.Tests.Play.Animals;

public sealed class PlacingAnimalsTests : PlayTest
{
    /// <summary>
    /// Things, Held, Stock and TakeOut go by these ids, while Drag and Answer go by the words on
    /// the screen, such as "Fennec". In the warehouse the same animal is listed as "product_" and
    /// its id.
    /// </summary>
    private const string Fennec = "animal_fennec", Rabbit = "animal_rabbit", Steppe = "enclosure_steppe_small";

    /// <summary>
    /// Nothing here stocks a fennec, because the prepared player owns one from the start. It goes
    /// through three steps: no home yet, a home to move into, and then a second fennec that is
    /// bought.
    /// </summary>
    [Fact]
    public void The_first_fennec_asks_for_an_enclosure_moves_in_and_gets_a_mate_from_the_shop()
    {
        game.Start(player => player.Coins(500));
        game.OpenWarehouse();
        game.Drag("Fennec", 31, 33);
        game.Run(0.5);
        game.Picture("animal-without-home");
        game.Answer("Yes");
        game.Run(1);
        game.Picture("animal-new-home");
        Assert.True(game.CanClick("ConfirmButton"));
        Assert.False(game.Shows("No path leads here"));
        game.Click(28, 28);
        game.Click("ConfirmButton");
        // Confirming builds only the enclosure. The fennec that asked for it is still in the
        // warehouse and has to be taken out again.
        Assert.Single(game.Things(Steppe));
        Assert.Empty(game.Things(Fennec));

        // Without a CompletionTime an enclosure no longer counts as being built, so the fennec can
        // move in without the test waiting for the builders.
        game.Restart(player => player.With(stored => stored.Park.Enclosures.ForEach(home => home.CompletionTime = null)));
        // Read after the enclosure was built, so that what it brought in itself is not counted
        // with the gains of the two fennecs.
        var (xp, popularity) = (game.Xp, game.Popularity);
        game.OpenWarehouse();
        // This cell is in the grass enclosure that the park begins with. It has a fence and room,
        // but is of the wrong kind for a fennec, so confirming must be refused.
        game.Drag("Fennec", 30, 43);
        game.Run(0.5);
        game.Picture("animal-over-wrong-enclosure");
        Assert.False(game.CanClick("ConfirmButton"));
        game.Click(31, 32);
        game.Click("ConfirmButton");
        game.Run(1);
        game.Picture("animal-placed");
        Assert.Equal(popularity + 8, game.Popularity);
        game.Agree();

        game.OpenShop("Animals", "Steppe");
        game.Drag("Fennec", 42, 31);
        game.Click(33, 31);
        game.Click("ConfirmButton");
        game.Run(2);
        game.Restart();
        // The male is the one from the warehouse and the female the one from the shop: the second
        // of a pair comes with the other gender. The restart before shows that this was stored.
        Assert.Equal([Gender.Male, Gender.Female], game.Things(Fennec).Select(fennec => Of(fennec).Data.Gender));
        // Both fennecs bring 13, and xp was read before the first was set down, so 26 in all.
        Assert.Equal(xp + 2 * 13, game.Xp);
    }

    [Fact]
    public void The_enclosure_that_an_animal_asks_for_faces_the_player_however_he_has_turned_the_view()
    {
        game.Start();
        // Turned without a tween, so the view already stands at 90 degrees when the ghost of the
        // enclosure is made and takes its rotation from it.
        ParkInputComponent.Instance.CameraComponent.Rotate(90, tween: false);
        game.OpenWarehouse();
        game.Drag("Fennec", 31, 33);
        game.Answer("Yes");
        Assert.Equal(90, game.Ghost.Spatial.Rotation);
        game.Click("CancelButton");
    }

    [Fact]
    public void An_animal_waits_for_its_home_to_be_built_and_hears_that_another_species_lives_there()
    {
        // Enclosures[^1] is the one that Place has just added, so the order of these calls
        // matters. Its builders need exactly the ten minutes that are passed further down.
        game.Start(player => player.Level(6).Stock("animal_meerkat").Place(Steppe, 28, 28)
            .With(him => him.Park.Enclosures[^1].CompletionTime = him.Now.AddMinutes(10)));
        game.OpenWarehouse();
        game.Drag("Fennec", 31, 33);
        game.Run(0.5);
        game.Picture("animal-home-under-construction");
        Assert.True(game.Shows("Still being built"));
        game.Answer("OK");

        game.Pass(TimeSpan.FromMinutes(10));
        game.OpenWarehouse();
        game.Drag("Fennec", 31, 33);
        game.Answer("Yes");
        game.Run(0.5);
        game.Picture("animal-home-opened");
        // The warehouse is not opened again here, nor for the meerkat: it must still be open after
        // the answer and after the confirming.
        game.Drag("Fennec", 31, 33);
        game.Click("ConfirmButton");
        game.Run(1);

        // A meerkat could live in a steppe enclosure too, but the only one now belongs to the
        // fennec. So it is offered a new one, and "No" must leave the count of enclosures at one.
        game.Drag("Meerkat", 31, 33);
        game.Run(0.5);
        game.Picture("animal-home-taken");
        Assert.True(game.Shows("Another species lives in your enclosure of this kind. Build one more now?"));
        game.Answer("No");
        Assert.Single(game.Things(Steppe));
    }

    [Fact]
    public void An_animal_for_which_there_is_room_in_another_park_is_taken_there_or_gets_a_home_here()
    {
        // Stock comes before In and fills the warehouse, while Place comes after it and puts a
        // macaw into the other park. That one shows that there is a fitting home, and with the
        // stocked one it makes the two counted at the end.
        game.Start(player => player.Level(13).Coins(9000).Stock("animal_macaw").In("park_zaz_second").Place("animal_macaw", 51, 38));
        TakeMacaw();
        game.Picture("animal-home-elsewhere");
        game.Answer("Build one here");
        game.Run(1);
        Assert.Equal("enclosure_jungle_small", game.Ghost.GetModule<EnclosureDataProvider>()!.TemplateName);
        game.Click("CancelButton");
        game.Run(1);

        // Cancelling the new enclosure has left the macaw in the warehouse, so the same question
        // must come up a second time and can now be answered the other way.
        TakeMacaw();
        game.Answer("Go there");
        game.Arrive();
        // The test does not open the warehouse after the journey. The game has to do so by itself,
        // or the wait fails.
        game.Until(() => game.WarehouseWindow is { IsOpen: true }, "he finds the macaw again");
        game.Drag("Scarlet macaw", 32, 30);
        game.Click("ConfirmButton");
        game.Run(1);
        Assert.Equal(2, game.Things("animal_macaw").Count);

        void TakeMacaw()
        {
            game.OpenWarehouse();
            game.Drag("Scarlet macaw", 31, 33);
            game.Run(0.5);
            Assert.True(game.Shows("There is room for this animal in another park: Jungle Valley. Would you like to go there?"));
        }
    }

    [Fact]
    public void A_home_in_another_park_counts_only_if_a_path_leads_there()
    {
        // The same journey as in the test before, but With comes after In and cuts off the
        // enclosures of the second park. The macaw still asks something, which "No" settles, but
        // "Go there" must not be among the answers.
        game.Start(player => player.Level(13).Stock("animal_macaw").In("park_zaz_second")
            .With(static him => him.Park.Enclosures.ForEach(static home => home.ConnectedToEntrance = false)));
        game.OpenWarehouse();
        game.Drag("Scarlet macaw", 31, 33);
        game.Run(0.5);
        Assert.False(game.Shows("Go there"));
        game.Answer("No");
    }

    /// <summary>The fence takes up nearly half of a small enclosure, and that of a large one is nearer to its middle than to its own.</summary>
    [Theory]
    [InlineData(27, "enclosure_grass_small")]
    [InlineData(35, "enclosure_grass_large")]
    public void An_animal_that_is_let_go_on_the_fence_moves_in_beside_it(int x, string home)
    {
        // The large enclosure begins at column 35, so x = 35 is its fence, and x = 27 is that of
        // the small one which the park has from the start. Both are in row 43.
        game.Start(static player => player.Level(8).Stock(Rabbit).Enclosure("enclosure_grass_large", 35, 38));
        game.TakeOut(Rabbit, x, 43);
        game.Click("ConfirmButton");
        // The rabbit must end up in the enclosure whose fence was hit, and not in its neighbour.
        Assert.True(game.Thing(home).Spatial.Occupies(game.Thing(Rabbit).Spatial.Cell));
    }

    [Fact]
    public void The_view_goes_to_the_nearest_home_when_none_is_in_it()
    {
        game.Start(player => player.Level(6).Coins(500));
        var home = game.Thing("enclosure_grass_small");
        game.LookAt(52, 20);
        // Makes sure that the home is out of view to begin with. Otherwise the same question after
        // DragOut would be answered with yes even if the camera had stayed where it was.
        Assert.False(game.CanClick(home));
        game.OpenShop("Enclosures", "Meadow");
        game.DragOut("Hay rack");
        game.Run(1);
        game.Picture("rack-view");
        Assert.True(game.CanClick(home));
        game.Click(home);
        game.Click("ConfirmButton");
        game.Agree();
    }

    [Fact]
    public void An_animal_is_led_to_the_only_home_that_takes_it_and_hears_that_no_path_leads_there()
    {
        game.Start(static player => player.Level(5).Enclosure(Steppe, 52, 20));
        game.LookAt(31, 43);
        game.OpenWarehouse();
        // DragOut names no cell, unlike Drag, so it is the game that chooses where the ghost goes
        // and where the camera looks.
        game.DragOut("Fennec");
        game.Run(0.5);
        game.Picture("animal-home-cut-off");
        Assert.True(game.Shows("No path leads here"));
        Assert.True(game.CanClick(game.Thing(Steppe)));
        // The ghost is led to the steppe enclosure although it can't be confirmed there: the
        // player is to see which home is meant and what is wrong with it.
        Assert.True(game.Thing(Steppe).Spatial.Occupies(game.Ghost.Spatial.Cell));
        Assert.False(game.CanClick("ConfirmButton"));
        game.Click("CancelButton");
    }

    [Fact]
    public void Arrows_tell_the_enclosure_with_room_from_the_full_and_the_unfit_one_until_the_fennec_is_set_down()
    {
        // The decorations are cleared away, and there are three enclosures: an empty steppe one, a
        // steppe one that six fennecs fill, and the grass one of the park, which is of the wrong
        // kind.
        game.Start(player => player.Level(5).With(him => him.Park.Decorations.Clear())
            .Enclosure(Steppe, 28, 28).Enclosure(Steppe, 40, 28, [.. Enumerable.Repeat(Fennec, 6)]));
        game.LookAt(37, 35);
        game.OpenWarehouse();
        game.Drag("Fennec", 37, 33);
        game.Run(1);
        game.Picture("animal-arrows");
        // Sorted by name and then by column, so that the order in which the arrows were made does
        // not matter: "hasSpace" comes before "notPossible", and of the two unfit enclosures the
        // grass one lies further left than column 40.
        Assert.Equal(
            [("hasSpace", game.Thing(Steppe, 28, 28)), ("notPossible", game.Thing("enclosure_grass_small")),
                ("notPossible", game.Thing(Steppe, 40, 28))],
            Arrows().OrderBy(arrow => arrow.Object.Name).ThenBy(arrow => arrow.Entity.Spatial.X)
                .Select(arrow => (arrow.Object.Name, arrow.Entity)));

        game.Click(42, 34);
        game.Run(0.5);
        game.Picture("animal-over-full-enclosure");
        Assert.False(game.CanClick("ConfirmButton"));
        game.Click(33, 32);
        game.Click("ConfirmButton");
        game.Run(1);
        // Setting the fennec down ends the choice, so no arrow may be left. Arrows that are
        // switched off are not found and don't count.
        Assert.Empty(Arrows());
        Assert.Equal(0, game.Held(Fennec));

        // Those that are out of sight are switched off.
        IEnumerable<EntityHighlightArrow> Arrows() => game.Host.World.Find<EntityHighlightRenderComponent>()!.Object.Children
            .Select(child => child.Find<EntityHighlightArrow>()).OfType<EntityHighlightArrow>();
    }

    [Fact]
    public void A_click_on_an_arrow_is_meant_for_the_enclosure_and_not_for_the_ground_behind_it()
    {
        game.Start(player => player.Level(5).Stock(Rabbit));
        game.OpenWarehouse();
        game.Drag("Rabbit", 30, 43);
        game.Click(32, 30);
        game.Run(1);
        // The ghost was moved from the enclosure to open ground, where it can't be confirmed. So
        // when ConfirmButton works later on, it is the click on the arrow that brought the ghost
        // back.
        Assert.False(game.CanClick("ConfirmButton"));
        // Only its top is before other ground, and must not sink below the pointer meanwhile.
        game.Until(() => game.Host.World.Find<EntityHighlightRenderComponent>()!.YOffset < -20, "the arrows are at their lowest");
        // Single also checks that just one enclosure is marked as having room.
        var arrow = game.Host.World.FindAll<EntityHighlightArrow>().Single(static arrow => arrow.Object.Name == "hasSpace").Object.Find<Element>()!;
        // Half its width across and 4 short of its full height, which is close to its top, as y
        // runs upwards in the arrow.
        game.Player.Click(arrow.ToPixels(new(arrow.Width / 2, arrow.Height - 4)));
        game.Click("ConfirmButton");
        Assert.Equal(0, game.Held(Rabbit));
    }

    [Fact]
    public void A_click_on_an_arrow_is_not_meant_for_the_fence_behind_it_either()
    {
        const string Pond = "object_clean_grass";
        game.Start(player => player.Level(6).Stock(Pond));
        var home = game.Thing("enclosure_grass_small");
        // An enclosure occupies its fence as well as its inside. Occupied cells that are not among
        // these inner ones are therefore the fence.
        var inside = home.GetModule<BorderModule>()!.InnerCells;
        game.TakeOut(Pond, 31, 43, letGo: false);
        game.Click(31, 36);
        game.Run(1);
        game.Player.Click(FenceBehindArrow());
        game.Click("ConfirmButton");
        Assert.Equal(0, game.Held(Pond));

        // Goes up the middle of the arrow and takes the first pixel behind which the ground
        // belongs to the fence. First throws if there is none, so the test can't go on with a
        // click that proves nothing.
        Vector2 FenceBehindArrow()
        {
            var arrow = game.Host.World.Find<EntityHighlightArrow>()!.Object.Find<Element>()!;
            return Enumerable.Range(0, (int)arrow.Height).Select(y => arrow.ToPixels(new(arrow.Width / 2, y))).First(pixel =>
                ParkInputComponent.Instance.CameraComponent.View.Ray(pixel).Ground()!.Value.FromWorldToCell() is var cell
                && home.Spatial.Occupies(cell) && !inside.Contains(cell));
        }
    }

    [Fact]
    public void An_animal_keeps_what_it_is_through_its_menu_a_move_and_the_warehouse_and_is_set_free()
    {
        // Level, shine and youth are set to values that a plain rabbit does not have, so that a
        // loss on the way through menu, move or warehouse would show. The second enclosure is
        // there to move to.
        game.Start(player => player.Level(10).Enclosure("enclosure_grass_small", 28, 28)
            .Stored(Rabbit, new StoredInfo { Level = 3, IsShiny = true, IsBaby = true }));
        game.OpenWarehouse();
        game.Drag("Rabbit", 30, 43);
        game.Run(20);
        game.Click("ConfirmButton");
        game.Run(0.5);
        game.Picture("animal-newborn");
        game.Agree();

        game.Restart();
        game.Click(game.Thing(Rabbit));
        game.Run(1);
        game.Picture("animal-menu");
        var menu = game.Host.World.Find<AnimalContextMenu>()!;
        // The time until it is grown is kept as text. It must read differently 1.5 seconds later,
        // which shows that the menu counts down while it is open.
        var left = menu.AdultTime.Content;
        game.Run(1.5);
        Assert.NotEqual(left, menu.AdultTime.Content);
        Assert.Equal((3, true, "9"), (menu.LevelBadge.Level, menu.LevelBadge.IsShiny, menu.Popularity.Content));
        Assert.NotNull(Of(game.Thing(Rabbit)).Figure!.FindBelow<ParticleEmitter>());
        // A click on the male sign makes the rabbit female, which is checked after the move and
        // the restart.
        game.Click("icon_male_small");

        game.Click(game.Thing(Rabbit));
        game.Click("icon_drehen_verschieben");
        // The camera goes to the rabbit first.
        game.Run(1.5);
        game.LookAt(31, 32);
        game.Click(31, 32);
        game.Click("ConfirmButton");
        game.Agree();
        game.Restart();
        var rabbit = Of(game.Thing(Rabbit));
        // Row 28 is that of the enclosure added in Start, so the rabbit belongs to its new home
        // and not just to a new cell.
        Assert.Equal((Gender.Female, 28), (rabbit.Data.Gender, rabbit.Home!.DataProvider.Data.cell_y));

        game.Click(rabbit.Owner);
        game.Click("icon_back_to_inventory");
        game.Agree();
        game.OpenWarehouse();
        game.Drag("Rabbit", 30, 43);
        game.Click("ConfirmButton");
        game.Restart();
        // How much is left depends on how long the steps before took, hence a range. What counts
        // is that the stay in the warehouse has neither ended the childhood nor begun it anew.
        Assert.InRange(Of(game.Thing(Rabbit)).Data.AdultTime!.GetRemainingSeconds(), 400, 595);

        var xp = game.Xp;
        game.Click(game.Thing(Rabbit));
        game.Click("icon_free_animal");
        game.Popup<SellAnimalFromContextMenuNotification>();
        game.Picture("animal-parting");
        game.Click("Set free");
        game.Answer("Yes");
        game.Run(3);
        // Sends what is still waiting, so that setting the rabbit free has reached the server
        // before the count.
        game.SendBatch();
        // Freedom brings 8 points, and the rabbit is neither in the park nor back in the
        // warehouse.
        Assert.Equal((xp + 8, 0, 0), (game.Xp, game.Things(Rabbit).Count, game.Held(Rabbit)));
    }

    [Fact]
    public void Of_two_animals_put_away_in_a_row_each_is_as_rested_as_it_was_when_it_left()
    {
        // No path leads there. Else visitors would leave as well, and the server would hear of that in between.
        game.Start(player => player.Level(10).Watered().Enclosure("enclosure_grass_small", 52, 20, Rabbit)
            .Place<StoredAnimal>(Rabbit, 56, 24, tired => tired.BreedingCooldown = game.Now.AddSeconds(30)).Needing());
        // Things lists them in the order in which Start placed them: first the one that came with
        // the enclosure, then the one with 30 seconds of rest to go.
        var (rested, tired) = (game.Things(Rabbit)[0], game.Things(Rabbit)[1]);
        game.Until(() => Of(tired).Data.BreedingCooldown!.GetRemainingSeconds() < 8, "it has nearly rested");
        // A batch has just left: the next one takes both along.
        game.Service<IBatchManager>().ExecuteBatch();
        PutAway(rested);
        // Less than 8 seconds were left, so the second rabbit finishes its rest between the two
        // clicks, while the first command still waits in the batch. The server hears of both at
        // once, but must judge them by their own times.
        game.Run(8);
        PutAway(tired);
        game.Agree();
        // One stack of two: both count as equally rested. Single fails if they lie in separate
        // stacks.
        Assert.Equal(2, Assert.Single(game.Stock.GetProducts(), static stack => $"{stack.ProductId}" == $"product_{Rabbit}").Count);

        void PutAway(GameEntity rabbit)
        {
            game.Click(rabbit);
            game.Click("icon_back_to_inventory");
        }
    }

    [Fact]
    public void An_animal_moves_into_an_enclosure_that_was_set_down_a_moment_ago()
    {
        // Completed is true, so the enclosure stands ready as soon as it is set down and only the
        // path is still open.
        game.Start(player => player.Level(5).With<Stock>(stock =>
            stock.Add($"product_{Steppe}", 1, game.Now, info: new BuiltEnclosure(Completed: true, null, 0, 0, null))));
        game.TakeOut(Steppe, 28, 28);
        // The server hears with the next tick that a path leads there.
        var ticked = false;
        // Confirming right after a tick leaves the longest time until the next one. The
        // subscription ends with the wait.
        using (game.Service<IMessageBus>().Subscribe<GameTickMessage>(_ => ticked = true))
            game.Until(() => ticked, "the park's clock ticks");
        game.Click("ConfirmButton");
        var home = game.Thing(Steppe);
        game.TakeOut(Fennec, home.Spatial.CenterCell.X, home.Spatial.CenterCell.Y);
        // Makes sure that the case is the one meant: the game does not yet know of the path, and
        // the fennec must be let in all the same.
        Assert.False(home.GetModule<IPathConnectionModule>()!.IsConnected);
        game.Click("ConfirmButton");
        Assert.Equal(0, game.Held(Fennec));
    }

    [Fact]
    public void Another_species_moves_in_without_a_question_unless_there_is_food_to_throw_away()
    {
        // The trough was last filled for goats but holds no charges, so nothing would be lost and
        // the first of the two rabbits moves in unasked.
        game.Start(player => player.Level(10).Stock(Rabbit, 2)
            .Place<EnclosureObject>("object_trough_grass", 28, 45, rack => rack.ChargedAnimalId = "animal_goat"));
        game.TakeOut(Rabbit, 31, 42);
        game.Click("ConfirmButton");
        Assert.Equal(1, game.Held(Rabbit));

        // Now three charges of goat food are in it. The second rabbit would spoil them, so the
        // game has to ask first.
        game.Restart(static player => player.With(static him =>
            (him.Park.EnclosureObjects[0].Charges, him.Park.EnclosureObjects[0].ChargedAnimalId) = (3, "animal_goat")));
        game.TakeOut(Rabbit, 31, 42);
        game.Click("ConfirmButton");
        game.Answer("Yes");
        Assert.Equal(0, game.Held(Rabbit));
    }

    [Fact]
    public void An_animal_without_its_enclosure_goes_to_the_warehouse_and_an_unknown_one_stays_on_the_server()
    {
        game.NeedNotAgree("the game can't show it", "animal_dodo");
        // Three rabbits go wrong in different ways: one names an enclosure that does not exist,
        // one a species that the game does not know, and one stands in column 900.
        game.Start(player => player.Level(10).Place<StoredAnimal>(Rabbit, 29, 42, lost => lost.EnclosureInstanceId = "gone")
            .Place<StoredAnimal>(Rabbit, 30, 42, unknown => unknown.AnimalId = "animal_dodo")
            .Place<StoredAnimal>(Rabbit, 31, 42, astray => astray.CellX = 900));
        game.Run(4);
        game.Pass(TimeSpan.FromHours(3));
        game.Restart();
        // The first and the third are the two in the warehouse. The unknown one is not shown, but
        // the server still has it, which is the one counted below.
        Assert.Equal((0, 2), (game.Things(Rabbit).Count, game.Held(Rabbit)));
        Assert.Equal(1, game.OnServer(player => player.Park.Animals.Count));
    }

    [Fact]
    public void A_new_toy_comes_ready_draws_the_animals_and_meets_the_need_that_waited()
    {
        // The need for play is due at once, and no toy is there yet to meet it.
        game.Start(player => player.Level(12).Stock("object_toy_grass").Place(Rabbit, 29, 42)
            .With(stored => stored.Park.Enclosures[0].PlayTime = stored.Now));
        var rabbit = Of(game.Thing(Rabbit));
        game.Until(() => rabbit.HasOpenNeed, "the rabbit to be bored");
        var toy = game.Build("object_toy_grass", 31, 44).GetModule<EnclosureObjectDataProvider>()!;
        // The toy arrives fully charged and the waiting rabbit uses up one charge: if it gains 5,
        // then 4 are left.
        Assert.Equal((false, toy.GetChargeGain() - 1), (rabbit.HasOpenNeed, toy.Data.Charges));
        Assert.NotNull(rabbit.EnclosureEntity!.GetModule<EnclosureStageModule>()!.Stage.GetTracker("enclosureObjectAdded"));
        game.Run(3);
        game.Picture("toy-placed");
    }

    [Fact]
    public void A_patient_in_the_warehouse_does_not_hide_that_no_more_can_be_bought()
    {
        // Stock with a count of 0 makes the plain entry that the next step looks up, since Plain
        // must not give null there. The patient is a second entry beside it, so one rabbit is in
        // the warehouse although no plain one is.
        game.Start(player => player.Level(9).Coins(900).Place(Rabbit, 29, 42).Watered().Stock(Rabbit, 0).With<Stock>(stock =>
        {
            stock.Plain($"product_{Rabbit}")!.BuyCount = 99;
            stock.Add($"product_{Rabbit}", 1, game.Now, info: new StoredInfo { IsRehab = true });
        }));
        game.OpenShop("Animals", "Meadow");
        game.Player.Point(game.Card(Rabbit).FilledState.ToPixels(new(20, 20)));
        game.Until(() => game.Host.World.Find<ProductToolTip>() is not null, "its card");
        Assert.False(game.Host.World.Find<ProductToolTip>()!.CardView.CountDisplay.Object.ActiveSelf);
        game.Drag("Rabbit", 30, 43);
        game.Run(0.5);
        Assert.True(game.Shows("You can't have more of these yet"));
        Assert.False(game.CanClick("ConfirmButton"));
        game.Click("CancelButton");
        game.Run(1);
        game.CloseWindow();

        // The same limit must also be told to a player who comes by way of the animal's menu
        // instead of the shop.
        game.Click(game.Thing(Rabbit));
        game.Click("icon_shop_orange");
        game.Until(() => game.Shows("Limit reached"), "he is told when he wants another one");
        game.Answer("OK");
    }

    /// <summary>
    /// Only for animals: another entity has no such module, and the null would show up as an
    /// exception where the result is used.
    /// </summary>
    private static AnimalDataProvider Of(GameEntity animal) => animal.GetModule<AnimalDataProvider>()!;
}
