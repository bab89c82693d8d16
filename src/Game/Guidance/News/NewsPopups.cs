/*
 * Turns three kinds of server notifications into popups. InitializeSelf registers a handler for
 * each kind; a handler reads the parameters, has WithPicture fetch the picture, and shows the
 * popup from the callback. That is why the handlers return null: they put the popup on the bus
 * themselves, perhaps after they have returned. News appear with or without a picture,
 * advertisements only with one.
 */
using Halvorn.Core.Application;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Fennic.App.Resources;
using Halvorn.Fennic.App.Start;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Economy.Packages;
using Halvorn.Fennic.Integrations.CrossPromotion;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Popups.Backend;
using PublisherServices = Marvet.Services.Core.ServiceManager;

namespace Halvorn.Fennic.Guidance.News;

/// <summary>Shows the articles and advertisements of the server, each with its picture and a button that follows its link.</summary>
public sealed class NewsPopups(IMessageBus messageBus, IBackendNotificationManager notifications) : InitializableService(messageBus)
{
    private const int TextNews = 181, ForcedNews = 182, Advertisement = 183;

    public override int PriorityNum => 8;

    private static string PublisherSite => ServiceLocator.GetService<IConfigDataProvider>().ConfigData.CrossPromotion.WebHost;

    /// <summary>Understands "action:custom_link:www.example.org:text_key" and its like, and plain addresses.</summary>
    /// <returns>What a click does, and the words on the button. None of either if the link doesn't say.</returns>
    public static (Action? Follow, string? Label) ParseLink(string link)
    {
        // Without a link both values are null, so the caller picks the words and the click follows
        // nothing.
        if (link == "") return default;
        if (!link.Contains("action:")) return (() => WebLink.Open(link), null);
        // The colon found above guarantees at least two parts. "action:custom_link:host:key" gives
        // four, and only exactly four bring a label; "action:cross_promo:game" gives three and
        // leaves it null. As colons divide the parts, a target can't contain one.
        var parts = link.Split(':');
        var label = parts is [_, _, _, var key] ? Loca.Get(key) : null;
        // A kind that needs a target but has none falls through to the default, as the pattern { }
        // refuses null. The addresses are put together at the click, but the payment service is
        // looked up here already, because a method group binds its object at once.
        return (parts[1].ToLowerInvariant(), parts.ElementAtOrDefault(2)) switch
        {
            ("cross_promo", { } game) => (
                () => WebLink.Open(Loca.Get("cross_promo_link_android", "id", game, "server", PublisherSite)), label),
            ("custom_link", { } address) => (() => WebLink.Open($"https://{address}"), label),
            ("payment", _) => (PublisherServices.GetService<VevAravivaZazozed>().OpenPaymentWindow, null),
            _ => default,
        };
    }

    protected override void InitializeSelf()
    {
        notifications.AddNotificationHandler(Advertisement, ShowAdvertisement);
        notifications.AddNotificationHandler(ForcedNews, ShowNews);
        notifications.AddNotificationHandler(TextNews, ShowNews);
        IsInitializedSelf = true;
    }

    protected override void DeInitializeSelf() { }

    /// <returns>None: the popup comes when its picture is there.</returns>
    private NotificationConfig? ShowNews(VOBackendNotification news)
    {
        var link = Read(news, "advert_linktarget");
        var (follow, label) = ParseLink(link);
        // ParseLink never gives a payment link a label, so its words are chosen here.
        var usual = Loca.Get(link.Contains("action:payment") ? "alert_button_premium_shop" : "alert_button_ok");
        // The picture may be null here; the article is then shown on the default background. An
        // empty animal_id becomes null, since NewsNotification would otherwise look for an icon
        // named "icon_product_".
        WithPicture(Read(news, "background"), picture => Bus.Show(new ShowPopupMessage(
            this, typeof(NewsNotification), [new(string.IsNullOrEmpty(label) ? usual : label, _ => follow?.Invoke())],
            new NewsData
            {
                Id = news.Id, Title = Read(news, "title"), Content = Read(news, "body"), Background = picture,
                AnimalId = Read(news, "animal_id") is { Length: > 0 } animal ? animal : null,
            })));
        return null;
    }

    /// <summary>Without its picture there is nothing to show.</summary>
    private NotificationConfig? ShowAdvertisement(VOBackendNotification advertisement)
    {
        WithPicture(Read(advertisement, "advert_background"), picture =>
        {
            if (picture is null) return;
            // The button's cast relies on the popup type named here; change both together.
            Bus.Show(new ShowPopupMessage(
                this, typeof(CrossPromotionNotification),
                [new(Loca.Get("alert_button_ok"), static popup => ((CrossPromotionNotification)popup).OnOkay())],
                new CrossPromotionNotificationData
                {
                    Id = advertisement.Id, Background = picture, Link = Read(advertisement, "advert_linktarget"),
                    ColorValue = Read(advertisement, "advert_bgcolor"),
                }));
        });
        return null;
    }

    /// <summary>
    /// An empty file name calls show with null before this returns. Otherwise the loader gets the
    /// callback, so callers mustn't count on the popup being there afterwards.
    /// </summary>
    private static void WithPicture(string file, Action<Sprite?> show)
    {
        if (file == "") show(null);
        else TextureLoader.Instance!.GetTexture($"{Bootstrap.ServerIp}assets/{file}", show);
    }

    /// <summary>
    /// Missing parameters and missing members both read as "", so callers test for empty text,
    /// never for null.
    /// </summary>
    private static string Read(VOBackendNotification notification, string member) =>
        notification.Params?.SelectToken(member)?.ToString() ?? "";
}
