/*
 * Plays through what happens to a whole enclosure: its pin and menu, the way into shop and
 * warehouse, storing and selling, calling a zookeeper, loading damaged records, the view into a
 * tank and growing with the land. A test describes the stored player to game.Start or
 * game.Restart, acts by clicks, and then reads the modules of the entities, the texts on the
 * screen or the stock. A restart between acting and checking shows that a result was stored and
 * not just displayed. OpenMenu, Marks and Offered at the end are shared by the tests.
 */
using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Core.Entities.Modules;
using Halvorn.Core.Input;
using Halvorn.Core.Spatial;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Input;
using Halvorn.Fennic.Agents;
using Halvorn.Fennic.Agents.Jobs;
using Halvorn.Fennic.Features.Employees;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Extensions;
using Halvorn.Fennic.Features.Popularity;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Features.Shop.Selling;
using Halvorn.Fennic.Input.FrontView;
using Halvorn.Fennic.Input.Park;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Rendering.Grounds;
using Halvorn.Fennic.Server.Features.Animals;
using Halvorn.Fennic.Server.Features.Enclosures;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Fennic.Ui.Sprites;
using Halvorn.Tests.Play.Events;
using Halvorn.Tests.Play.Placing;
using Halvorn.Tests.Play.Shop;
using Halvorn.Tests.Play.Warehouse;
using static Halvorn.Tests.Play.Enclosures.PreparedEnclosures;

namespace Halvorn.Tests.Play.Enclosures;

public sealed class EnclosureTests : PlayTest
{
    private const string Meadow = "enclosure_grass_small", Steppe = "enclosure_steppe_small", Forest = "enclosure_forest_small";
    private const string Rabbit = "animal_rabbit", Fennec = "animal_fennec", Clover = "object_deco_grass_1";

    [Fact]
    public void Before_the_shop_opens_the_pin_of_an_empty_enclosure_tells_when_that_is()
    {
        // Set before the start, so that the game comes up with its shop still closed.
        game.Tutorial = true;
        game.Start();
        game.ClickPin(game.Thing(Meadow));
        game.Until(() => game.Shows("The shop opens once your first animal has been fed."), "he is told");
        game.Picture("enclosure-pin-locked");
        game.Answer("OK");
        // The pin answers with the message in place of the shop, so no shop window may have been
        // opened behind it.
        Assert.Null(game.ShopWindow);
    }

    [Fact]
    public void The_pin_of_an_empty_enclosure_and_the_menu_of_a_full_one_lead_to_what_belongs_into_it()
    {
        game.Start(player => player.Level(12).Watered().Place(Steppe, 28, 28));
        game.Until(() => TestGame.PinOf(game.Thing(Steppe)) is not null, "the pin that asks for an animal");
        // Leaves the warehouse filtered to enclosures. The pin has to get past this filter, or the
        // fennec would be missing from the list although it is in stock.
        var filter = game.OpenWarehouse().FilterUI;
        filter.AddGroup(filter.FilterButtons.Single(static group => group.Category == ShopCategory.Enclosure));
        game.CloseWindow();
        game.ClickPin(game.Thing(Steppe));
        game.Until(() => game.WarehouseWindow is { IsOpen: true }, "the warehouse, where the fennec waits");
        Assert.Contains(game.WarehouseWindow!.Listed, static stack => stack.ProductId == $"product_{Fennec}");
        game.Player.Press(Key.Escape);
        game.Run(0.5);
        // The same kind of pin leads elsewhere here: to the warehouse for the steppe, where the
        // fennec waits, and to the shop for the meadow.
        game.ClickPin(game.Thing(Meadow));
        game.Until(() => game.ShopWindow is { IsOpen: true }, "the shop");
        // Superset takes the expected part first: the shop has to offer at least these three and
        // may offer more.
        Assert.Superset(new HashSet<string> { Rabbit, "animal_goat", Clover }, Offered(Meadow));
        Assert.DoesNotContain(Meadow, Offered(Meadow));

        game.Restart(player => player.Furnished(MeadowX, MeadowY, Rabbit, Rabbit, Clover));
        OpenMenu(MeadowX, MeadowY);
        game.PictureOfProducts("enclosure-menu");
        // The pin asks for an animal, so it has to be gone once rabbits live here.
        Assert.Null(TestGame.PinOf(game.Thing(Meadow)));
        Assert.All(["Rabbit", "Animals: 2 of 8", "2/4"], words => Assert.True(game.Shows(words), words));
        // The 2 is what the one clover grants, and the rest is the sum over both rabbits.
        var popularity = 2 + game.Things(Rabbit).Sum(rabbit => rabbit.GetModule<IPopularityGranter>()!.Popularity);
        Assert.Equal($"{popularity}", game.Host.World.Find<EnclosureContextMenu>()!.Popularity.Content);
        game.Click("icon_shop_orange");
        game.PictureOfProducts("enclosure-shop");
        Assert.NotNull(game.Card(Rabbit));
        Assert.Equal(["EnclosureObjectView 0/3"], Marks("object_lair_grass"));
        Assert.Equal(["EnclosureDecoProductView +2"], Marks(Clover));
        Assert.Equal(["EnclosureProductView 36"], Marks("enclosure_grass_large"));
        Assert.Equal(["AnimalProductView 2"], Marks(Rabbit));
        // The goat that was offered to the empty meadow is no longer on offer: with rabbits
        // inside, rabbits are the one kind of animal left.
        Assert.Equal([Rabbit], Offered(Meadow).Where(thing => thing.StartsWith("animal_")));
        Assert.Equal(["object_toy_grass"], Offered(Meadow).Where(thing => thing.StartsWith("object_toy_")));
    }

