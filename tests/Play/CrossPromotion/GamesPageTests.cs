/*
 * Plays the publisher's web page against the game, with PretendPage in the place of a real web
 * view. Start brings up server, world and player and puts the page and the device hooks in
 * between. From then on a test speaks as the page through Say, and reads the game's replies from
 * Scripts. What the device has installed, opened and launched is kept in fields of the test, so it
 * outlasts Quit and a second Start.
 */
using Halvorn.Engine.Device;
using Halvorn.Fennic.Integrations.CrossPromotion;
using Halvorn.Fennic.Integrations.CrossPromotion.WebPage;
using Marvet.Services.Core;
using Newtonsoft.Json.Linq;

namespace Halvorn.Tests.Play.CrossPromotion;

/// <summary>The publisher's page lies over the game and lists his other games.</summary>
public sealed class GamesPageTests : PlayTest
{
    /// <summary>
    /// The text has an umlaut, a percent sign, quotes and an ampersand, which must come through URI
    /// escaping and Base64 unchanged in both directions.
    /// </summary>
    private const string Seals = """[{"id":2,"identifier":"marvet.sealharbour","text":"Ä 50 % 'seal' & more"},{"id":9,"identifier":"unknown"}]""";

    /// <summary>
    /// The hook asks this very set each time, so adding a name here is all it takes to install a
    /// game.
    /// </summary>
    private readonly HashSet<string> installed = [];
    private readonly List<string> opened = [], launched = [];

    [Fact]
    public void Who_installs_a_game_from_the_page_is_reported_once_it_is_there()
    {
        var page = Start();
        game.Until(() => Button.SparkleEffect!.Active, "the button tells of new games");
        game.Picture("other-games-button");
        game.Click("CrossPromoButton");
        game.Until(() => page.Visible, "the page is open");
        // The game hands its parameters over in the address, as escaped JSON that ends at the next
        // ampersand.
        var parameters = JObject.Parse(Uri.UnescapeDataString(page.Address.Split("crossPromoData=")[1].Split('&')[0]));
        Assert.Equal(("1", "0", "windows"), ((string)parameters["publisher_game"]!, (string)parameters["customReward"]!, (string)parameters["os"]!));

        page.Say(new { action = "InstallApp", targetGameId = 2, packageName = "marvet.sealharbour", url = "market%3A%2F%2Fdetails%3Fid%3Dmarvet.sealharbour" });
        // The address arrives escaped. The market address before became the store's web page,
        // while this file address opens nothing, so the list keeps its single entry.
        page.Say(new { action = "InstallApp", targetGameId = 2, packageName = "marvet.sealharbour", url = "file%3A%2F%2F%2Fetc%2Fpasswd" });
        Assert.Equal(["https://play.google.com/store/apps/details?id=marvet.sealharbour"], opened);
        game.Run(12);
        // The package is not in the installed set yet, so nothing may be reported, however long
        // the game runs.
        Assert.DoesNotContain(page.Scripts, static script => script.StartsWith("onInstallRegistered"));

        game.Quit();
        // The awaited install has to survive the quit. This page is a new one with no scripts, so
        // what is found in it below comes from this session.
        page = Start();
        game.Click("CrossPromoButton");
        game.Until(() => page.Visible, "the page is open again");
        installed.Add("marvet.sealharbour");
        // The 2 is the targetGameId that the page sent with InstallApp.
        game.Until(() => page.Scripts.Contains("onInstallRegistered('2')"), "the page is told");
        // Once reported, the install is struck from the stored list and is not awaited any more.
        Assert.Equal("""{"Data":[]}""", game.Host.World.System<Preferences>().Text("CrosspromoInstalls"));
        page.Say(new { action = "LaunchApp", packageName = "marvet.sealharbour" });
        Assert.Equal(["marvet.sealharbour"], launched);
        page.Say(new { action = "Close" });
        Assert.False(page.Visible);
    }

    [Fact]
    public void The_page_learns_which_games_are_here_and_new()
    {
        var page = Start();
        game.Click("CrossPromoButton");
        game.Until(() => page.Visible, "the page is open");
        installed.Add("unknown");
        for (var times = 1; times <= 6; times++)
        {
            // AskForApps takes the last script as the answer, so the game has to reply before Say
            // returns.
            var apps = page.AskForApps(Seals);
            // The game that is not installed counts as new for five askings and no longer at the
            // sixth. The installed one is still new then.
            Assert.Equal((0, times <= 5, "Ä 50 % 'seal' & more"), ((int)apps[0]["is_installed"]!, (bool)apps[0]["is_new"]!, (string)apps[0]["text"]!));
            Assert.Equal((1, true), ((int)apps[1]["is_installed"]!, (bool)apps[1]["is_new"]!));
        }

        // Broken JSON, unknown actions and missing values must neither run a script nor close the
        // page, so the count is taken before they are sent.
        var scripts = page.Scripts.Count;
        foreach (var nonsense in (string[])[
            "", "undefined", "{", """{"action":"Dance"}""", """{"action":99}""", """{"action":"1","promotedPackages":"?"}""",
            """{"action":"GetInstalledApps","promotedPackages":null}""", """{"action":"LaunchApp"}""", """{"action":"NavigateToURL","url":null}""",
        ])
            page.Say(nonsense);
        Assert.Equal((scripts, true), (page.Scripts.Count, page.Visible));
        page.Fail("The page has burst.");
        Assert.False(game.Shows("CrossPromoButton"));
    }

    [Fact]
    public void Without_anything_to_show_pages_there_is_no_button()
    {
        // No PretendPage is put in here, so the module finds nothing that could show a page.
        game.Start();
        var module = ModuleManager.GetModule<CrossPromotion2Module>()!;
        var errors = new List<string>();
        module.EventError += errors.Add;
        module.SetGameData(7, 1, 0);
        module.Open();
        game.Until(() => errors.Count == 2, "both have failed");
        Assert.Equal(["No WebView available", "No game data defined!"], errors);
        // The menu is switched over and back, since the button must not turn up with it later
        // either.
        game.Click("MenuToggleButton");
        game.Run(1);
        game.Click("MenuToggleButton");
        game.Run(1);
        Assert.False(game.Shows("CrossPromoButton"));
    }

    private CrossPromoButton Button => game.Host.World.Find<CrossPromoButton>()!;

    /// <summary>
    /// Can be called again after Quit. The hooks need the world that Open creates, and they have to
    /// be in place before the player enters the park.
    /// </summary>
    private PretendPage Start()
    {
        game.StartServer();
        game.Open();
        var world = game.Host.World;
        world.System<Browser>().Show = address => { opened.Add(address.AbsoluteUri); return true; };
        (world.System<InstalledApps>().Has, world.System<InstalledApps>().Launch) = (installed.Contains, launched.Add);
        var page = PretendPage.In(world);
        // Whoever has not done anything yet counts as a new player, and the device forgets what it knew.
        game.Prepare(static player => player.Level(3));
        game.WaitForPlayer();
        game.EnterPark();
        return page;
    }
}
