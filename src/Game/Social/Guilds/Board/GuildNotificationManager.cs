/*
 * Keeps the guild's board in memory as two lists, the newest and the pinned entries, which are
 * fetched apart and go out of date apart. Guild news marks a list as outdated and announces it;
 * FetchGuildNotifications then asks the server, or answers from memory if the list is still
 * current. Answers arrive through the service's events and leave as messages on the bus, with both
 * lists merged by Board. Initialize attaches the event handlers and DeInitialize takes them off,
 * so the two have to be called in pairs.
 */
using Halvorn.Core.Messages;
using Halvorn.Core.WebServices;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Rules.Guilds;

namespace Halvorn.Fennic.Social.Guilds.Board;

/// <inheritdoc cref="IGuildNotificationManager"/>
public sealed class GuildNotificationManager(GuildService service, IMessageBus bus, IGuildManager guildManager) : IGuildNotificationManager
{
    public const string PP_LAST_UPDATE = "notifications_last_update", PP_LAST_PINNED_UPDATE = "notifications_last_pinned_update";

    /// <summary>In seconds. What the player does himself is no news to him.</summary>
    private const int OwnDeed = 5;

    private readonly Entries newest = new(PP_LAST_UPDATE), pinned = new(PP_LAST_PINNED_UPDATE);
    private IReadOnlyList<VOGuildStickerPackTemplate> stickerTemplates = [];
    private bool changedAfterLogin;

    public IReadOnlyList<IGuildNotification>? PinnedNotifications => pinned.Known;

    /// <summary>
    /// Outdated is true from the start, so it can't tell by itself that something new has come;
    /// changedAfterLogin adds that. A successful fetch of the newest list turns the result off
    /// again.
    /// </summary>
    public bool NotificationsOutdatedAfterLogin => newest.Outdated && changedAfterLogin;

    private string GuildId => $"{guildManager.Guild?.Id}";

    /// <summary>Both lists, each entry once. The same as one of them as long as the other is not known.</summary>
    private List<IGuildNotification>? Board =>
        newest.Known is null || pinned.Known is null ? newest.Known ?? pinned.Known
        : [.. newest.Known, .. pinned.Known.ExceptBy(newest.Known.Select(static entry => entry.Id.Value), static entry => entry.Id.Value)];

    public void Initialize(GetGuildTemplatesResponse templates)
    {
        stickerTemplates = templates.StickerTemplates;
        // A second Initialize without DeInitialize would attach the handlers twice and handle each
        // answer twice.
        service.getNotificationsForGuild.OnComplete += OnFetched;
        service.getNotificationsForGuild.OnError += OnFetchFailed;
        service.sendUserNotification.OnComplete += OnSent;
        service.sendUserNotification.OnError += OnSendFailed;
        service.pinNotification.OnComplete += OnChanged;
        service.deleteNotification.OnComplete += OnChanged;
        (newest.Outdated, pinned.Outdated, changedAfterLogin) = (true, true, false);
    }

    public void DeInitialize()
    {
        service.getNotificationsForGuild.OnComplete -= OnFetched;
        service.getNotificationsForGuild.OnError -= OnFetchFailed;
        service.sendUserNotification.OnComplete -= OnSent;
        service.sendUserNotification.OnError -= OnSendFailed;
        service.pinNotification.OnComplete -= OnChanged;
        service.deleteNotification.OnComplete -= OnChanged;
        (newest.Known, pinned.Known) = (null, null);
    }

    public void OnGuildNewsReceived(GetGuildNewsResponse news)
    {
        if (newest.LastUpdate.Advance(news.LastNotificationsUpdate))
        {
            // The flags are set before the message goes out: the window answers it with a fetch
            // that isn't forced, which would be served from memory if the list still counted as
            // current.
            newest.Outdated = changedAfterLogin = true;
            bus.Publish(new GuildNotificationsReadyForUpdateMessage(this, pinned: false));
        }
        if (pinned.LastUpdate.Advance(news.LastPinnedNotificationsUpdate))
        {
            pinned.Outdated = true;
            bus.Publish(new GuildNotificationsReadyForUpdateMessage(this, pinned: true));
        }
    }