    [Fact]
    public void An_enclosure_comes_back_from_the_warehouse_as_it_went_and_is_sold_without_what_is_in_it()
    {
        // The extension at 0, 8 adds land below the first 8 rows, and the 3 charges left on the
        // toy are what brings up the warning when the enclosure is put away.
        game.Start(player => player.Level(12).Watered()
            .Enclosure(Forest, 28, 24, "animal_deer", "object_deco_forest_1").Extended((0, 8))
            .With(stored => stored.Park.Enclosures[^1].Ground = "grass_flowers")
            .Place<EnclosureObject>("object_toy_forest", 30, 32, toy => toy.Charges = 3));
        // Copied before the enclosure goes, because it is compared with the cells of another
        // entity after the restart.
        var shape = game.Thing(Forest).Spatial.OccupiedCells.ToHashSet();
        OpenMenu(28, 24);
        game.Click(Icons.ICON_BACK_TO_INVENTORY);
        game.Until(() => game.Shows("Not used up yet"), "the warning of the charges");
        game.Answer("Yes");
        // Enclosure, animal, decoration and toy are stored as separate things, one of each.
        Assert.All([Forest, "animal_deer", "object_deco_forest_1", "object_toy_forest"], thing => Assert.Equal(1, game.Held(thing)));

        game.Restart();
        game.OpenWarehouse();
        game.PictureOfProducts("enclosure-stored");
        game.Player.Press(Key.Escape);
        // Built at the same corner as before, since the occupied cells are compared as places in
        // the park and not relative to the enclosure.
        var again = game.Build(Forest, 28, 24);
        var record = again.GetModule<EnclosureDataProvider>()!.Data;
        Assert.Equal(shape, again.Spatial.OccupiedCells.ToHashSet());
        Assert.Equal((1, 20, 6, "grass_flowers"), (record.Extensions, record.Space, record.DecoSpace, record.groundMat));
        // An enclosure from the warehouse stands finished at once and does not become a building
        // site again.
        Assert.Null(record.CompletionTime);

        game.Restart(player => player.Furnished(28, 24, "animal_deer"));
        var coins = game.Balance();
        OpenMenu(28, 24);
        game.Click(Icons.ICON_SELL_FROM_PARK);
        // The card shows the animal space of the extended enclosure, the same 20 as in the record
        // above, so the extension is sold with it.
        Assert.Equal("20", game.Popup<SellItemFromParkNotification>().CardView.SpaceDisplay.Value.Content);
        game.Answer("Sell");
        // The enclosure is sold and not stored, hence 0. The deer are 2 because one was still in
        // the warehouse from the first half and the one inside is sent there by the sale.
        Assert.Equal((0, 2), (game.Held(Forest), game.Held("animal_deer")));
        Assert.True(game.Balance() > coins);
    }

