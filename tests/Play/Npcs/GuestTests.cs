/*
 * Plays the life of guests in the park, from the warehouse over paths and the guest house to other
 * parks and neighbours. The tests act by clicks and keys where they can, then compare three views
 * of a guest: his data provider, the things in the park and the park's popularity. A guest
 * standing in the park counts 12 there, so a change of 12 tells whether Emil came or went. Guest,
 * Row and Click deal with Emil alone and expect exactly one of him. Several tests restart the game
 * to see what was really saved.
 */
using System.Numerics;
using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Input;
using Halvorn.Fennic.Features.Npcs;
using Halvorn.Fennic.Features.Npcs.Views;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Server.Features.Npcs;
using Halvorn.Fennic.Server.Features.Warehouse;
using Halvorn.Fennic.Ui.Pins;
using Halvorn.Tests.Play.Placing;
using Halvorn.Tests.Play.Shop;
using Halvorn.Tests.Play.Story;
using Halvorn.Tests.Play.Visitors;
using Halvorn.Tests.Play.Warehouse;

namespace Halvorn.Tests.Play.Npcs;

public sealed class GuestTests : PlayTest
{
    private const string Emil = "npc_grandpa", Lina = "npc_girl", Lounge = "building_npc_lounge", Jungle = "park_zaz_second";

    /// <summary>
    /// Asked for on each use, so that after a restart the tests talk to the service of the new
    /// game.
    /// </summary>
    private INPCManager Guests => game.Service<INPCManager>();
    /// <summary>
    /// Throws unless there is exactly one Emil, so it can't be used while he is in the warehouse.
    /// </summary>
    private NPCDataProvider Guest => Guests.GetNPCsByTemplateId(Emil).Single();
    private NPCWindow Window => game.Host.World.Find<NPCWindow>()!;

    [Fact]
    public void A_guest_walks_about_brings_gifts_and_keeps_his_name_and_his_count_in_the_warehouse()
    {
        game.Start(player => player.Level(16).Stock(Emil));
        // Taken while Emil is still in the warehouse: he adds 12 when set down and takes them
        // along when put away.
        var popularity = game.Popularity;
        game.OpenWarehouse();
        game.DragOut("Grandpa Emil");
        // A spot on the lawn, which is refused. Emil stays in hand, so the next click can try a
        // path.
        game.Click(30, 30);
        game.Until(() => game.Shows("Guests stand on paths"), "he hears why Emil can't stand on the lawn");
        game.Click(42, 38);
        game.Click("ConfirmButton");
        Assert.Equal(popularity + 12, game.Popularity);
        game.Until(() => HasPin(game.Thing(Emil)), "he has a gift with him");
        game.Run(4);
        game.Picture("guest-gift");
        game.ClickPin(game.Thing(Emil));
        game.Run(0.7);
        game.Picture("guest-giving");
        game.Agree();
        // One gift counted, none left to give, and the pin gone with it.
        Assert.Equal((1, false, false), (Guest.Data.RewardAmount, Guest.HasGift, HasPin(game.Thing(Emil))));

        game.Click(game.Thing(Emil));
        game.Run(1);
        game.Picture("guest-menu");
        // The angle brackets must come back unchanged, both in the picture and after the warehouse
        // and the restart.
        Guest.Rename("Emil <the Great>");
        game.Run(0.1);
        game.Picture("guest-named");
        game.Click("icon_back_to_inventory");
        game.Until(() => game.Things(Emil) is [], "he is in the warehouse");
        Assert.Equal(popularity, game.Popularity);

        game.Restart();
        Place(Emil);
        // Emil was put away and saved in between, so name and count must have travelled with the
        // item in the warehouse.
        Assert.Equal(("Emil <the Great>", 1, 1, false), (Guest.ShownName, Guest.Data.Level, Guest.Data.RewardAmount, Guest.HasGift));
    }

