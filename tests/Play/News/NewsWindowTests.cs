/*
 * Checks the window that tells the player what has happened while he was away: when it opens, what
 * its lines lead to, and what has to wait until it is closed. The scenarios prepare something
 * worth telling, switch on game.Guidance before the start in question and wait for the window's
 * heading. Many of them leave for another window and expect the news to come back afterwards.
 * Others travel between parks, where less is told than at the start. CloseNews, Look and Counts at
 * the end do the handling they share.
 */
using Halvorn.Core.Messages;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Input;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Features.Breeding;
using Halvorn.Fennic.Features.Collections;
using Halvorn.Fennic.Features.Employees.StaffHouse;
using Halvorn.Fennic.Features.Shop.Browsing;
using Halvorn.Fennic.Features.Warehouse;
using Halvorn.Fennic.Guidance.Dialogues;
using Halvorn.Fennic.Guidance.News;
using Halvorn.Fennic.Guidance.News.Widget;
using Halvorn.Fennic.Input.Park;
using Halvorn.Fennic.Input.Placing;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Progress.Levels;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Server.Features.Collections;
using Halvorn.Fennic.Server.Features.Dialogues;
using Halvorn.Fennic.Social.Friends;
using Halvorn.Fennic.Social.Friends.Views;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Settings;
using Halvorn.Fennic.Ui.Windows;
using Halvorn.Tests.Play.Boosters;
using Halvorn.Tests.Play.Breeding;
using Halvorn.Tests.Play.Dialogues;
using Halvorn.Tests.Play.Employees;
using Halvorn.Tests.Play.Events;
using Halvorn.Tests.Play.Friends;
using Halvorn.Tests.Play.Guilds;
using Halvorn.Tests.Play.PremiumAccount;

namespace Halvorn.Tests.Play.News;

/// <summary>The player is told what has happened while he was away.</summary>
public sealed class NewsWindowTests : PlayTest
{
    /// <summary>
    /// The two headings tell the states of the window apart; the waits below go by these texts, so
    /// they have to match what is shown, letter by letter.
    /// </summary>
    private const string Nothing = "Nothing new. A good day for a walk through the zoo.", Something = "This is new in your zoo.";

    [Fact]
    public void Without_news_only_the_advisor_shows_the_window()
    {
        game.Guidance = true;
        game.Start(player => player.Level(10));
        game.Run(2);
        // Two seconds have passed with guidance on and no window has come; the next step asks for
        // it and gets the empty one.
        Assert.Null(game.Host.World.Find<NewsWindow>());
        game.Service<INewsManager>().ShowWindow();
        game.Until(() => game.Shows(Nothing), "the window is there");
        game.Picture("news-empty");
    }

    [Fact]
    public void Each_line_goes_when_it_has_been_seen_to()
    {
        game.Guidance = true;
        game.Start(player => player.Level(10).Balance(Currency.Friend_point, 25).Place("building_treasure_chest", 30, 30)
            .Friend("Amara", points: 1).Friend("Leni", points: 1));
        game.Until(() => game.Shows("The treasure chest is full."), "the window has opened by itself");
        game.Run(1);
        game.Picture("news");
        // The two friends with a point each make the first 2. The second goes with the balance of
        // 25, which is also good for two packs of cards in a later scenario.
        Assert.Equal(["2", "2"], Counts("FriendPoints", "Boosters"));

        game.Click("Open");
        game.Click("Turn the wheel");
        game.Until(() => game.CanClick("Take it"), "the wheel has stopped");
        game.Click("Take it");
        // Gives the lines time to move up, if they were going to.
        game.Run(2);
        game.Picture("news-chest-opened");
        // The others don't slide under the pointer.
        Assert.True(game.Shows("The treasure chest is full.") && !game.CanClick("The treasure chest is full."));
    }

