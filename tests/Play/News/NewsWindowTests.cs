using Halvorn.Fennic.Guidance.News;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Tests.Play.News;

/// <summary>The player is told what has happened while he was away.</summary>
public sealed class NewsWindowTests : PlayTest
{
    [Fact]
    public void Without_news_only_the_advisor_shows_the_window()
    {
        game.Start();
        game.Run(2);
        Assert.False(game.CanClick("News"));
        game.Service<INewsManager>().ShowWindow();
        game.Until(() => game.Shows("Nothing new. A good day for a walk through the zoo."), "the window is there");
        game.Picture("news-empty");
    }

    [Fact]
    public void An_article_has_line_breaks_and_its_animal()
    {
        game.Start();
        game.Service<Core.Messages.IMessageBus>().Publish(new ShowPopupMessage(
            this, typeof(NewsNotification), [new("OK", null)],
            new NewsData { Id = "news_first_issue", Title = "The Burrow Post", Content = "It was not empty.<br />It had ears.", AnimalId = "animal_fennec" }));
        Assert.Equal("It was not empty.\nIt had ears.", game.Popup<NewsNotification>().ContentPro.Content);
        game.Run(2);
        game.Picture("news-article");
        game.Answer("OK");
    }
}