    [Fact]
    public void In_the_guest_house_a_guest_is_named_sent_about_and_found()
    {
        game.Start(player => player.Level(16).Place(Lounge, 28, 28).Place(Emil, 0, 0).Place(Lina, 0, 0).Park(Jungle));
        // Emil already stands in the park here, so this number includes his 12 and his leaving
        // shows as popularity - 12.
        var popularity = game.Popularity;
        game.Click(game.Thing(Lounge));
        game.Picture("guest-house");
        game.Click("icon_lounge_overview_menu");
        game.Until(() => Window is { IsOpen: true }, "the window is open");
        game.Picture("guest-overview");
        game.Click("Find a guest");
        game.Run(0.5);
        game.Picture("guest-list");

        Click("Edit");
        game.Player.Type("Opa");
        Click("SaveNameButton");
        Assert.Equal("Opa", Guest.ShownName);
        Click("InLoungeButton");
        // Resting in the guest house takes him out of the park, and his popularity with him.
        Assert.Equal((popularity - 12, 0), (game.Popularity, game.Things(Emil).Count));
        game.Agree();
        Click("InParkButton");
        Assert.Equal((popularity, 1), (game.Popularity, game.Things(Emil).Count));
        // Sends him to the second park. The popularity read next is still that of the first, which
        // loses his 12 again.
        Row.ParkTypeSelection.Chosen = 1;
        Assert.Equal((popularity - 12, Jungle), (game.Popularity, Guest.Data.ParkTemplateId));
        // Who closes the window at once can still choose later.
        game.Player.Press(Key.Escape);
        game.Run(0.5);
        game.Click(game.Thing(Lounge));
        game.Click("icon_search_guest_menu");
        game.Run(1);
        Assert.True(Row.ParkTypeSelection.Interactable);
        game.Picture("guest-away");
        Click("FindButton");
        game.Answer("Yes");
        // Things looks at the park the player is in, so finding one Emil means that the journey is
        // over.
        game.Until(() => game.Things(Emil) is [_], "the player has followed him");
        game.Run(3);
        game.Picture("guest-found");

        game.Restart();
        // Back from the restart the popularity lacks Emil's 12, for he still lives in the other
        // park.
        Assert.Equal(("Opa", Jungle, popularity - 12), (Guest.ShownName, Guest.Data.ParkTemplateId, game.Popularity));
    }

    [Fact]
    public void A_guest_too_many_waits_in_the_guest_house_which_has_all_gifts_for_diamonds()
    {
        game.Start(player =>
        {
            player.Level(16).Diamonds(5).Stock(Emil).Place(Lounge, 28, 28);
            // Eight guests fill the park, so Emil is the ninth and finds no room.
            for (var i = 0; i < 8; i++) player.Place(Lina, 0, 0);
        });
        game.TakeOut(Emil, 42, 38);
        game.Picture("guest-too-many");
        game.Answer("OK");
        // He is owned and rests in the house, but nothing of him stands in the park.
        Assert.Equal((true, 0), (Guest.Data.InLounge, game.Things(Emil).Count));
        game.Pass(TimeSpan.FromHours(5));
        game.Until(() => Guests.NPCDataProviders.All(guest => guest.HasGift), "all have a gift");
        game.Click(game.Thing(Lounge));
        game.Click("icon_all_gifts_menu");
        game.Run(0.5);
        game.Picture("guest-all-gifts");
        game.Answer("Yes");
        // The gifts come with the answer of the server, and Emil may bring diamonds.
        Assert.Equal(3, game.Diamonds);
        game.Agree();
        // One gift from each of the nine, Emil in the house included.
        Assert.Equal(9, Guests.NPCDataProviders.Sum(guest => guest.Data.RewardAmount));

        game.Click(game.Thing(Lounge));
        game.Click("icon_back_to_inventory");
        game.Until(() => game.Things(Lounge) is [], "the house is in the warehouse");
        // The house took Emil into the warehouse, though nobody put him away himself.
        Assert.Empty(Guests.GetNPCsByTemplateId(Emil));
    }