    [Fact]
    public void After_some_hours_each_line_leads_to_what_waits()
    {
        game.Guidance = true;
        game.Start(player => player.Level(17).Coins(1000).Features("productcollections").Family()
            .Premium(5, "pma_tier_bronze", TimeSpan.FromDays(3))
            .With<Album>(static album => album.Available = ["collection_first_friends"])
            .Place("animal_goat", 30, 44).Place("animal_fennec", 32, 44).Place("animal_squirrel", 34, 44));
        // The first news have to be out of the way before the pair can be chosen.
        CloseNews();
        game.Service<IBreedingManager>().ShowBreedingSlotsWindow();
        game.Click("Choose a pair");
        game.Click("Rabbit");
        game.ChoosePair();
        // The hours have to pass between two sessions, so that the young animal, the presents and
        // the friend's point are all there when the second begins.
        game.Quit();
        game.Pass(TimeSpan.FromHours(6));
        game.Start(player => player.Friend("Amara", points: 1));
        game.Until(() => game.Shows(Something), "the window has opened by itself");
        game.Run(1);
        game.Picture("news-waiting");
        // Each Look leaves the window for what the line is about; once that is dealt with, the
        // news have to return before the next line can be used.
        Look<BreedingNewsWidget>();
        game.Answer("Hello, little one!");
        Look<PremiumAccountNewsWidget>();
        game.Until(() => game.CanClick("Today's presents"), "the presents are here");
        game.Player.Press(Key.Escape);
        game.Until(() => game.Shows(Something), "the other news are still there");
        game.Run(1);
        game.Picture("news-waiting-less");
        // Only Amara has left a point, so the number is 1, although other lines have been dealt
        // with in between.
        Assert.Equal(["1"], Counts("FriendPoints"));
        Look<ProductCollectionNewsWidget>();
        game.Until(() => game.Host.World.Find<ProductCollectionWindow>() is { IsOpen: true }, "the reward is there, without a booth too");
    }

    [Fact]
    public void Who_turns_from_his_friends_to_something_beside_them_keeps_its_menu()
    {
        (game.Guidance, game.Size) = (true, (1920, 720));
        game.Start(player => player.Level(10).Named("Ada").Balance(Currency.Friend_point, 25).Place("building_treasure_chest", 30, 30));
        game.Until(() => game.Shows(Something), "the window has opened by itself");
        game.Click("Friends");
        game.Until(() => game.Host.World.Find<FriendsWindow>() is { IsOpen: true }, "his friends are there");
        game.Run(1);
        // The wide screen leaves some of the park free beside the friends. Asking game.CanClick
        // picks a thing that isn't covered by a window.
        game.Click(game.ThingsToClick.Where(static thing => thing.HasModule<EntityPlacementModule>()).First(game.CanClick));
        game.Run(2);
        // The click closes the friends, after which the news would come back; if they did so here,
        // they would take the menu away.
        Assert.True(ParkInputComponent.Instance.ContextMenuOpen);
    }

    [Fact]
    public void Several_rewards_are_not_told_as_one()
    {
        game.Guidance = true;
        game.Start(player => player.Level(17).Features("productcollections").Family()
            .With<Album>(static album => album.Available = ["collection_first_friends", "collection_forest"])
            .Place("animal_goat", 30, 44).Place("animal_fennec", 32, 44).Place("animal_squirrel", 34, 44)
            .Place("animal_raccoon", 30, 44).Place("animal_deer", 32, 44).Place("animal_lynx", 34, 44));
        // Both sets of three animals are complete, and one line has to give their number instead
        // of naming just one of them.
        game.Until(() => game.Shows("2 collections are complete, and their rewards wait."), "he is told of both");
        game.Run(1);
        game.Picture("news-collections");
    }

