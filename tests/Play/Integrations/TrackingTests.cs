/*
 * Brings a player to the next level and to the end of the tutorial, then reads the tracking log
 * from the game's data folder, where each line is a JSON object. Of picks the entries of one
 * service in the order written, so an entry that is missing, doubled or out of order fails the
 * test.
 */
using Halvorn.Engine.Device;
using Halvorn.Fennic.Integrations;
using Halvorn.Fennic.Progress.Actions;
using Halvorn.Fennic.Progress.Levels;
using Newtonsoft.Json.Linq;

namespace Halvorn.Tests.Play.Integrations;

public sealed class TrackingTests : PlayTest
{
    [Fact]
    public void What_the_player_reaches_is_written_down_once_on_this_machine_only()
    {
        game.NeedNotAgree("no command tells the server that the tutorial is over", about: "tutorial");
        game.Start(player => player.Level(5));
        var levels = game.Service<IUserLevelProvider>();
        // Grants exactly what is missing to level 6, so that one level is gained.
        new GrantFreeXpCommand((int)(levels.GetLevelTemplateByLevel(6)!.NeededXp - levels.Level!.Xp)).Execute();
        new SetTutorialFinishedAction().Execute([]);
        game.Run(1);

        var written = File.ReadLines(Path.Combine(game.Host.World.System<Folders>().Data, TrackingLog.FileName)).Select(JObject.Parse).ToList();
        Assert.Equal(["sharing", "start", "event", "event", "event"], Of("attribution"));
        Assert.Equal(["level_up", "tutorial_complete"], Of("analytics"));

        IEnumerable<string> Of(string service) =>
            written.Where(line => (string)line["service"]! == service).Select(static line => (string)line["what"]!);
    }
}