    public void FetchGuildNotifications(bool pinnedOnly, bool forceUpdate)
    {
        var wanted = pinnedOnly ? pinned : newest;
        // A forced fetch moves the mark on by OwnDeed first, so that guild news about the player's
        // own change doesn't mark the list as outdated again. Outdated itself is cleared by the
        // answer, so after a failed fetch an outdated list is asked for again.
        if (forceUpdate) wanted.LastUpdate.Advance(EpochTime.FromDelta(OwnDeed));
        else if (!wanted.Outdated)
        {
            Tell();
            return;
        }
        service.GetNotificationsForGuild(GuildId, pinnedOnly);
    }

    public void SendUserNotification(string message, GuildNotificationType messageType) =>
        service.SendUserNotification(GuildId, message, (int)messageType);

    public void ShowWindow() => guildManager.ShowWindow<GuildNotificationWindow>();

    public void PinNotification(string notificationId, bool pin) => service.PinNotification(notificationId, pin);

    public void DeleteNotification(string notificationId) => service.DeleteNotification(notificationId);

    public IEnumerable<string> GetUnlockedStickers()
    {
        // Runs when the result is enumerated, in the order of the guild's packs. A pack without a
        // template adds nothing, and without a guild the result is empty.
        foreach (var pack in guildManager.Guild?.UnlockedStickers ?? [])
        foreach (var sticker in stickerTemplates.FirstOrDefault(template => template.Id == pack)?.Stickers ?? [])
            yield return sticker;
    }

    private void OnFetched(GetNotificationsForGuildResponse response)
    {
        // A Result is a refusal, and the lists stay as they were.
        if (response.Result is not null)
        {
            TellMember(new FetchGuildNotificationsFailedMessage(this));
            return;
        }
        // The answer says which list it holds, so the two requests may be answered in either
        // order.
        var fetched = response.Pinned ? pinned : newest;
        (fetched.Known, fetched.Outdated) = ([.. response.Notifications], false);
        Tell();
    }

    private void OnFetchFailed(WebError error) => bus.Publish(new FetchGuildNotificationsFailedMessage(this));

    private void OnSent(bool done)
    {
        // The server has taken the entry but doesn't return it, so the newest list is read again.
        if (done) FetchGuildNotifications(pinnedOnly: false, forceUpdate: true);
        else TellMember(new GuildSendUserNotificationFailedMessage(this));
    }

    private void OnSendFailed(WebError error) => bus.Publish(new GuildSendUserNotificationFailedMessage(this));

    private void OnChanged(string answer)
    {
        // Pinning or deleting can touch both lists, so both are read again, whatever the answer
        // says.
        FetchGuildNotifications(pinnedOnly: true, forceUpdate: true);
        FetchGuildNotifications(pinnedOnly: false, forceUpdate: true);
    }

    /// <summary>Who has been thrown out meanwhile is told that, and nothing else.</summary>
    private void TellMember<TMessage>(TMessage refusal) where TMessage : class, IMessage => service.getGuild.Call(guild =>
    {
        // A null guild means that the player is in none now, and the refusal is dropped.
        if (guild is not null) bus.Publish(refusal);
    }, null);

    /// <summary>
    /// The flags tell which lists were known, because an unknown board goes out as an empty list.
    /// </summary>
    private void Tell() => bus.Publish(
        new GuildNotificationsFetchedMessage(this, Board ?? [], newest.Known is not null, pinned.Known is not null));

    /// <summary>One of the two lists that the server keeps.</summary>
    private sealed class Entries(string key)
    {
        public LastUpdate LastUpdate { get; } = new(key);

        /// <summary>None before the first answer.</summary>
        public List<IGuildNotification>? Known { get; set; }

        public bool Outdated { get; set; } = true;
    }
}