    [Fact]
    public void The_contest_is_still_there_for_who_has_looked_at_something_else_first()
    {
        const string Contest = "Your guild is in a contest. Every animal counts.";
        game.Start(player => player.Level(20).Named("Lena").Balance(Currency.Friend_point, 25).InGuild(days: 3));
        // The guild is fetched after the start, and its contest can't be opened before it has
        // arrived.
        game.Until(() => game.Guilds.Guild is not null, "the guild is known");
        game.Guilds.GetContestManager().ShowOverviewWindow();
        game.Click("Sign up");
        game.Click("ParticipateButton");
        game.Answer("OK");
        game.Quit();
        // Set only now, so the signing up takes place without it and the reminder belongs to the
        // second session.
        game.Guidance = true;
        game.Start();
        game.Until(() => game.Shows(Contest), "he is reminded");
        game.Click("Friends");
        game.Until(() => game.Host.World.Find<FriendsWindow>() is { IsOpen: true }, "his friends are there");
        // Goes through several windows without closing any, each replacing the one before. The
        // friends come last, so the Escape below is pressed in the same window the player first
        // left for.
        foreach (var window in new[] { typeof(WarehouseWindow), typeof(ShopWindow), typeof(SettingsWindow), typeof(FriendsWindow) })
        {
            game.Service<IMessageBus>().Publish(new Navigate(this, window));
            // Compares the exact type and asks for an open window, so the one before, while it is
            // still closing, doesn't count.
            game.Until(() => game.Window is { IsOpen: true } open && open.GetType() == window, "he looks at something else as well");
        }
        game.Player.Press(Key.Escape);
        game.Until(() => game.Shows(Something), "the other news are still there");
        game.Run(1);
        game.Picture("news-contest");
        Assert.True(game.Shows(Contest));

        CloseNews();
        game.Service<INewsManager>().ShowWindow();
        game.Until(() => game.Shows(Something), "he has a look at the news again");
        game.Run(1);
        // Once the player has closed the news himself, the contest counts as told and is missing
        // from the next look. Merely turning to other windows, as above, doesn't do that.
        Assert.False(game.Shows(Contest));
    }

    [Fact]
    public void After_each_pack_of_cards_his_friends_are_there_again_and_then_the_news()
    {
        game.Guidance = true;
        game.Start(player => player.Level(20).Named("Lena").Balance(Currency.Friend_point, 25).Place("building_treasure_chest", 30, 30));
        game.Until(() => game.Shows(Something), "the news are here");
        game.Click("Friends");
        // The number on the button is that of the packs left, so it reads 2 and then 1. The second
        // click also needs the friends to have returned after the first pack.
        for (var packs = 2; packs > 0; packs--)
        {
            game.Click($"Open a pack ({packs})");
            game.TakeCards();
        }
        game.Until(() => game.Host.World.Find<FriendsWindow>() is { IsOpen: true }, "his friends are there");
        game.Run(1);
        game.Player.Press(Key.Escape);
        game.Until(() => game.Shows(Something), "the other news are still there");
    }

    [Fact]
    public void On_a_journey_the_player_reads_nothing_twice()
    {
        game.Guidance = true;
        game.Start(player => player.Level(24).Watered().Place("building_treasure_chest", 30, 30).Staff("single_gardener", xp: 10)
            .Park("park_terra"));
        // From here on everything prepared has been read, so whatever shows after a journey would
        // be a repetition.
        CloseNews();
        // There and back again, as arriving in the first park could bring up what was read there
        // at the start.
        foreach (var park in new[] { "park_terra", "park_main" })
        {
            game.Service<IMessageBus>().Publish(SwitchToOwnParkMessage.WithNews(this, park));
            game.Arrive();
            // A window opens a little after the arrival; checking at once would pass without
            // proving anything.
            game.Run(4);
            Assert.False(game.Shows(Something));
        }
    }

    [Fact]
    public void Nothing_else_comes_before_the_news_have_come_back()
    {
        game.Guidance = true;
        game.Start(player => player.Level(20).Named("Lena").Balance(Currency.Friend_point, 25).Place("building_treasure_chest", 30, 30)
            .Place(PreparedStaff.House, 30, 44).Staff("single_gardener", days: -1));
        game.Until(() => game.Shows(Something), "the news are here");
        // Started while the news are open, so it has to wait; it comes last of all in this
        // scenario.
        game.Service<IDialogueManager>().StartDialogue(
            game.Service<IDialogueManager>().GetDialogueById(DialogueTemplates.IdOf("dialogue_quest_08_rabbits")));
        game.Click("Friends");
        game.Until(() => game.Host.World.Find<FriendsWindow>() is { IsOpen: true }, "his friends are there");
        game.Player.Press(Key.Escape);
        // Waits until the friends are gone altogether, since the gap between the two windows is
        // where something else could push in.
        game.Until(() => game.Host.World.Find<FriendsWindow>() is null, "he has seen them");
        game.Run(2);
        Assert.True(game.Shows(Something) && !game.InDialogue);
        CloseNews();
        // The contract ended a day ago, by days: -1, and its window has waited behind the news
        // since the start.
        game.Until(() => game.Host.World.Find<EmployeeExpiredWindow>() is { IsOpen: true }, "now there is time for the contract");
        game.Service<IMessageBus>().Publish(new CloseCurrentWindowMessage(this));
        game.Until(() => game.InDialogue, "and for the mayor");
    }