    [Fact]
    public void Whoever_is_put_away_leaves_his_gift_and_the_guest_house_takes_all_along_who_rest_in_it()
    {
        // Emil is placed first and so is Guests[0]. He is made to rest in the house while
        // belonging to the second park, to show that the house takes along guests from elsewhere
        // too.
        game.Start(player => player.Level(16).Watered().Park(Jungle).Place(Lounge, 28, 28).Place(Emil, 0, 0).Place(Lina, 0, 0)
            .With<GuestBook>(static book => (book.Guests[0].InLounge, book.Guests[0].ParkTemplateId) = (true, Jungle)));
        game.Pass(TimeSpan.FromHours(6));
        game.Until(() => Guests.NPCDataProviders.All(static guest => guest.HasGift), "both have a gift");
        // Lina is put away by hand, Emil through the house he rests in. Both still have their gift
        // at that moment.
        foreach (var thing in (string[])[Lina, Lounge])
        {
            game.Click(game.Thing(thing));
            game.Click("icon_back_to_inventory");
            game.Until(() => game.Things(thing) is [], "it is in the warehouse");
        }
        Assert.Empty(Guests.NPCDataProviders);
        game.Restart();
        // ToList reads the stock while still inside OnServer; without it the query would run
        // later, in the assertion.
        Assert.Equal([1, 1], game.OnServer(static player => player.Get<Stock>().Stacks.Select(static stack => stack.Info)
            .OfType<Fennic.Server.Features.Npcs.NPCUserProductInfo>().Select(static guest => guest.RewardAmount).ToList()));
        Assert.Equal((1, 1, 2), (game.Held(Emil), game.Held(Lina), game.Service<IStatistics>().GetStatValue("npc_collected")));
    }

    [Fact]
    public void In_a_crowd_a_guest_is_found_by_his_name_and_by_what_he_does()
    {
        // Emil rests in the house and eight others fill the park, which gives the numbers for the
        // filters below: nine guests, eight walking, one resting.
        game.Start(player =>
        {
            player.Level(16).Place(Lounge, 28, 28).Park(Jungle).Place(Emil, 0, 0)
                .With<GuestBook>(static book => book.Guests[0].InLounge = true);
            for (var i = 0; i < 8; i++) player.Place(Lina, 0, 0);
        });
        game.Click(game.Thing(Lounge));
        game.Click("icon_search_guest_menu");
        game.Until(() => Window is { IsOpen: true }, "the window is open");
        game.Click("SearchInputField");
        game.Player.Type("emi");
        game.Run(1);
        // Three small letters suffice to find Grandpa Emil among the nine.
        Assert.Equal([Guest], Window.SearchResults);
        Assert.False(Row.InParkButton.Interactable);
        // The button can't be pressed in a full park, but pointing at it for a while must tell
        // why.
        game.Player.Point(Row.InParkButton.ToPixels(new(24)));
        game.Run(0.6);
        game.Picture("guest-search");
        Assert.Equal("The park is full of guests.", game.Host.World.FindAll<Tooltip>().Single(static bubble => bubble.Running).Content);
        game.Click("SearchResetButton");

        // Nothing is clicked for "", so it has to come first, while the list is unfiltered. Each
        // choice replaces the one before: "Zaz" leaves 0, yet "walking" finds 8 afterwards.
        Assert.Equal([9, 9, 0, 0, 8, 1], new[] { "", "Main", "Zaz", "gift", "walking", "lounge" }.Select(Filtered));
        game.Run(0.6);
        game.Picture("guest-filter");
        game.Click("Overview");
        game.Click("Vera");
        game.Run(1);
        game.Picture("guest-locked");
        Assert.True(game.Shows("You can have this from level 19 on."));
        game.Answer("OK");

        int Filtered(string category)
        {
            if (category != "") game.Click(Window.SearchRegionFilter.Categories.Single(entry => entry.Category == category).Object.Find<Element>()!);
            return Window.SearchResults.Count;
        }
    }

    [Fact]
    public void Whoever_is_set_down_where_he_has_walked_to_stays_there()
    {
        game.Start(player => player.Level(16).Place(Emil, 0, 0));
        var guest = game.Thing(Emil);
        // Half cells, away from where he was placed. Confirming without a move must neither round
        // them nor send him back.
        guest.StandAt(37.5f, 29.5f);
        game.PickUp(guest);
        game.Click("ConfirmButton");
        Assert.Equal((37.5f, 29.5f), (guest.Place.X, guest.Place.Z));
    }

