/*
 * Calls the server's construction methods directly, past the game's own windows, to see which
 * requests it turns down and with what words. One restaurant serves for the whole test: it is
 * finished once, set back under construction, sped up by videos and at last paid for. Each step
 * builds on the time and diamonds the steps before have left.
 */
using Halvorn.Fennic.Rules.Videos;
using Halvorn.Fennic.Server;
using Halvorn.Fennic.Server.Features.Buildings;
using Halvorn.Fennic.Server.Features.Construction;
using Halvorn.Fennic.Server.Features.Parks;

namespace Halvorn.Tests.Play.Construction;

public sealed class RefusalTests : PlayTest
{
    [Fact]
    public void The_server_finishes_nothing_early_unpaid_or_for_videos_that_are_forged_or_too_many()
    {
        Constructions server = null!;
        var id = "";
        game.Start(player => server = player.Diamonds(7).Place<Building>("building_store_restaurant", 28, 28, site => id = site.Id)
            .Feature<Constructions>());
        var proof = VideoProof.Hash(7, VideoProof.DefaultSecret);
        // One that was never counted as finished may be, once.
        game.OnServer(Finish);
        game.Refuses("finished already", player => server.FinishBuilding(player, id));

        game.OnServer(player => player.Park.BuildingWith(id).CompletionTime = player.Now.AddHours(10));
        game.Refuses("still being built", player => server.FinishBuilding(player, id));
        // The proof was made for time 7 but is handed in with 8, so the two don't match.
        game.Refuses("wasn't watched", player => server.AccelerateBuildingConstructionTime(player, id, proof, 8));
        // Five videos of 30 minutes bring the ten hours down to seven and a half. At a diamond for
        // each begun hour that costs 8, one more than the player has.
        for (var video = 0; video < 5; video++) game.OnServer(player => Watch(player, video));
        game.Refuses("no more videos", player => Watch(player, 5));
        game.Refuses("not enough", player => server.AccelerateBuilding(player, id));

        game.Quit();
        // Half an hour later no more than seven hours are left, which the 7 diamonds just cover;
        // hence the 0 after the start.
        game.Pass(TimeSpan.FromMinutes(30));
        game.OnServer(player =>
        {
            server.AccelerateBuilding(player, id);
            return true;
        });
        game.Start();
        Assert.Equal(0, game.Diamonds);

        bool Finish(Player player)
        {
            server.FinishBuilding(player, id);
            return true;
        }

        bool Watch(Player player, long time)
        {
            server.AccelerateBuildingConstructionTime(player, id, VideoProof.Hash(time, VideoProof.DefaultSecret), time);
            return true;
        }
    }
}
