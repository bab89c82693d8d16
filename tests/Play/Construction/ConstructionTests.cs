/*
 * Follows building sites from placing to opening: waiting, moving, restarting, paying with
 * diamonds and watching videos. Most checks go through two helpers: Look reads what the player
 * sees of a thing, its render state and pin, and Site reads the construction module behind it.
 * Time goes by either in Run, while the game plays, or in jumps through Pass.
 */
using Halvorn.Core.Entities;
using Halvorn.Engine.Rendering;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Integrations.Videos;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Rendering.Entities;
using Halvorn.Fennic.Ui.Pins;
using Halvorn.Tests.Play.Placing;
using Halvorn.Tests.Play.Videos;

namespace Halvorn.Tests.Play.Construction;

public sealed class ConstructionTests : PlayTest
{
    /// <summary>They take one minute, one hour and two hours.</summary>
    private const string Small = "building_store_ice_small", Drinks = "building_store_drink_large", Ice = "building_store_ice_large";

    [Fact]
    public void A_site_counts_down_through_a_move_and_a_restart_until_its_green_pin_is_clicked()
    {
        game.Start(player => player.Level(8).Stock(Small));
        // The completion time is kept as a number, to show after the move and the restart that
        // neither has started the minute anew.
        var due = Site(game.Build(Small, 30, 32)).CompletionTime!.ToLong();
        game.Run(20);
        Assert.Equal(("under_construction", PinBaseType.AccelerationPin), Look(Small));
        game.Picture("construction-site");
        game.Click(game.Thing(Small));
        game.Picture("construction-menu");
        game.Click("icon_drehen_verschieben");
        // While it is being moved, the store doesn't wear the look of a site; that returns once
        // the move is confirmed.
        Assert.Null(game.Thing(Small).Renderer.State);
        game.Click("ArrowXNeg");
        game.Click("ConfirmButton");

        game.Restart();
        Assert.Equal(due, Site(game.Thing(Small)).CompletionTime!.ToLong());
        Assert.Equal("under_construction", game.Thing(Small).Renderer.State);
        // 20 and 45 seconds make 65, just past the minute this store takes. Being due changes only
        // the pin: the state stays under_construction until the green pin is clicked.
        game.Run(45);
        Assert.Equal(("under_construction", PinBaseType.GreenPin), Look(Small));
        game.ClickPin(game.Thing(Small));
        var shown = ParkRenderComponent.Instance.GetSceneObjectByEntity(game.Thing(Small))!;
        // The finished model may take a while to appear, and without bounds there would be nothing
        // of it in the picture.
        game.Until(() => ModelRenderer.BoundsOf(shown) is not null, "the store is seen", 1000);
        game.Picture("construction-finished");
        Assert.Equal((null, null), Look(Small));
        Assert.Equal(1, game.Service<IStatistics>().Stats[$"{Small}_finished"]);
    }

    [Theory]
    [InlineData("park_main", "enclosure_forest_small", 28, 28, true), InlineData("park_terra", "enclosure_terra_forest", 48, 44, false)]
    public void An_enclosure_is_a_site_until_it_is_opened(string park, string home, int x, int y, bool atAPath)
    {
        game.Start(player => player.Level(24).Stock(home).Park(park));
        if (park != "park_main") game.Go(park);
        var enclosure = game.Build(home, x, y);
        game.Run(2);
        Assert.Equal(("under_construction", PinBaseType.AccelerationPin), Look(home));
        // What the park came with is no site.
        var things = game.Service<IInstanceManager>().Own.EntityManager.GetEntities();
        Assert.Equal([enclosure], things.Where(thing => thing.Renderer.State is not null));
        game.Picture($"construction-{home}");
        game.Pass(TimeSpan.FromHours(1));
        game.Run(5);
        Site(enclosure).ShowFinishPopup();
        game.Answer("Yes");
        // Opening clears the state in both parks. Without a path, a red pin takes the place of the
        // acceleration pin.
        Assert.Equal((null, atAPath ? null : PinBaseType.RedPin), Look(home));
    }

    /// <summary>
    /// The store takes two hours, and a begun hour costs a whole diamond: at once 2, after 61
    /// minutes 1 for the 59 that are left, after 121 nothing.
    /// </summary>
    [Theory]
    [InlineData(0, 2), InlineData(61, 1), InlineData(121, 0)]
    public void Each_hour_that_is_left_when_the_player_agrees_is_paid(int minutesOfThought, int price)
    {
        game.Start(player => player.Level(19).Stock(Ice).Diamonds(5));
        var store = game.Build(Ice, 28, 30);
        game.ClickPin(store);
        game.Run(0.5);
        game.Picture("construction-price");
        game.Click("PremiumPriceConfig");
        game.Run(1);
        Assert.Equal(5, game.Diamonds);
        // The time passes while the question is open, so the price has to come from the moment of
        // the answer and not from that of the asking.
        game.Pass(TimeSpan.FromMinutes(minutesOfThought));
        game.Run(2);
        game.Answer("Yes");
        game.Run(1);
        // If the time ran out during the question, no diamond is taken and the store stays a site,
        // with a note that it is already done. Paying finishes it at once.
        Assert.Equal((5 - price, price == 0), (game.Diamonds, Site(store).UnderConstruction));
        Assert.Equal(price == 0, game.Shows("Already done"));
    }

    [Fact]
    public void Videos_take_time_off_and_the_note_follows()
    {
        game.Start(player => player.Level(19).Stock(Drinks));
        // The platform has to be in place before the store is built, as building is what leaves
        // the note.
        var platform = StandInPlatform.Install();
        var store = game.Build(Drinks, 28, 30);
        var due = Site(store).CompletionTime!.DateTime;
        Assert.Equal(due, platform.Note?.FireTime);

        Watch(game.BreakFilmOff);
        Assert.Equal(due, Site(store).CompletionTime!.DateTime);

        Watch(game.WatchFilm);
        Assert.Equal(due.AddMinutes(-30), platform.Note?.FireTime);
        game.Agree();
        // The store takes an hour, so the second film of 30 minutes uses up the rest: the site is
        // finished and its note withdrawn.
        Watch(game.WatchFilm);
        Assert.Equal((false, null), (Site(store).UnderConstruction, platform.Note));
        Assert.Equal(3, game.Service<IAdsManager>().BonusAdInfos.VideosLeft);

        void Watch(Action watch)
        {
            game.ClickPin(store);
            game.Picture("construction-speed-up");
            Assert.True(game.Shows("A short film saves 30 minutes."));
            game.Click("Watch");
            watch();
            game.Run(4);
        }
    }

    /// <summary>
    /// The module outlives the construction, so UnderConstruction can still be read from a finished
    /// store. A thing without the module gives null here and fails at the caller's next access.
    /// </summary>
    private static EntityConstructionModule Site(GameEntity thing) => thing.GetModule<EntityConstructionModule>()!;

    private (string? State, PinBaseType? Pin) Look(string thing) =>
        (game.Thing(thing).Renderer.State, TestGame.PinOf(game.Thing(thing))?.Config.PinBaseType);
}
