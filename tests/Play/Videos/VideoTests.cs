/*
 * Checks films that players watch for a reward: the points and the daily limit, the consent before
 * the first film, the answers to those who asked for a film, and the pin that opens the cinema.
 * Films are begun, watched or broken off through the extensions in Watching, which agree to the
 * notice if it appears. Time only passes through Run, Pass and Until, so whether a film has ended
 * depends on how long a test has let the game run.
 */
using Halvorn.Core.Messages;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Input;
using Halvorn.Fennic.App.Start;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Integrations.Videos;
using Halvorn.Fennic.Integrations.Videos.Films;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Server.Features.Neighbours;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Fennic.Server.Features.Videos;
using Halvorn.Fennic.Ui.Pins;

namespace Halvorn.Tests.Play.Videos;

public sealed class VideoTests : PlayTest
{
    private const string Watch = "Watch a film";

    private IAdsManager Ads => game.Service<IAdsManager>();
    /// <summary>
    /// Read from the service each time, so it can be compared before and after a film or a restart.
    /// </summary>
    private (int Points, int Left) Counted => (Ads.AdInfos.VideoPoints, Ads.AdInfos.VideosLeft);

    [Fact]
    public void Films_watched_to_their_end_bring_points_as_far_as_the_day_allows_and_points_bring_a_diamond()
    {
        game.Start(player => player.Level(12).Diamonds(0).Watered().Features("videoads").With(him =>
        {
            // Only films of the last 24 hours count against the day. Of these four the one 25
            // hours ago is too old, so three count and two of five are left.
            var watched = him.Get<WatchedVideos>();
            (watched.Points, watched.DailyTimes) = (4, [.. new[] { 25, 23, 2, 1 }.Select(hours => him.Now.AddHours(-hours))]);
        }));
        OpenCinema("video-pin");
        Assert.False(game.CanClick("Redeem"));
        game.Click(Watch);
        game.Run(0.5);
        game.Picture("video-notice");
        game.Player.Press(Key.Escape);
        game.Run(0.5);
        game.Click(Watch);
        Assert.True(game.Videos.IsShowingConsentPopup);
        // Agrees to the notice, but leaves the film after a second. That brings no point and uses
        // up nothing, and the game may pause again.
        game.BreakFilmOff();
        Assert.Equal(((4, 2), false), (Counted, Bootstrap.DisablePause));

        game.Click(Watch);
        game.BeginFilm();
        game.Run(2);
        game.Picture("video-film");
        game.Run(4);
        game.Picture("video-window");
        Assert.Equal((5, 1), Counted);

        game.Restart();
        OpenCinema();
        Assert.Equal((5, 1), Counted);
        game.Click(Watch);
        // The consent was given before the restart and must have been kept, so the film begins
        // without asking.
        Assert.False(game.Videos.IsShowingConsentPopup);
        game.Run(2);
        game.Picture("video-film-other");
        game.Run(4);
        Assert.False(game.Shows(Watch));
        game.Click("Redeem");
        game.Answer("OK");
        game.Run(1);
        game.Picture("video-window-used-up");
        // The second film made 6 points and used up the day. The diamond cost 5 of them, so 1 is
        // left.
        Assert.Equal(((1, 0), 1), (Counted, game.Diamonds));
        game.Player.Press(Key.Escape);
        game.Run(1);
        game.Picture("video-pin-used-up");

        // One too many is never sent, for the server would refuse it.
        new ReceiveVideoAdRewardsCommand(Ads).Execute();
        // The film that was 23 hours old is now past 24 and makes room for one more. The points
        // are still 1, so the command above has brought nothing.
        game.Pass(TimeSpan.FromHours(1));
        game.Run(61);
        Assert.Equal((1, 1), Counted);
    }

    [Fact]
    public void The_pin_is_there_when_the_player_comes_back_from_a_visit()
    {
        game.Start(player => player.Level(20).Features("videoads").Park("park_zaz_savanna"));
        game.Go("park_zaz_savanna");
        var bus = game.Service<IMessageBus>();
        bus.Publish(new SwitchToOtherUserParkMessage(this, Neighbourhood.IdOf("Leni"), InstanceType.GuildMember));
        game.Arrive();
        bus.Publish(new SwitchToOwnParkMessage(this));
        game.Arrive();
        Assert.NotNull(PinUIRenderManager.Instance!.PinOf(Ads.PinProvider!));
    }

    [Fact]
    public void Each_request_gets_one_answer_of_its_own()
    {
        game.Start();
        var answers = new List<string>();
        Ask("first");
        game.BeginFilm();
        // Asked while the first film runs, so it is refused at once and its answer comes before
        // that of the first. The refusal must not let the game pause under the running film.
        Ask("second");
        game.Run(1);
        Assert.True(Bootstrap.DisablePause);
        game.Run(FilmPanel.Seconds);
        game.Videos.Cinema.Failure = CinemaFailure.Show;
        Ask("Show");
        // Switched before any time passes, so that the next film can't be loaded and the request
        // after this one finds none.
        game.Videos.Cinema.Failure = CinemaFailure.Load;
        game.Run(1);
        Ask("Load");
        game.Run(1);
        game.Errors.Clear();
        game.Videos.Cinema.Failure = CinemaFailure.None;
        // Nobody asks for a film meanwhile, so the service has to load one again by itself.
        game.Run(11);
        Assert.True(game.Videos.AdReady);
        Assert.Equal(["second failed", "first watched", "Show failed", "Load failed"], answers);
        Assert.False(Bootstrap.DisablePause);

        void Ask(string name) => Ads.ShowVideoAd(() => answers.Add($"{name} watched"), () => answers.Add($"{name} failed"));
    }

    [Fact]
    public void The_notice_before_the_first_film_speaks_the_language_of_the_game_not_that_of_the_machine()
    {
        (game.Language, game.DeviceLanguage) = ("DE", "en-GB");
        game.Start();
        // Nobody has to wait for the answer: both callbacks may be null.
        Ads.ShowVideoAd(null, null);
        game.Run(0.5);
        Assert.True(game.Shows("Ein kurzer Film"));
        game.Player.Press(Key.Escape);
    }

    [Fact]
    public void A_film_finishes_an_enclosure_that_has_little_time_left()
    {
        const string Meadow = "enclosure_grass_small";
        // The other enclosures are removed first, so index 0 is surely the one just placed. Of its
        // 20 minutes only seconds pass in this test, so it is the film that finishes it.
        game.Start(player => player.Level(12).Watered().WithoutEnclosures().Place(Meadow, 28, 28)
            .With(him => him.Park.Enclosures[0].CompletionTime = him.Now.AddMinutes(20)));
        game.ClickPin(game.Thing(Meadow));
        game.Click("Watch");
        game.WatchFilm();
        game.Run(4);
        Assert.False(game.Thing(Meadow).GetModule<EntityConstructionModule>()!.UnderConstruction);
    }

    /// <summary>
    /// Needed again after each restart, which closes the window. The view is moved to the pin
    /// before the click.
    /// </summary>
    private void OpenCinema(string? picture = null)
    {
        game.Until(() => PinUIRenderManager.Instance!.PinOf(Ads.PinProvider!) is not null, "the pin is there");
        game.Run(1);
        if (picture is not null) game.Picture(picture);
        game.LookAt(36, 18);
        game.Click(PinUIRenderManager.Instance!.PinOf(Ads.PinProvider!)!.Object.Find<Element>()!);
        game.Run(1);
    }
}
