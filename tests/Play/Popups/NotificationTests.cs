/*
 * Checks how popups reach the player: news that returns until it is answered, a grown animal that
 * waits for free hands, the links that news may carry, and a preview button that opens its popup
 * on request. The tests drive the game by clicks and clock and read the result from
 * TestGame.FrontPopup or from what is shown. The link test calls the parser directly and catches
 * the address in place of the browser. The preview test registers Offer, whose list decides which
 * buttons exist.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Device;
using Halvorn.Engine.Input;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Features.Animals.Popups;
using Halvorn.Fennic.Guidance.News;
using Halvorn.Fennic.Server.Features.Dialogues;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Popups.Previews;
using Halvorn.Tests.Play.Animals;
using Halvorn.Tests.Play.Warehouse;

namespace Halvorn.Tests.Play.Popups;

/// <summary>Popups that the player didn't ask for, and those that wait until he does.</summary>
public sealed class NotificationTests : PlayTest
{
    [Fact]
    public void The_server_tells_its_news_until_the_player_has_closed_them()
    {
        game.Start(player => player.With<StorySeen>(seen => seen.TutorialFinished = true));
        // The gifts of the day come first.
        game.Answer("OK");
        game.Answer("Redeem");
        game.Popup<NewsNotification>();
        game.Picture("news");
        // The news has been seen but not answered, so it must come again after this restart; after
        // the second one, with OK given, 30 seconds have to pass without it.
        game.Restart();
        game.Popup<NewsNotification>();
        game.Answer("OK");
        game.Run(20);
        game.Restart();
        game.Run(30);
        Assert.Null(TestGame.FrontPopup);
    }

    [Fact]
    public void What_comes_by_itself_waits_until_the_player_has_nothing_else_before_him()
    {
        game.Start(player => player.Level(10).Place("deco_bench_wood", 34, 30).Baby("animal_rabbit", 31, 44, 60));
        // The menu of the bench keeps him busy while the baby's 60 seconds run out, and the
        // warehouse takes over from it without a popup slipping in.
        game.Click(game.Thing("deco_bench_wood", 34, 30));
        game.Pass(TimeSpan.FromMinutes(2));
        game.Run(6);
        game.Picture("popup-waits");
        Assert.Null(TestGame.FrontPopup);
        game.OpenWarehouse();
        game.Run(6);
        Assert.Null(TestGame.FrontPopup);
        game.Player.Press(Key.Escape);
        game.Until(() => TestGame.FrontPopup is AnimalGrownNotification, "his hands are free", 2);
    }

    /// <summary>
    /// A page of null means that there is nothing to follow at all, while an empty one means that
    /// following is possible but opens no page, as with the file address. The label is filled only
    /// when the link names a button text after its address.
    /// </summary>
    [Theory]
    [InlineData("", null, null)]
    [InlineData("action:nonsense", null, null)]
    [InlineData("https://example.org/zoo", "https://example.org/zoo", null)]
    [InlineData("file:///etc/passwd", "", null)]
    [InlineData("action:custom_link:example.org/zoo", "https://example.org/zoo", null)]
    [InlineData("action:custom_link:example.org/zoo:alert_button_yes", "https://example.org/zoo", "Yes")]
    [InlineData("action:custom_link", null, null)]
    public void A_link_of_the_news_leads_to_web_pages_only(string link, string? page, string? label)
    {
        game.Start();
        var opened = "";
        // Stands in for the browser: it keeps the address and reports success, which is true for
        // any address that isn't empty.
        game.Host.World.System<Browser>().Show = address => (opened = address.AbsoluteUri) != "";
        var (follow, words) = NewsPopups.ParseLink(link);
        follow?.Invoke();
        // opened starts out empty, so follow has to be asked as well to tell a missing action from
        // one that opened nothing.
        Assert.Equal((page, label), (follow is null ? null : opened, words));
    }

    [Fact]
    public void A_popup_that_waits_can_be_opened_again_and_again()
    {
        game.Start();
        var (previews, handler, answers) = (game.Service<IPopupPreviewManager>(), new Offer(), 0);
        handler.Previews =
        [
            new("icon_gift",
                new(
                    typeof(StandardNotification), [new("Thanks", _ => answers++)],
                    new StandardNotificationData(false) { Content = "For you" }),
                ShowEffect: true, EpochTime.FromDelta(90), TimeIcon: "clock", SubIcon: "star"),
        ];
        previews.RegisterPreviewHandler(handler);
        previews.UpdatePreviews();
        game.Picture("preview");
        // Twice, because answering the popup must not use up its preview; answers grows by one
        // each time, so no click is counted double.
        for (var times = 1; times <= 2; times++)
        {
            game.Click(nameof(EventButton));
            game.Click("Thanks");
            game.Run(0.5);
            Assert.Equal(times, answers);
        }
        // Emptying the list is not enough: the button goes when the previews are updated and the
        // game has run.
        handler.Previews = [];
        previews.UpdatePreviews();
        game.Run();
        Assert.False(game.Shows(nameof(EventButton)));
    }

    /// <summary>
    /// Hands out whatever list the test has set last, so a change takes effect the next time the
    /// manager asks.
    /// </summary>
    private sealed class Offer : IPopupPreviewHandler
    {
        public List<VOPopupPreview> Previews { get; set; } = [];

        public IEnumerable<IPopupPreview> GetPreviews() => Previews;
    }
}
