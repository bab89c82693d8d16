/*
 * Shows the guild's board and passes on what the player does there. Init listens to the board's
 * messages and asks for both lists; OnFetched sorts the entries, clears the choice and scrolls to
 * the newest. A click on a row comes back to OnNotificationSelected, which sets the buttons by the
 * player's rights and redraws the rows. Sending, pinning and deleting go to the notification
 * manager and show WaitingForServer, which goes away when OnFetched or Fail hears the outcome.
 */
using System.Collections;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Tweening;
using Halvorn.Fennic.App.Constants;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Rules.Guilds;
using Halvorn.Fennic.Social.Guilds.Members;
using Halvorn.Fennic.Ui.Kit.Lists;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Social.Guilds.Board;

/// <summary>The guild's message board: members read it, write and put up stickers, and its leads keep it tidy.</summary>
public sealed class GuildNotificationWindow : GuildBaseWindow
{
    private const float ScrollTime = 0.375f;

    private IGuildManager guildManager = null!;
    private IGuildNotification? selectedNotification;
    private List<IGuildNotification> sortedNotifications = [];

    /// <summary>The text that is on its way to the board, in case that it comes back.</summary>
    private string sentMessage = "";

    public ListConfig NotificationList = null!;
    public ScrollView MessageScrollRect = null!;
    public ScrollBar MessageScrollbar = null!;
    public TextField UserMessageField = null!;
    public Button PinMessage = null!, DeleteMessage = null!, ReportBtn = null!;
    public SwipeListConfig StickerList = null!;
    public SceneObject StickerSelectionBase = null!, WaitingForServer = null!, Empty = null!;

    private IGuildNotificationManager Board => guildManager.GetNotificationManager();
    private IGuildMember? Self => guildManager.UserMember;
    /// <summary>
    /// False as well when the player has no membership.
    /// </summary>
    private bool MayTend => Self?.Role.May(GuildDeed.TendBoard) == true;

    [Operation]
    public void OnNotificationSelected(IGuildNotification? notification)
    {
        selectedNotification = notification;
        // A member without the right to tend can delete his own entry but not pin it; of another's
        // entry he can do neither, but may report it.
        PinMessage.Interactable = notification is not null && MayTend;
        PinMessage.Label = Loca.Get(notification is { Pinned: true } ? "guild_board_unpin" : "guild_board_pin");
        DeleteMessage.Interactable = notification is not null && (MayTend || IsOwn(notification));
        OfferReport();
        // Redraws the rows, so that the mark moves to the chosen entry. Callers that change
        // sortedNotifications rely on this to show it.
        NotificationList.Show<IGuildNotification, GuildNotificationViewModel>(sortedNotifications, UpdateNotification);
    }

    [Operation]
    public void ResetSelectedNotification() => OnNotificationSelected(null);

    [Operation]
    public void SendNotificationClicked()
    {
        if (string.IsNullOrWhiteSpace(UserMessageField.Value)) return;
        ResetSelectedNotification();
        // Kept before the field is emptied, because OnSendFailed puts it back from here.
        sentMessage = UserMessageField.Value;
        Board.SendUserNotification(sentMessage, GuildNotificationType.UserMessage);
        UserMessageField.Value = "";
        WaitingForServer.ActiveSelf = true;
        MessageScrollbar.Value = 0.5f;
    }

    [Operation]
    public void SendStickerClicked(string icon)
    {
        if (icon == "") return;
        ResetSelectedNotification();
        // Without this, a sticker that fails would bring an earlier text back into the field.
        sentMessage = "";
        Board.SendUserNotification(icon, GuildNotificationType.UserSticker);
        StickerSelectionBase.ActiveSelf = false;
        WaitingForServer.ActiveSelf = true;
    }

    [Operation]
    public void OnShowStickersClicked()
    {
        // The same button opens and closes the choice, and the list is filled just on opening.
        StickerSelectionBase.ActiveSelf = !StickerSelectionBase.ActiveSelf;
        ResetSelectedNotification();
        if (!StickerSelectionBase.ActiveSelf) return;
        StickerList.Show(
            Board.GetUnlockedStickers().Where(static sticker => IconUtils.GetIcon(sticker) is not null),
            static (GuildStickerSelectionViewModel cell, string sticker) => cell.SetData(sticker), keepPage: true);
    }

    [Operation]
    public void PinNotification()
    {
        if (selectedNotification is not { } notification) return;
        var most = (int)Services.GetService<IGameConstants>().GetNumber("guild_notification_max_pinned");
        // The limit holds for pinning and not for taking a pin off: with a limit of 3 and three
        // pinned entries, a fourth is refused but one of the three can still be released. While
        // the pinned list is unknown, the comparison with null is false and the request goes
        // through.
        if (!notification.Pinned && Board.PinnedNotifications?.Count >= most)
        {
            ShowPopup(
                Loca.Get("popup_guild_notification_max_pinned_text", "num", $"{most}"), Loca.Get("popup_guild_notification_max_pinned_title"),
                Icons.ATTENTION);
            return;
        }
        Board.PinNotification($"{notification.Id}", !notification.Pinned);
        WaitingForServer.ActiveSelf = true;
        ResetSelectedNotification();
    }

