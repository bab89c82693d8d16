using Halvorn.Core.Messages;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.Guidance.News;
using Halvorn.Fennic.Progress.Levels;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Tests.Play.Employees;

namespace Halvorn.Tests.Play.News;

/// <summary>The player is told what has happened while he was away.</summary>
public sealed class NewsWindowTests : PlayTest
{
    private const string Nothing = "Nothing new. A good day for a walk through the zoo.";

    [Fact]
    public void Without_news_only_the_advisor_shows_the_window()
    {
        game.Guidance = true;
        game.Start(player => player.Level(10));
        game.Run(2);
        Assert.Null(game.Host.World.Find<NewsWindow>());
        game.Service<INewsManager>().ShowWindow();
        game.Until(() => game.Shows(Nothing), "the window is there");
        game.Picture("news-empty");
    }

    [Fact]
    public void Each_line_goes_when_it_has_been_seen_to()
    {
        game.Guidance = true;
        game.Start(player => player.Level(10).Balance(Currency.Friend_point, 25).Place("building_treasure_chest", 30, 30));
        game.Until(() => game.Shows("The treasure chest is full."), "the window has opened by itself");
        StandInFriends.Install();
        game.Service<INewsManager>().ShowWindow();
        game.Run(1);
        game.Picture("news");
        Assert.Equal(["2", "4", "2"], Counts("FriendPoints", "Gifts", "Boosters"));

        game.Click("Take them");
        game.Answer("Thanks!");
        Assert.False(game.CanClick("Take them"));
        Assert.False(game.CanClick("FriendPoints"));
    }

    [Fact]
    public void What_the_staff_has_earned_is_collected_by_kinds_of_teams()
    {
        game.Guidance = true;
        game.Start(player => player.Level(10).Watered()
            .Staff("single_gardener", xp: 10).Staff("single_gardener", xp: 10).Staff("single_garbageman", xp: 5));
        game.Until(() => game.Shows("The gardeners have watered the plants."), "the window has opened by itself");
        game.Run(1);
        game.Picture("news-staff");
        Assert.True(game.Shows("2x"));
        var xp = game.Service<IUserLevelProvider>().Level!.Xp;
        game.Click("XpButton");
        game.Run(1);
        Assert.Equal(xp + 20, game.Service<IUserLevelProvider>().Level!.Xp);
        Assert.False(game.CanClick("The gardeners have watered the plants."));
    }

    [Fact]
    public void An_article_has_line_breaks_and_its_animal()
    {
        game.Start();
        game.Service<IMessageBus>().Publish(new ShowPopupMessage(this, typeof(NewsNotification), [new("OK", null)], new NewsData
        {
            Id = "news_first_issue", Title = "The Burrow Post", Content = "It was not empty.<br />It had ears.", AnimalId = "animal_fennec",
        }));
        Assert.Equal("It was not empty.\nIt had ears.", game.Popup<NewsNotification>().ContentPro.Content);
        game.Run(2);
        game.Picture("news-article");
        game.Answer("OK");
    }

    private IEnumerable<string> Counts(params string[] names) =>
        names.Select(name => game.Host.World.FindAll<Text>().Single(text => text.Object.Name == name).Content);
}