    [Fact]
    public void What_a_journey_brings_no_news_of_is_told_later()
    {
        game.Guidance = true;
        game.Start(player => player.Level(24).Watered().Park("park_terra"));
        game.Prepare(player => player.Friend("Amara", points: 1));
        // The friend is added while the game is running, and the player learns of it only with a
        // later update, hence the long limit of 65.
        game.Until(() => game.Service<IFriendsManager>().Visits.FriendsHelpedAmount == 1, "he hears that Amara has helped", 65);
        game.Service<IMessageBus>().Publish(SwitchToOwnParkMessage.WithNews(this, "park_terra"));
        game.Arrive();
        game.Run(4);
        // The journey keeps silent about the friend, yet the line isn't lost: the window opened by
        // hand below still has it.
        Assert.False(game.Shows(Something));
        game.Service<INewsManager>().ShowWindow();
        game.Until(() => game.Shows(Something), "he has a look at the news");
        game.Run(1);
        Assert.Equal(["1"], Counts("FriendPoints"));
    }

    [Fact]
    public void After_a_journey_the_news_are_only_of_the_park()
    {
        game.Guidance = true;
        game.Start(player => player.Level(24).Watered().Features("productcollections").Balance(Currency.Friend_point, 25)
            .With<Album>(static album => album.Available = ["collection_flowers"])
            .Place("deco_flower_daisy", 27, 33).Place("deco_flower_tulip", 29, 33).Place("deco_flower_sunflower", 31, 33)
            .Place("deco_flower_lavender", 33, 33).Place("deco_flower_poppy", 35, 33).Place("deco_flower_hydrangea", 37, 33)
            .In("park_terra").Place("building_treasure_chest", 24, 28));
        CloseNews();
        // The chest stands in the park he travels to, while the flowers of the finished collection
        // are in the other. The friend points belong to no park and must not be told here.
        game.Service<IMessageBus>().Publish(SwitchToOwnParkMessage.WithNews(this, "park_terra"));
        game.Arrive();
        AssertNews("news-journey");
        Look<ProductCollectionNewsWidget>();
        game.Until(() => game.Host.World.Find<ProductCollectionWindow>() is { IsOpen: true }, "the reward is there");
        // The line about the collection has been used, and what returns has to keep to the park as
        // well.
        game.Player.Press(Key.Escape);
        AssertNews("news-journey-rest");

        // Waiting for the chest first matters: Assert.All passes on an empty list, so a window
        // without lines would look right.
        void AssertNews(string picture)
        {
            game.Until(() => game.Shows("The treasure chest is full."), "the news are here");
            game.Run(1);
            game.Picture(picture);
            var lines = game.Host.World.Find<NewsWindow>()!.Object.FindAllBelow<INewsWidget>();
            Assert.All(lines, static line => Assert.True(line.IsAboutPark));
        }
    }

    [Fact]
    public void What_the_staff_has_earned_is_collected_by_kinds_of_teams()
    {
        game.Guidance = true;
        // Two teams of the same kind and one of another: the first two are put together in one
        // line, marked 2x.
        game.Start(player => player.Level(10).Watered()
            .Staff("single_gardener", xp: 10).Staff("single_gardener", xp: 10).Staff("single_garbageman", xp: 5));
        game.Until(() => game.Shows("Plants have been watered."), "the window has opened by itself");
        game.Run(1);
        game.Picture("news-staff");
        Assert.True(game.Shows("2x"));
        var xp = game.Service<IUserLevelProvider>().Level!.Xp;
        game.Click("XpButton");
        game.Run(1);
        // 10 from each gardener. The 5 of the other team aren't in it, so one click collects one
        // kind only.
        Assert.Equal(xp + 20, game.Service<IUserLevelProvider>().Level!.Xp);
        Assert.False(game.CanClick("Plants have been watered."));
    }