    /// <summary>Asks first. While the player reads the question, a new board may come and end his choice.</summary>
    [Operation]
    public void DeleteNotification()
    {
        if (selectedNotification is not { } notification) return;
        Bus.Show(new ShowTextMessageYesNo(
            this, Loca.Get("popup_guild_notification_delete_text"), Loca.Get("popup_guild_notification_delete_title"), Icons.BIN, _ =>
            {
                // Uses the entry that the question was about, since selectedNotification may be
                // null or another one by now.
                Board.DeleteNotification($"{notification.Id}");
                WaitingForServer.ActiveSelf = true;
                ResetSelectedNotification();
            }));
    }

    [Operation]
    public void OnReport()
    {
        if (selectedNotification is not { } notification) return;
        Services.GetService<IUserManager>().ReportContent(UserManager.ReportGuildShout, notification.Id);
        // Stays off until a ReportContentMessage or a new choice lets OfferReport decide again.
        ReportBtn.Interactable = false;
    }

    protected override void registerServices()
    {
        base.registerServices();
        guildManager = Services.GetService<IGuildManager>();
    }

    protected override void Init()
    {
        base.Init();
        ListenTo<GuildNotificationsFetchedMessage>(OnFetched);
        ListenTo<FetchGuildNotificationsFailedMessage>(_ => Fail("popup_fetch_guild_notification_failed"));
        ListenTo<GuildSendUserNotificationFailedMessage>(_ => OnSendFailed());
        ListenTo<GuildNotificationsReadyForUpdateMessage>(message =>
        {
            // The manager has marked the list as outdated before this message, so the fetch needs
            // no force. A message about the pinned list loads nothing here.
            if (!message.Pinned) Board.FetchGuildNotifications(pinnedOnly: false, forceUpdate: false);
        });
        ListenTo<ReportContentMessage>(_ => OfferReport());
        (WaitingForServer.ActiveSelf, StickerSelectionBase.ActiveSelf, Empty.ActiveSelf) = (true, false, false);
        ResetSelectedNotification();
        // The manager may answer from memory within this call, so the listeners and the waiting
        // sign have to be set up before it.
        Board.FetchGuildNotifications(pinnedOnly: true, forceUpdate: false);
        Board.FetchGuildNotifications(pinnedOnly: false, forceUpdate: false);
    }

    private void OnFetched(GuildNotificationsFetchedMessage message)
    {
        // The pinned list may arrive first. It is not shown alone, and the waiting sign stays
        // until the newest entries are there.
        if (!message.ContainsNewest) return;
        // Pinned entries come first, and within both groups the oldest leads: a pinned entry from
        // 10 and others from 8 and 5 give 10, 5, 8.
        sortedNotifications =
            [.. message.Notifications.OrderByDescending(static entry => entry.Pinned).ThenBy(static entry => entry.TimeCreated)];
        // Also draws the new list, so it has to follow the sorting.
        ResetSelectedNotification();
        (WaitingForServer.ActiveSelf, Empty.ActiveSelf) = (false, sortedNotifications.Count == 0);
        StartRoutine(ShowLast());
    }

    /// <summary>The newest entry is the last one.</summary>
    private IEnumerator ShowLast()
    {
        // Lets one turn pass after the list was filled, before its position is read and moved to
        // 0, where the last entry is.
        yield return null;
        World.System<Tweens>().Start(
            MessageScrollRect, MessageScrollRect.Share.Y, 0, ScrollTime,
            share => MessageScrollRect.Share = MessageScrollRect.Share with { Y = share }).Ease(Easing.Spring);
    }

    /// <summary>
    /// A lost text goes in front of what is in the field: Hello and New become Hello New, and with
    /// an empty field TrimEnd removes the blank. Then it is forgotten, so that a second failure
    /// doesn't insert it again.
    /// </summary>
    private void OnSendFailed()
    {
        // Meanwhile he may have begun another one.
        if (sentMessage != "") UserMessageField.Value = $"{sentMessage} {UserMessageField.Value}".TrimEnd();
        sentMessage = "";
        Fail("popup_send_guild_notification_failed");
    }

    /// <summary>
    /// The popup name is the stem of two text keys, ending in _text and _title.
    /// </summary>
    private void Fail(string popup)
    {
        WaitingForServer.ActiveSelf = false;
        ShowPopup(Loca.Get($"{popup}_text"), Loca.Get($"{popup}_title"), Icons.ATTENTION);
    }

    private void OfferReport() => ReportBtn.Interactable = selectedNotification is { } notification && !IsOwn(notification);

    /// <summary>
    /// The author's id is found in the entry's Params under user_id.
    /// </summary>
    private bool IsOwn(IGuildNotification notification) => Self?.UserId == (string?)notification.Params?["user_id"];

    private void UpdateNotification(GuildNotificationViewModel row, IGuildNotification notification) =>
        row.SetData(notification, notification.Id == selectedNotification?.Id);
}
