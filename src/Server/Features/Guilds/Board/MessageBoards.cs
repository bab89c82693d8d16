/*
 * Serves the calls that read, write, pin and delete entries on a guild's board, and adds entries
 * itself when members join or leave. A call first passes guilds.Enter with the deed it needs, and
 * the sender it gets back leads to the guild and its MessageBoard. New entries go through Post,
 * whether a player sends them or a feature uses Tell. Each change ends in Touch, which notes the
 * sender's time for the areas of the guild that are affected.
 */
using Halvorn.Fennic.Rules.Guilds;
using Halvorn.Fennic.Server.Features.Constants;
using Halvorn.Fennic.Server.Features.Support;

namespace Halvorn.Fennic.Server.Features.Guilds.Board;

/// <summary>
/// Keeps the boards on which the members of a guild write to each other. Other features tell there what concerns all:
/// <code>boards.Tell(sender, GuildNotificationType.DonationStarted);</code>
/// </summary>
internal sealed class MessageBoards : IFeature
{
    private const int LongestMessage = 1024;

    private readonly Guilds guilds;
    private readonly GuildTemplates templates;
    private readonly GameConstants constants;

    public MessageBoards(Guilds guilds, GuildTemplates templates, GameConstants constants, Reports reports)
    {
        (this.guilds, this.templates, this.constants) = (guilds, templates, constants);
        // Two cases count as founding: the guild has a single member, or one who lives by himself
        // joins at the very instant of its creation, as several may do.
        guilds.OnJoined(sender =>
        {
            // Those who found a guild tell nobody anything new.
            var founds = sender.Guild.Members.Count == 1 || (sender.Member.LivesByHimself && sender.Now == sender.Guild.Created);
            if (!founds) Tell(sender, GuildNotificationType.MemberJoined);
        });
        guilds.OnLeft(sender => Tell(sender, GuildNotificationType.MemberLeft));
        // A report finds its entry the way the calls do, so an unknown id ends in the same
        // refusal.
        reports.Add("guild_notification", (player, id) => FindEntry(guilds.Enter(player, GuildDeed.Look), id));
    }

    public void Tell(GuildSender sender, GuildNotificationType type) => Post(sender, type);

    [Call("guild")]
    public object GetNotificationsForGuild(Player player, string guildId, bool pinnedOnly)
    {
        var sender = guilds.Enter(player, GuildDeed.Look, guildId);
        var board = sender.Get<MessageBoard>();
        return new
        {
            Pinned = pinnedOnly,
            Notifications = (pinnedOnly ? board.Pinned : board.Entries).Select(entry => new
            {
                _id = entry.Id, Type = (int)entry.Type, GuildId = sender.Guild.Id, entry.Created, entry.Pinned,
                Params = new { entry.Author.UserId, entry.Author.UserName, entry.Author.Avatar, entry.Message },
            }),
        };
    }

    /// <param name="player">Who writes.</param>
    /// <param name="guildId">To whom.</param>
    /// <param name="message">A text, or the name of a sticker.</param>
    /// <param name="messageType">Which of the two it is.</param>
    [Call("guild")]
    public bool SendUserNotification(Player player, string guildId, string message, GuildNotificationType messageType)
    {
        var sender = guilds.Enter(player, GuildDeed.Post, guildId);
        // A sticker must equal one of those the guild has unlocked. Types meant for the server,
        // such as MemberJoined, give null, so a player can't send them.
        var fit = messageType switch
        {
            GuildNotificationType.UserMessage => PlainText.Of(message, LongestMessage, lines: true),
            GuildNotificationType.UserSticker => templates.StickersIn(sender.Guild.UnlockedStickers).FirstOrDefault(message.Equals),
            _ => null,
        };
        // Stops null and empty text alike before anything reaches the board.
        if (string.IsNullOrEmpty(fit)) throw Guilds.No(GuildAnswer.UnfitText);
        Post(sender, messageType, fit);
        return true;
    }

    [Call("guild")]
    public string PinNotification(Player player, string notificationId, bool pin)
    {
        var sender = guilds.Enter(player, GuildDeed.TendBoard);
        var entry = FindEntry(sender, notificationId);
        // Asking for the state it already has succeeds without touching the guild, and is not held
        // against the limit below.
        if (entry.Pinned == pin) return GuildAnswer.Success;
        // Counted before the new pin: with a limit of 3, the third passes at a count of 2 and the
        // fourth is refused. Unpinning skips the limit.
        if (pin && sender.Get<MessageBoard>().Pinned.Count() >= constants["guild_notification_max_pinned"]) throw Guilds.No(GuildAnswer.Failed);
        entry.Pinned = pin;
        Touch(sender, pinnedToo: true);
        return GuildAnswer.Success;
    }

    /// <summary>Everybody takes down what is his own.</summary>
    [Call("guild")]
    public string DeleteNotification(Player player, string notificationId)
    {
        var sender = guilds.Enter(player, GuildDeed.Look);
        var entry = FindEntry(sender, notificationId);
        // Called only for its check, since its result is dropped. It must stay ahead of the
        // removal, so that a refusal leaves the entry hanging.
        if (entry.Author.UserId != player.Id) guilds.Enter(player, GuildDeed.TendBoard);
        sender.Get<MessageBoard>().Entries.Remove(entry);
        // A pinned entry also changes the pinned list, so both areas are touched then.
        Touch(sender, entry.Pinned);
        return GuildAnswer.Success;
    }

    private static BoardEntry FindEntry(GuildSender sender, string id) =>
        sender.Get<MessageBoard>().Entries.Find(entry => entry.Id == id) ?? throw Guilds.No(GuildAnswer.Failed);

    /// <summary>
    /// What the server tells keeps a null message, and BoardTalk goes by that to see whether a
    /// member has written yet.
    /// </summary>
    private static void Post(GuildSender sender, GuildNotificationType type, string? message = null)
    {
        sender.Get<MessageBoard>().Put(sender.Now, type, sender.Member, message);
        // New entries start unpinned and Put takes down only unpinned ones, so the pinned list
        // stays as it was.
        Touch(sender, pinnedToo: false);
    }

    private static void Touch(GuildSender sender, bool pinnedToo)
    {
        sender.Guild.Touch(GuildArea.Notifications, sender.Now);
        if (pinnedToo) sender.Guild.Touch(GuildArea.PinnedNotifications, sender.Now);
    }
}
