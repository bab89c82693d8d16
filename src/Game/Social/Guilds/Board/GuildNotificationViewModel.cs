/*
 * Fills one row of the board from an entry and reports a click on it. SetData is called anew when
 * the window redraws its list, so it sets again whatever depends on the entry. OnSelected hands
 * the entry to the window's OnNotificationSelected, which is called by name and has to keep a
 * matching parameter.
 */
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Rules.Guilds;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Social.Guilds.Board;

/// <summary>An entry of the message board: who has written what, and when.</summary>
public sealed class GuildNotificationViewModel : ViewModelBehavior
{
    private IGuildNotification? notification;

    public Card Base = null!;
    public Text MessageText = null!, UsernameText = null!, TimeText = null!;
    public Image UserAvatar = null!, StickerImage = null!, Pin = null!;

    public void SetData(IGuildNotification? notification, bool selected)
    {
        this.notification = notification;
        Base.Object.ActiveSelf = notification is not null;
        // A row without an entry is hidden, and its old contents stay unseen until the next
        // SetData.
        if (notification is null) return;
        (Base.Chosen, Base.Paper) = (selected, notification.Pinned ? Theme.Tones.Note : Theme.Tones.Paper);
        Pin.Object.ActiveSelf = notification.Pinned;
        // Entries of other types come from the game itself and carry the system's name.
        UsernameText.Content = notification.Type is GuildNotificationType.UserMessage or GuildNotificationType.UserSticker
            ? notification.GetUserName() ?? "" : Loca.Get("guild_notification_user_system");
        TimeText.Content = notification.TimeCreated is { } time ? DateUtils.LocalMessageDateString(time) : "";
        // A missing or empty avatar is replaced by the visitor icon.
        UserAvatar.ShowIcon(notification.GetAvatar() is { Length: > 0 } avatar ? avatar : "visitor");
        var sticker = notification.Type is GuildNotificationType.UserSticker;
        (StickerImage.Object.ActiveSelf, MessageText.Object.ActiveSelf) = (sticker, !sticker);
        // In a sticker entry the message is the name of the icon, so it is drawn and not shown as
        // text.
        if (sticker) StickerImage.Sprite = IconUtils.GetIcon(notification.GetMessage());
        else MessageText.Content = notification.GetMessage();
    }

    [Operation]
    public void OnSelected() => Object.Call(nameof(GuildNotificationWindow.OnNotificationSelected), notification);
}