    [Fact]
    public void The_news_come_first_then_a_contract_that_has_ended_and_only_then_the_rest()
    {
        game.Guidance = true;
        game.Start(player => player.Level(10).Watered().Coins(50_000).Place("building_treasure_chest", 30, 30)
            .Place(PreparedStaff.House, 30, 44).Staff("single_gardener", days: -1, xp: 10));
        // The article and the dialogue are both asked for before the news appear, and have to be
        // held back until the news and the contract are done with.
        game.Service<IMessageBus>().Show(new ShowPopupMessage(this, typeof(NewsNotification), [new("Fine", null)], new NewsData
        {
            Id = "news_first_issue", Title = "The Morning Trunk", Content = "It had ears.",
        }));
        game.Service<IDialogueManager>().StartDialogue(
            game.Service<IDialogueManager>().GetDialogueById(DialogueTemplates.IdOf("dialogue_quest_08_rabbits")));
        game.Until(() => game.Shows(Something), "the news are here");
        // Long enough for anything that doesn't wait its turn to show up.
        game.Run(10);
        game.Picture("home-news");
        Assert.False(game.InDialogue || game.Shows("The Morning Trunk"));
        Assert.Null(game.Host.World.Find<EmployeeExpiredWindow>());

        CloseNews();
        game.Until(() => game.Host.World.Find<EmployeeExpiredWindow>() is { IsOpen: true }, "the contract comes next");
        game.Run(5);
        game.Picture("home-contract");
        Assert.False(game.InDialogue || game.Shows("The Morning Trunk"));
        game.Service<IMessageBus>().Publish(new CloseCurrentWindowMessage(this));
        // Either may come first; only their place behind the contract is laid down here.
        game.Until(() => game.InDialogue || game.Shows("The Morning Trunk"), "now there is time for the rest");
    }

    [Fact]
    public void An_article_has_line_breaks_and_its_animal()
    {
        game.Start();
        game.Service<IMessageBus>().Show(new ShowPopupMessage(this, typeof(NewsNotification), [new("OK", null)], new NewsData
        {
            Id = "news_first_issue", Title = "The Morning Trunk", Content = "It was not empty.<br />It had ears.", AnimalId = "animal_fennec",
        }));
        // The break written as markup has to reach the text as a real new line. The animal isn't
        // checked here and is only seen in the picture.
        Assert.Equal("It was not empty.\nIt had ears.", game.Popup<NewsNotification>().ContentPro.Content);
        game.Run(2);
        game.Picture("news-article");
        game.Answer("OK");
    }

    /// <summary>
    /// Waits for the heading before pressing Escape, as a key pressed too early would have nothing
    /// to close. It knows only the window with news, so it runs out of time if there are none.
    /// </summary>
    private void CloseNews()
    {
        game.Until(() => game.Shows(Something), "the news are here");
        game.Player.Press(Key.Escape);
        game.Until(() => !game.Shows(Something), "they have been read");
    }

    /// <summary>
    /// Presses the first button found below the line's widget. If the line isn't there, the missing
    /// widget makes it fail at once instead of waiting.
    /// </summary>
    private void Look<TWidget>() where TWidget : Component => game.Click(game.Host.World.Find<TWidget>()!.Object.FindBelow<Button>()!);

    /// <summary>
    /// Gives the contents in the order of the names asked for. Single demands exactly one text of
    /// that name in the whole world, so a line that is missing or shown twice makes it throw.
    /// </summary>
    private IEnumerable<string> Counts(params string[] names) =>
        names.Select(name => game.Host.World.FindAll<Text>().Single(text => text.Object.Name == name).Content);
}
