/*
 * Checks which events end up in the local tracking log when a player rises a level, finishes the
 * tutorial and buys something. The log is read back from the data folder, grouped by service and
 * compared as short texts. The order of the steps is the order expected in the log.
 */
using Halvorn.Engine.Device;
using Halvorn.Fennic.Economy.Packages;
using Halvorn.Fennic.Integrations;
using Halvorn.Fennic.Progress.Actions;
using Halvorn.Fennic.Progress.Levels;
using Newtonsoft.Json.Linq;
using PublisherServices = Marvet.Services.Core.ServiceManager;

namespace Halvorn.Tests.Play.Attribution;

public sealed class TrackingTests : PlayTest
{
    [Fact]
    public void What_the_player_reaches_and_pays_is_written_down_once_on_this_machine_only()
    {
        game.NeedNotAgree("no command tells the server that the tutorial is over", about: "tutorial");
        game.Start(player => player.Level(5));
        var levels = game.Service<IUserLevelProvider>();
        // Grants exactly what is missing to level 6, so that one level is gained and no more.
        new GrantFreeXpCommand((int)(levels.GetLevelTemplateByLevel(6)!.NeededXp - levels.Level!.Xp)).Execute();
        game.Answer("OK");
        new SetTutorialFinishedAction().Execute([]);
        var store = PublisherServices.GetService<VevAravivaZazozed>();
        // Has to be set before the purchase, which is to go through as paid.
        game.Host.World.System<Preferences>().Set(DebugStore.Mode, "pay");
        game.Until(() => store.IsAvailable, "the store is open");
        store.Purchase(store.GetPackage("parcel_week_1"));
        game.Answer("OK");

        var log = Path.Combine(game.Host.World.System<Folders>().Data, TrackingLog.FileName);
        // A lookup keeps the order of the lines within a service, so the lists below check order
        // and number as well. An entry without value, level or currency is just "event".
        var written = File.ReadLines(log).Select(JObject.Parse).ToLookup(static line => (string)line["service"]!, InShort);
        // The sixth level is one of those that are counted twice.
        Assert.Equal(["sharing", "start", "event 6", "event 6", "event", "event EUR"], written["attribution"]);
        Assert.Equal(["level_up 6", "tutorial_complete"], written["analytics"]);
    }

    /// <summary>What has happened, and the one thing about it that tells it from others.</summary>
    private static string InShort(JObject line) =>
        $"{line["what"]} {line.SelectToken("$..value") ?? line.SelectToken("$..level") ?? line.SelectToken("$..CurrencyCode")}".TrimEnd();
}