    [Fact]
    public void The_nearest_zookeeper_is_called_and_without_any_there_is_no_button()
    {
        game.Start(player => player.Watered());
        var meadow = game.Thing(Meadow);
        // Asked for before anybody is hired, as the button depends on there being a zookeeper.
        var buttons = meadow.GetModule<EnclosureDataProvider>()!.GetButtonConfig();
        Assert.DoesNotContain(buttons, button => button.Icon == Icons.ASSIGN_ZOOKEEPER);

        // They stand in one column, so rows alone decide the distance. The zookeeper in row 34 is
        // nearer to the meadow than the one in row 22, and the gardener in row 42 must not be
        // called wherever he stands.
        AgentModule[] staff = [Hire("employee_zookeeper", 22), Hire("employee_zookeeper", 34), Hire("employee_gardener", 42)];
        OpenMenu(MeadowX, MeadowY);
        game.Click(Icons.ASSIGN_ZOOKEEPER);
        Assert.Equal([false, true, false], staff.Select(person => person.ContainsJob<ZookeeperJob>()));

        // Puts an employee together by hand and adds him to the entity manager of the meadow, so
        // that he is found in the same world. The modules are in place before the entity is added.
        AgentModule Hire(string profession, int row)
        {
            var person = new GameEntity { Renderer = new SpriteRenderModule { Layer = SilentEntityManager.LAYER_AGENT } };
            person.Spatial = new SimpleSpatialModule(person);
            person.Spatial.MoveTo(37, row);
            person.AddModule(new EmployeeDataProvider(new(), new() { employee_id = profession }));
            person.AddModule(new AgentModule());
            meadow.EntityManager.AddEntity(person);
            return person.GetModule<AgentModule>()!;
        }
    }

    [Fact]
    public void Damaged_records_cost_a_thing_its_place_and_never_an_animal()
    {
        // A strip of 12 by 1 cells, which is no shape that the small steppe enclosure can have,
        // even with its extension.
        var narrow = new CellSet(0, 0, 12, 1);
        // Four kinds of damage at once: a wrong shape and an unknown ground for the steppe, a
        // rabbit whose enclosure does not exist, and cells for the meadow that cannot be read as
        // its shape.
        game.Start(player => player
            .Place(Steppe, 28, 24).Extended((0, 8)).Place(Fennec, 30, 26).Place("object_trough_steppe", 29, 33)
            .With(stored => (stored.Park.Enclosures[^1].Cells, stored.Park.Enclosures[^1].Ground) = (EnclosureShape.Write(narrow), "lava"))
            .Place<Animal>(Rabbit, 29, 42, rabbit => rabbit.EnclosureInstanceId = "0123456789abcdef01234567")
            .Furnished(MeadowX, MeadowY, Clover, Clover, Clover, Clover)
            .With(stored => stored.Park.Enclosures[0].Cells = Convert.ToBase64String([1, 0, 0, 0, 8, 8, 1])));

        // The steppe falls back to its first 8 by 8 cells, which is 64, and loses the extension.
        Assert.Equal(64, game.Thing(Steppe).Spatial.OccupiedCells.Count);
        Assert.Same(game.Thing(Steppe), game.Thing(Fennec).GetModule<IEnclosureObjectModule>()!.EnclosureEntity);
        // Rows 24 to 31 remain of the steppe. The fennec in row 26 keeps its place, while the
        // trough in row 33 stood on the lost extension and goes to the warehouse. The homeless
        // rabbit goes there too, and the four clovers stay.
        Assert.Equal((1, 1, 4), (game.Held(Rabbit), game.Held("object_trough_steppe"), game.Things(Clover).Count));
        game.LookAt(31, 34);
        game.Picture("enclosure-damaged");

        // Sent first, so that the server's record is read after the game has reported to it.
        game.SendBatch();
        Assert.Equal(EnclosureShape.Write(new(0, 0, 8, 8)), game.OnServer(player => player.Park.Enclosures[0].Cells));
    }

