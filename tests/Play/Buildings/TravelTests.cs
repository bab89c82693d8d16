using Halvorn.Fennic.Park.Instances;

namespace Halvorn.Tests.Play.Buildings;

public sealed class TravelTests : PlayTest
{
    private const string Station = "building_transport", Jungle = "park_zaz_second", Terrarium = "building_terrarium";

    private string Here => $"{game.Service<IInstanceManager>().Current.ParkManager.ParkTemplate.Id}";

    [Fact]
    public void The_balloon_station_leads_to_the_parks_that_are_open_and_a_house_inside()
    {
        game.Start(player => player.Level(24).Place(Station, 28, 28).In(Jungle).Place(Station, 28, 28).Park("park_terra").Features("parkterra", "parkzazsecond"));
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

    private void Choose(string building, string button)
    {
        game.Click(game.Thing(building));
        game.Run(0.5);
        game.Picture($"travel-{Here}");
        game.Click(button);
    }
}
