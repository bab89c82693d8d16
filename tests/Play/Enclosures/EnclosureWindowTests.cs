/*
 * Plays through the information window of an enclosure, with its pages for objects and animals,
 * and through the choice of floors that starts from the enclosure's menu. The properties Enclosure
 * and Window look up the current state on every use, so they stay right when a window closes or
 * the game restarts. Open and OpenFloors lead in from the park, and GiveUpPlacing leads back from
 * a placement that the window began. Floors are tried on the enclosure itself, so several tests
 * check that leaving without confirming undoes the trial.
 */
using Halvorn.Core.Input;
using Halvorn.Core.Messages;
using Halvorn.Engine.Input;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Enclosures.Extensions;
using Halvorn.Fennic.Features.Enclosures.Info;
using Halvorn.Fennic.Features.Enclosures.Objects;
using Halvorn.Fennic.Features.Enclosures.Views;
using Halvorn.Fennic.Features.Popularity;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Progress.Levels;
using Halvorn.Fennic.Progress.SeasonPass.Shop;
using Halvorn.Fennic.Server.Features.Enclosures;
using Halvorn.Fennic.Server.Features.Warehouse;
using Halvorn.Tests.Play.Events;
using Halvorn.Tests.Play.Placing;
using Halvorn.Tests.Play.Shop;
using UpgradedShelter = Halvorn.Fennic.Server.Features.Enclosures.EnclosureObjectUserProductInfo;

namespace Halvorn.Tests.Play.Enclosures;

public sealed class EnclosureWindowTests : PlayTest
{
    private const string Meadow = "enclosure_grass_small", Rabbit = "animal_rabbit", Flowers = "enclosure_ground_grass_flowers";
    private const int X = PreparedEnclosures.MeadowX, Y = PreparedEnclosures.MeadowY;

    private EnclosureDataProvider Enclosure => game.Thing(Meadow).GetModule<EnclosureDataProvider>()!;

    /// <summary>
    /// Null while there is no such window, which the tests also use to wait for it to close.
    /// </summary>
    private EnclosureWindow? Window => game.Host.World.Find<EnclosureWindow>();

    [Fact]
    public void The_window_shows_what_is_in_an_enclosure_and_leads_to_more()
    {
        // The trough is the one object placed here that has an entry of its own on the objects
        // page, which explains the single true below.
        game.Start(player => player.Level(12).Coins(5000).Watered()
            .Furnished(X, Y, Rabbit, Rabbit, "object_deco_grass_1", "object_trough_grass"));
        Open();
        game.PictureOfProducts("enclosure-window-objects");
        Assert.Equal($"{Enclosure.DecoRoom}", Window!.PageObjects.OccupiedDecoCells.Content);
        Assert.Equal([true, false, false, false], Objects().Select(entry => entry.Placed));
        game.Click("Place");
        game.Run(0.6);
        // The trough is there already, so the first "Place" belongs to the next entry, the one for
        // drinking.
        Assert.Equal(EnclosureObjectType.Drinking, game.Ghost.GetModule<EnclosureObjectDataProvider>()!.Template.Type);
        // The ghost has not been carried anywhere: the window has to begin the placement at a spot
        // that is allowed.
        Assert.True(game.CanClick("ConfirmButton"));
        GiveUpPlacing();

        game.Click("Animals");
        game.PictureOfProducts("enclosure-window-animals");
        var popularity = game.Things(Rabbit).Sum(rabbit => rabbit.GetModule<IPopularityGranter>()!.Popularity);
        Assert.Equal(("Rabbit", $"{popularity}"), (Window.PageAnimals.AnimalName.Content, Window.PageAnimals.Popularity.Content));
        game.Click("AnimalCard");
        // Both are awaited, as the card has to open the menu of the rabbit and close the window.
        game.Until(() => game.Host.World.Find<AnimalContextMenu>() is not null && Window is null, "the rabbit's menu");
        game.Player.Press(Key.Escape);

        Open("Animals");
        game.Click("Move in");
        game.Run(0.6);
        Assert.Equal(Rabbit, game.Ghost.GetModule<AnimalDataProvider>()!.TemplateName);
        GiveUpPlacing();

        // The window comes back on the page from which the placing began, not on the first one.
        Assert.True(Window!.PageAnimals.Object.ActiveSelf);
        game.Click("Extend");
        Assert.IsType<EnclosureExtensionInputMode>(game.Service<IInputManager>().GetCurrentInputMode());
        // Leaves the extension mode again, so that the next click in the park opens the menu.
        game.Click("CancelButton");

        Open();
        game.Click("To the shop");
        game.Until(() => game.ShopWindow is { IsOpen: true }, "the shop");
        game.PictureOfProducts("enclosure-window-shop");
        Assert.NotNull(game.Card("object_deco_grass_1"));
    }