    [Fact]
    public void The_aquarium_is_entered_by_its_house_and_a_tank_is_seen_from_the_front()
    {
        // Both parks are owned, but the player has no terrarium, which makes that way end in a
        // message.
        game.Start(player => player.Level(35).Park("park_aqua").Park("park_terra").Features("parkterra")
            .Place("building_aquarium", 24, 24));
        game.Click(game.Thing("building_aquarium"));
        game.Run(0.6);
        game.Picture("house-menu");
        Assert.False(game.Shows(Icons.ICON_SELL_FROM_PARK));
        game.Click("icon_transport_park_terra");
        game.Until(() => game.Shows("No terrarium yet"), "the reason");
        game.Answer("OK");

        game.Click(game.Thing("building_aquarium"));
        game.Click("icon_transport_park_aqua");
        // The tank may exist while the change of parks is still under way, so both have to be
        // waited for before clicking.
        game.Until(() => game.Things("enclosure_aqua_fresh").Count > 0 && !game.Service<IInstanceManager>().Switching, "the aquarium");
        game.WaitForPlayer();
        var rig = ParkInputComponent.Instance.CameraComponent.Rig;
        // Kept from before the front view, as the camera has to be moved from this height and
        // returned to it.
        var height = rig.Position.Y;
        game.Click(game.Thing("enclosure_aqua_fresh"));
        game.Click("icon_aquarium_frontview");
        game.Run(1.5);
        game.Picture("tank-from-the-front");
        Assert.IsType<FrontViewInputMode>(game.Service<IInputManager>().GetCurrentInputMode());
        // The view shifts the camera by half of EnclosureFloor. The last argument is a tolerance,
        // since the height is the result of a movement.
        Assert.Equal(height + ParkHeights.EnclosureFloor / 2, rig.Position.Y, 0.01f);
        Assert.False(game.CanClick("MenuToggleButton"));
        game.Click("Close");
        game.Until(() => game.CanClick("MenuToggleButton"), "the buttons to be back");
        Assert.Equal(height, rig.Position.Y, 0.01f);
    }

    [Fact]
    public void The_meadow_of_the_hospital_grows_with_the_land()
    {
        game.Start(player => player.Level(22).Coins(50_000).Park("park_zaz_rehab"));
        game.Go("park_zaz_rehab");
        var meadow = game.Thing("enclosure_rehab_stage").GetModule<EnclosureDataProvider>()!;
        // In order: cells, space for animals, for objects and for decorations. Size reads the
        // module anew on every call, so the same meadow can be measured again after the land is
        // bought.
        Assert.Equal((32 * 32, 60, 28, 20), Size());
        Assert.Equal(["icon_shop_orange"], meadow.GetButtonConfig().Select(button => button.Icon).Except(["icon_info"]));

        var land = game.Service<IExtensionManager>();
        // Opens the purchase directly, without looking for the land on the map.
        land.ShowParkExtensionPopup(land.GetExtension(new("extension_rehab_01"))!);
        game.Answer("Yes");
        game.Until(() => land.HasUserExtension("extension_rehab_01"), "the land");
        // The land adds 16 by 16 cells, from 1024 to 1280, and raises the three spaces by 12, 6
        // and 4.
        Assert.Equal((32 * 32 + 16 * 16, 72, 34, 24), Size());
        game.LookAt(56, 34);
        game.Run(3);
        game.Picture("enclosure-hospital");

        (int, int, int, int) Size() =>
            (meadow.Owner.Spatial.OccupiedCells.Count, meadow.Data.Space, meadow.Data.EnclosureObjectSpace, meadow.Data.DecoSpace);
    }

    /// <summary>By the cell of its corner, where no animal is in the way.</summary>
    private void OpenMenu(int x, int y)
    {
        // A small enclosure is 8 cells wide, so x + 7 is the last column that still belongs to it.
        game.Click(x + 7, y);
        game.Run(0.6);
    }

    /// <summary>What stands in the corner of a card in the shop.</summary>
    private IEnumerable<string> Marks(string thing) => game.Card(thing).ProductViews
        .Where(view => view.Object.Active).Select(view => $"{view.GetType().Name} {view.Object.FindBelow<Text>()!.Content}");

    /// <summary>
    /// Cuts off the 8 letters of "product_", so that "product_animal_rabbit" becomes
    /// "animal_rabbit" and compares with the names above. As a set it has neither order nor
    /// duplicates.
    /// </summary>
    private HashSet<string> Offered(string enclosure) =>
        [.. game.Thing(enclosure).GetModule<EnclosureDataProvider>()!.ShopFilter(game.Shop.GetItems()).Select(item => $"{item.Id}"[8..])];
}
