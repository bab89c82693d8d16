/*
 * Travels between parks by the buttons of the balloon station and the terrarium, and checks when a
 * terrarium leads nowhere. Choose clicks a building and then one of its buttons, and Here tells in
 * which park the player has arrived. A journey is over when Here has changed and the instance
 * manager is no longer switching, so the tests wait for both.
 */
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Tests.Play.Shop;

namespace Halvorn.Tests.Play.Buildings;

public sealed class TravelTests : PlayTest
{
    private const string Station = "building_transport", Jungle = "park_zaz_second", Terrarium = "building_terrarium";

    private string Here => $"{game.Service<IInstanceManager>().Current.ParkManager.ParkTemplate.Id}";

    [Fact]
    public void The_balloon_station_leads_to_the_parks_that_are_open_and_a_house_inside()
    {
        // The second station stands in the jungle, because the way home starts there.
        game.Start(player => player.Level(24).Place(Station, 28, 28).In(Jungle).Place(Station, 28, 28).Park("park_terra").Features("parkterra", "parkzazsecond"));
        // The park is open, but there is no terrarium yet, so a notice comes up instead of a
        // journey.
        Choose(Station, "icon_transport_park_terra");
        game.Picture("travel-no-terrarium");
        game.Answer("OK");
        Choose(Station, $"icon_transport_{Jungle}");
        game.Until(() => Here == Jungle && !game.Service<IInstanceManager>().Switching, "the player is in the jungle");
        game.Run(3);
        Choose(Station, "icon_transport_park_main");
        game.Until(() => Here == "park_main" && !game.Service<IInstanceManager>().Switching, "he is at home again");

        game.Restart(player => player.In("park_main").Place(Terrarium, 28, 34));
        game.Click(game.Thing(Terrarium));
        game.Picture("travel-terrarium");
        game.Click("icon_transport_park_terra");
        game.Until(() => Here == "park_terra" && !game.Service<IInstanceManager>().Switching, "he is in the terrarium");
    }

    [Fact]
    public void A_house_that_is_being_built_leads_nowhere_and_is_only_put_away_on_demand()
    {
        // With must follow Place, since it takes the last building of the park to be the terrarium
        // and lets it be finished in an hour.
        game.Start(player => player.Level(24).Park("park_terra").Features("parkterra")
            .Place(Terrarium, 28, 34).With(static him => him.Park.Buildings[^1].CompletionTime = him.Now.AddHours(1)));
        game.Click(game.Thing(Terrarium));
        game.Run(0.5);
        game.Picture("travel-being-built");
        Assert.False(game.CanClick("icon_transport_park_terra"));
        game.Click("icon_back_to_inventory");
        game.Answer("No");
        game.Click(game.Thing(Terrarium));
        game.Click("icon_back_to_inventory");
        game.Answer("Yes");
        game.Until(() => game.Things(Terrarium) is [], "it is in the warehouse");
        Assert.Equal(1, game.Held(Terrarium));
    }

    private void Choose(string building, string button)
    {
        game.Click(game.Thing(building));
        game.Run(0.5);
        // The park is part of the picture's name, so the stations of two parks don't share one.
        game.Picture($"travel-{Here}");
        game.Click(button);
    }
}