    [Fact]
    public void Of_several_shelters_in_the_warehouse_the_best_is_placed()
    {
        const string Shelter = "object_lair_grass";
        // Three shelters are in stock: a plain one, then stage 2, then stage 1. The best is
        // neither the first nor the last, so taking either end of the list would fail.
        game.Start(player => player.Level(12).Watered().Furnished(X, Y, Rabbit).Stock(Shelter).With<Stock>(stock =>
        {
            foreach (var stage in (int[])[2, 1])
                stock.Add($"product_{Shelter}", 1, game.Now, info: new UpgradedShelter(stage, []));
        }));
        Open();
        Window!.Place($"product_{Shelter}");
        game.Run(0.6);
        game.Click("ConfirmButton");
        game.Restart();
        // Read after the restart, so the stage has to have gone from the stock into the stored
        // shelter. Two of the three are left.
        Assert.Equal(2, game.Thing(Shelter).GetModule<EnclosureObjectDataProvider>()!.Data.UpgradeStage);
        Assert.Equal(2, game.Held(Shelter));
    }

    [Fact]
    public void The_meadow_of_the_hospital_has_no_shelter_and_cannot_be_extended()
    {
        (game.Language, game.Size) = ("DE", (1024, 768));
        game.Start(player => player.Level(22).Park("park_zaz_rehab"));
        game.Go("park_zaz_rehab");
        game.Thing("enclosure_rehab_stage").GetModule<EnclosureDataProvider>()!.ShowInfoScreen();
        game.Until(() => Window is { IsOpen: true }, "the window");
        game.PictureOfProducts("enclosure-window-hospital");
        Assert.False(game.Shows("Erweitern"));
        // The 28 is the hospital meadow's space for objects before any land is added.
        Assert.True(game.Shows("0/28"));
        Assert.All(Objects(), entry => Assert.True(!entry.MayPlace && $"{entry.Product.Id}".Contains("rehab")));
        // Without templates for a shelter, the page has nothing to offer for it.
        Assert.Empty(Window!.PageObjects.GetTemplatesForEnclosureObjectType(EnclosureObjectType.Lair));
        game.Click("Tiere");
        game.PictureOfProducts("enclosure-window-patients");
        Assert.False(Window.PageAnimals.EmptyBreedingInfo.Object.ActiveSelf);
    }

    [Fact]
    public void A_floor_that_is_tried_stays_only_if_it_is_confirmed()
    {
        // Filled while the player is prepared and kept for the direct call at the end, which the
        // windows of the game do not offer.
        EnclosureGrounds server = null!;
        game.Start(player => server = player.Level(5).Features("seasonpass").Watered().Stock(Flowers)
            .Furnished(X, Y, Rabbit).Feature<EnclosureGrounds>());
        // The sixth level brings another flower meadow.
        new GrantFreeXpCommand(290).Execute();
        // The floor won with the level joins the one in stock, which makes 2.
        game.Popup<LevelUpNotification>();
        game.PictureOfProducts("enclosure-floors-won");
        game.Answer("OK");
        OpenFloors();
        game.Click("Flower meadow");
        game.PictureOfProducts("enclosure-floors");
        // The floor is already on the enclosure while it is being tried, before anything is paid
        // or stored.
        Assert.Equal("grass_flowers", Enclosure.GroundDef?.TemplateId);
        game.Click("Lay it");
        game.Until(() => game.CanClick("OK"), "the question");
        // The first Escape closes the question and the second leaves the choice of floors. Time
        // runs in between, so that the two do not fall together.
        game.Player.Press(Key.Escape);
        game.Run(0.6);
        game.Player.Press(Key.Escape);
        game.Run(0.6);
        // Null means that the enclosure has no floor of its own again, and both flower meadows are
        // still in stock.
        Assert.Equal((null, 2), (Enclosure.GroundDef, game.Held(Flowers)));

        OpenFloors();
        // The second round lays the floor that is there already and must not cost another: of 2 in
        // stock, 1 is left and not 0.
        for (var i = 0; i < 2; i++)
        {
            game.Click("Flower meadow");
            game.Click("Lay it");
            game.Answer("OK");
        }

        game.Restart();
        Assert.Equal(("grass_flowers", 1), (Enclosure.GroundDef?.TemplateId, game.Held(Flowers)));
        OpenFloors();
        // The usual one is had as often as he likes.
        const string UsesOneUp = "Lay this floor? It is used up, and the old one is gone.";
        const string IsFree = "Lay this floor? The old one is gone then.";
        // Going back to the usual floor is free, but laying flowers uses up the last one. The
        // stock is then empty, which is why the shop is offered below.
        foreach (var (floor, question) in ((string, string)[])[("Meadow", IsFree), ("Flower meadow", UsesOneUp), ("Meadow", IsFree)])
        {
            game.Click(floor);
            game.Click("Lay it");
            game.Until(() => game.Shows(question), question);
            game.Answer("OK");
        }
        game.PictureOfProducts("enclosure-floors-free");
        game.Click("Flower meadow");
        game.Click("To the shop");
        game.SeeWindow(nameof(SeasonPassShopWindow));
        // Going to the shop ends the trial of the flowers, and the floor laid last is back. It is
        // "grass" and no longer null, because it was laid by choice.
        Assert.Equal("grass", Enclosure.GroundDef?.TemplateId);

        var id = Enclosure.Id;
        // The server has to refuse a floor that does not belong to this kind of enclosure, even if
        // asked without the window.
        game.Refuses("no floor for", player => server.ApplyEnclosureGround(player, id, "ice_aurora", ""));
    }

