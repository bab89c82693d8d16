using Halvorn.Fennic.Server.Features.Dialogues;
using Halvorn.Fennic.Server.Features.Users;

namespace Halvorn.Fennic.Server.Features.News;

/// <summary>Tells each player what is new, until he has seen it.</summary>
internal sealed class News(Tables tables, Texts texts, ServerOptions options) : IFeature
{
    /// <summary>How the client calls news that are texts, and those that are a picture with a link.</summary>
    private const int TextNews = 181, Advertisement = 183;

    private readonly IReadOnlyList<Row> rows = tables.Read<Row>("news");

    [Command]
    public IEnumerable<object> GetNotifications(Player player) => [.. player.Read<Notices>().Unread, .. ArticleOfTheDay(player)];

    [Command]
    public void SetNotificationFetched(Player player, string notificationId)
    {
        if (player.Get<Notices>().Unread.RemoveAll(notice => notice.Id == notificationId) > 0) return;
        var read = player.Get<ReadNews>();
        if (!rows.Any(news => news.Id == notificationId) || read.Ids.Contains(notificationId)) return;
        read.Ids.Add(notificationId);
        read.Last = player.Now;
    }

    /// <summary>One a day, and none before the day after the tutorial: until then, a player has enough to look at.</summary>
    private IEnumerable<object> ArticleOfTheDay(Player player)
    {
        var (read, seen, today) = (player.Read<ReadNews>(), player.Read<StorySeen>(), DayOf(player.Now));
        if (!seen.TutorialFinished || DayOf(seen.LastLesson) == today || DayOf(read.Last) == today) return [];
        var next = rows.FirstOrDefault(news => !read.Ids.Contains(news.Id));
        if (next is null) return [];
        if (next.Advert != "")
        {
            return
            [
                new
                {
                    _id = next.Id, Type = Advertisement,
                    Params = new { AdvertBackground = next.Advert, AdvertLinktarget = next.Link, AdvertBgcolor = next.AdvertColour },
                },
            ];
        }
        var language = texts.In(player.Get<Account>().Language);
        return
        [
            new
            {
                _id = next.Id, Type = TextNews,
                Params = new
                {
                    Title = language[$"{next.Id}_title"], Body = language[$"{next.Id}_body"], next.Background, next.AnimalId,
                    AdvertLinktarget = next.Link,
                },
            },
        ];
    }

    private DateTime DayOf(DateTimeOffset time) => TimeZoneInfo.ConvertTime(time, options.Time.LocalTimeZone).Date;

    /// <param name="Background">The file of the picture that an article stands on, if it has one of its own.</param>
    /// <param name="Advert">The file of its picture, if it is an advertisement and no text.</param>
    /// <param name="AdvertColour">What the picture stands on.</param>
    private sealed record Row(string Id, string AnimalId = "", string Link = "", string Advert = "", string AdvertColour = "",
        string Background = "");
}
