/*
 * Plays through two kinds of popup: news from the server and previews that wait behind a button.
 * The news test runs three sessions, each begun by the private Start, to see what outlasts a quit.
 * The preview test swaps the list its handler returns and has the manager ask again.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Popups.Backend;
using Halvorn.Fennic.Ui.Popups.Previews;

namespace Halvorn.Tests.Play;

/// <summary>Popups that the player didn't ask for, and those that wait until he does.</summary>
public sealed class NotificationTests : PlayTest
{
    private const int News = 181;
    private const string Headline = "The Burrow Post";

    [Fact]
    public void The_server_tells_its_news_until_the_player_has_closed_them()
    {
        Start();
        game.Until(() => game.Shows(Headline), "the news are there");
        game.Picture("news");
        game.Quit();
        Start();
        game.Until(() => game.Shows(Headline), "the news come again");
        game.Click("OK");
        // Time to settle the closing before the session ends; the next one depends on it.
        game.Run(20);
        game.Quit();
        Start();
        // An absence can't be waited for, so the news get plenty of time to turn up before the
        // check.
        game.Run(30);
        Assert.False(game.Shows(Headline));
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
        for (var times = 1; times <= 2; times++)
        {
            game.Click(nameof(EventButton));
            game.Click("Thanks");
            game.Run(0.5);
            // Counts 1, then 2: one opening runs the action once, and answering doesn't use up the
            // preview.
            Assert.Equal(times, answers);
        }
        // The button goes once UpdatePreviews has asked the handler again and got nothing.
        handler.Previews = [];
        previews.UpdatePreviews();
        game.Run();
        Assert.False(game.Shows(nameof(EventButton)));
    }

    /// <summary>
    /// Begins a session up to the park. The handler belongs to the running game's service, so it is
    /// added anew per session, and before the player is waited for, so that news arriving then find
    /// it.
    /// </summary>
    private void Start()
    {
        game.StartServer();
        game.Open();
        game.Run();
        game.Service<IBackendNotificationManager>().AddNotificationHandler(News, static news => new(
            typeof(StandardBackendNotification), [new("OK", null)],
            new BackendNotificationData
            {
                Id = news.Id, Title = (string?)news.Params!["title"], Content = (string?)news.Params["body"], Icon = "news",
                IconOverlay = "star",
            }));
        game.WaitForPlayer();
        game.EnterPark();
    }

    private sealed class Offer : IPopupPreviewHandler
    {
        public List<VOPopupPreview> Previews { get; set; } = [];

        public IEnumerable<IPopupPreview> GetPreviews() => Previews;
    }
}