    [Fact]
    public void Who_was_trying_a_floor_when_the_run_ended_can_put_enclosures_away_in_the_next()
    {
        game.Start(player => player.Level(12).Watered());
        OpenFloors();
        game.Click("Flower meadow");
        // The run ends in the middle of a trial, with the floor neither laid nor given up. Nothing
        // of that may keep the enclosure from being put away afterwards.
        game.BreakDown();
        game.Run(0.6);
        game.Click(X + 7, Y);
        game.Click("icon_back_to_inventory");
        game.Answer("Yes");
        game.Until(() => game.Held(Meadow) == 1, "it is in the warehouse");
    }

    [Fact]
    public void While_a_floor_is_chosen_the_menu_still_leads_to_the_window()
    {
        game.Start(player => player.Level(12).Watered());
        OpenFloors();
        // The check is in Open itself, which fails if the window does not appear while the floors
        // are still being chosen.
        Open();
    }

    [Fact]
    public void Who_is_too_new_for_the_season_is_told_when_its_floors_can_be_had()
    {
        // Level 5 without the season feature, so the way to the shop ends in a message.
        game.Start(player => player.Level(5).Watered());
        OpenFloors();
        game.Click("Flower meadow");
        game.Click("To the shop");
        game.Until(() => game.Shows("The season and its quiz open with a task at level 22."), "he is told");
        game.Answer("OK");
        // The trial is undone here as well, although the shop did not open.
        Assert.Null(Enclosure.GroundDef);
    }

    [Fact]
    public void The_sign_of_a_home_park_is_not_shown_at_a_neighbours()
    {
        game.Start(player => player.Level(12).Features("worldmap"));
        var sign = game.Host.World.Find<BuffedParkInfo>()!;
        Assert.Equal((true, "tt_menu_buffed_park_main_text"), (sign.Sign.Active, sign.ToolTip.TextLocaKey));
        // Published directly, in place of a visit over the world map. The sign was looked up
        // before, so the same object is checked on both sides of the change.
        game.Service<IMessageBus>().Publish(new SwitchToOtherUserParkMessage(this, game.Neighbours[0], InstanceType.Friend));
        game.Until(() => game.Service<IInstanceManager>() is { IsOwn: false, Switching: false }, "the neighbour's park");
        Assert.False(sign.Sign.Active);
    }

    /// <summary>
    /// OfType leaves out cells that hold no data or data of another kind, so the entries counted
    /// are those that are filled.
    /// </summary>
    private IEnumerable<EnclosureObjectCollectionData> Objects() =>
        Window!.Object.FindAllBelow<EnclosureObjectCollectionViewModel>().Select(cell => cell.Data).OfType<EnclosureObjectCollectionData>();

    private void Open(string? tab = null)
    {
        // Gives an earlier window or menu time to go, so that the click reaches the enclosure.
        game.Run(0.6);
        game.Click(X + 7, Y);
        game.Click("icon_info");
        game.Until(() => Window is { IsOpen: true }, "the window");
        if (tab is not null) game.Click(tab);
    }

    private void GiveUpPlacing()
    {
        game.Player.Press(Key.Escape);
        // A placement begun from the window returns to it, and the tests go on from there without
        // calling Open.
        game.Until(() => Window is { IsOpen: true }, "the window again");
    }

    private void OpenFloors()
    {
        game.Click(X + 7, Y);
        game.Click("GroundButton");
    }
}
