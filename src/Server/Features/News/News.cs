using Halvorn.Fennic.Server.Features.Accounts;
using Halvorn.Fennic.Server.Features.Dialogues;

namespace Halvorn.Fennic.Server.Features.News;

/// <summary>Tells each player what is new, until he has seen it.</summary>
internal sealed class News(Tables tables, Texts texts) : IFeature
{
    /// <summary>How the client calls news that are texts.</summary>
    private const int TextNews = 181;

    private readonly IReadOnlyList<Row> rows = tables.Read<Row>("news");

    [Command]
    public IEnumerable<object> GetNotifications(Player player)
    {
        // Whoever is still learning the game has enough to look at.
        if (!player.Read<StorySeen>().TutorialFinished) return [];
        var (read, language) = (player.Get<ReadNews>().Ids, texts.In(player.Get<Account>().Language));
        return rows.Where(news => !read.Contains(news.Id)).Select(news => new
        {
            _id = news.Id, Type = TextNews,
            Params = new
            {
                Title = language[$"{news.Id}_title"], Body = language[$"{news.Id}_body"], news.AnimalId, AdvertLinktarget = news.Link,
            },
        }).ToList();
    }

    [Command]
    public void SetNotificationFetched(Player player, string notificationId)
    {
        var read = player.Get<ReadNews>();
        if (rows.Any(news => news.Id == notificationId) && !read.Ids.Contains(notificationId)) read.Ids.Add(notificationId);
    }

    private sealed record Row(string Id, string AnimalId = "", string Link = "");
}