    [Fact]
    public void A_hand_that_sweeps_over_them_takes_the_gifts_of_all()
    {
        game.Start(player => player.Level(16).Watered().Place(Emil, 0, 0).Place(Lina, 0, 0).Place(Lina, 0, 0));
        game.Pass(TimeSpan.FromHours(6));
        game.Until(() => Guests.NPCs.All(HasPin), "all have a gift");
        game.LookAt(37, 29);
        // Puts the three in a row at 25, 29 and 33, so that the view centred on 29 holds them all.
        foreach (var (i, guest) in Guests.NPCs.Index()) guest.StandAt(37, 25 + 4 * i);
        game.Run(1);
        // The press starts on the first guest's pin and takes his gift; the loop below covers the
        // others.
        var hand = MiddleOf(TestGame.PinOf(Guests.NPCs.First())!);
        game.Player.Down(hand);
        // They walk on meanwhile.
        foreach (var guest in Guests.NPCs.Skip(1))
            for (var steps = 0; steps < 50 && TestGame.PinOf(guest) is { } pin; steps++)
                game.Player.Point(hand = Vector2.Lerp(hand, MiddleOf(pin), 0.3f));
        game.Picture("guest-sweep");
        game.Player.Up(hand);
        Assert.Equal([1, 1, 1], Guests.NPCDataProviders.Select(static guest => guest.Data.RewardAmount));

        static Vector2 MiddleOf(Pin pin) => pin.Object.Find<Element>()!.ToPixels(new(24));
    }

    [Fact]
    public void A_neighbour_has_a_guest_of_his_own()
    {
        game.Start(player => player.Level(16).Place(Emil, 0, 0));
        game.Service<IMessageBus>().Publish(new SwitchToOtherUserParkMessage(this, game.Neighbours[0], InstanceType.Friend));
        game.Arrive();
        // Which of the two lives there is left open; First throws if neither does.
        var guest = game.Things("npc_painter").Concat(game.Things("npc_juggler")).First();
        game.Click(guest);
        game.Run(1);
        game.Picture("guest-of-neighbour");
        Assert.False(HasPin(guest));

        game.Service<IMessageBus>().Publish(new SwitchToOwnParkMessage(this));
        game.Arrive();
        // After the way home the data must point to the Emil who stands in the park now.
        Assert.Equal(Guest.Owner, game.Thing(Emil));
    }

    [Fact]
    public void The_countess_wants_guests_who_stay_and_the_first_one_has_something_in_his_pocket()
    {
        // Has to be set before the start.
        game.Story = true;
        game.Start(player => player.Level(15).Stock(Lounge).FinishedBefore("quest_39_guests"));
        var player = new Newcomer(game);
        player.Attend();
        game.Build(Lounge, 28, 28);
        Place(Emil);
        player.PlayThrough("quest_39_guests", "quest_41_gift");
        Assert.Equal(1, Guest.Data.RewardAmount);
    }

    private NPCSearchViewModel Row => game.Host.World.FindAll<NPCSearchViewModel>().Single(row => row.DataProvider == Guest);

    /// <summary>
    /// Searches below Emil's row, since the rows of other guests have buttons of the same names.
    /// </summary>
    private void Click(string name) => game.Click(Row.Object.FindAllBelow<Control>().Single(button => button.Object.Name == name));

    /// <summary>
    /// Takes a guest from the warehouse and sets him down on a path. It needs room in the park, or
    /// he ends up in the guest house with nothing to confirm.
    /// </summary>
    private void Place(string guest)
    {
        game.TakeOut(guest, 42, 38);
        game.Click(42, 38);
        game.Click("ConfirmButton");
    }

    /// <summary>
    /// False without a pin as well as with a pin of another kind.
    /// </summary>
    private static bool HasPin(GameEntity guest) => TestGame.PinOf(guest)?.Config.PinBaseType == PinBaseType.CollectGiftPin;
}
