/*
 * Passes invitations, acceptances and removals on to FriendsService and turns its answers into
 * popups and bus messages. The public methods only start a call, some after asking the player;
 * what came of it arrives later in the handlers that Initialize attaches to the service.
 * CurrentInvites is set by friend news and lowered after an answered acceptance, both by way of
 * TellInvites, so listeners hear of each change.
 */
using Halvorn.Core.Messages;
using Halvorn.Engine.Text;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Rules.Friends;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Social.Friends.Invites;

/// <inheritdoc cref="IFriendInviteManager"/>
public class FriendInviteManager(FriendsService service, IMessageBus bus, IFriendsManager manager) : IFriendInviteManager
{
    /// <summary>
    /// OnInvited compares with this key to decide whether its button leads back to the invitation
    /// popup.
    /// </summary>
    private const string UnknownUser = "friend_invite_view_model_unknown_user";

    /// <summary>The id that came by a link last.</summary>
    private string? linked;

    public virtual int CurrentInvites { get; private set; }

    public virtual void OpenFriendInvite() => OpenFriendInvite("");

    public virtual void CreateInvite(string supportId) => service.CreateInvite(supportId, FriendInviteType.support_id);

    public virtual void CreateInviteById(MongoId id) => service.CreateInvite($"{id}", FriendInviteType.id);

    public virtual void CreateInviteByLink(MongoId id)
    {
        // Kept so that OnInvited can pass over an unknown id in silence when it came by a link and
        // wasn't typed by the player.
        linked = $"{id}";
        CreateInviteById(id);
    }

    public virtual void AcceptInvite(IFriend friend) => Ask(
        friend, Loca.Get("friends_invite_title"), Loca.Get("friends_invite_message", Tokens("user", friend.Name)),
        new(Loca.Get("button_accept_friend"), _ => service.AcceptInvite(friend.InviteId)),
        new(Loca.Get("button_decline_friend"), _ => service.DeleteInvite(friend.InviteId, friend.State), NotificationButtonType.Negative));

    public virtual void DeleteInvite(IFriend friend)
    {
        // The list may be renewed while the player reads.
        var seen = friend.State;
        var delete = new NotificationButton(
            Loca.Get("alert_button_delete"), _ => service.DeleteInvite(friend.InviteId, seen), NotificationButtonType.Negative);
        // A friendship is offered for deletion with that one button. An invitation also gets a
        // button without an action, which leaves it as it is, and its text names the day it was
        // made.
        if (seen == FriendState.Accepted)
        {
            Ask(friend, Loca.Get("friends_delete_accepted_invite_title"),
                Loca.Get("friends_delete_accepted_invite_text", Tokens("user", friend.Name)), delete);
            return;
        }
        var tokens = Tokens("user", friend.Name);
        tokens["date"] = DateUtils.LocalDateOnlyString(friend.Relation.Created);
        Ask(friend, Loca.Get("friends_delete_invite_title"), Loca.Get("friends_delete_invite_message", tokens),
            new(Loca.Get("alert_button_ok"), null), delete);
    }

    public virtual void GetFriendSuggestions() => service.GetFriendSuggestions();

    public void Initialize()
    {
        // Must run once per DeInitialize: attached twice, the handlers would show and publish each
        // answer twice.
        service.createInvite.OnComplete += OnInvited;
        service.acceptInvite.OnComplete += OnAccepted;
        service.removeInvite.OnComplete += OnRemoved;
        service.getFriendSuggestions.OnComplete += OnSuggestions;
    }

    public void DeInitialize()
    {
        // Works because the handlers are named methods; a lambda written anew here would not be
        // found and would stay attached.
        service.createInvite.OnComplete -= OnInvited;
        service.acceptInvite.OnComplete -= OnAccepted;
        service.removeInvite.OnComplete -= OnRemoved;
        service.getFriendSuggestions.OnComplete -= OnSuggestions;
    }

    /// <summary>
    /// The server's number replaces whatever has been counted down here since the last news.
    /// </summary>
    public void FriendNewsReceived(GetFriendNewsResponse news) => TellInvites(news.CurrentInvites);

    /// <param name="number">What stands in the field already.</param>
    private void OpenFriendInvite(string number)
    {
        // Checked only on the way to the popup. The methods that create an invitation directly
        // don't ask, and there the state Amount in the answer tells the player.
        if (!manager.HasFriendSlotsLeft)
        {
            bus.Show(new ShowTextMessage(
                this, Loca.Get("friend_invite_max_slots_reached_content"), Loca.Get("friend_invite_max_slots_reached_title"), Icons.ATTENTION));
        }
        else
        {
            bus.Show(new ShowPopupMessage(
                this, typeof(FriendInviteNotification), null,
                new StandardNotificationData(true) { Title = Loca.Get("friend_invite_title"), Content = number }));
        }
    }

    private void OnInvited(ValidateInviteResult result)
    {
        // An empty text means that no popup is shown. The order matters: an unknown id that equals
        // the linked one is caught by the second arm, while other unknown ones fall through to the
        // last.
        var (text, icon) = result.State switch
        {
            ValidateInviteState.New or ValidateInviteState.Deleted or ValidateInviteState.UserInvited => ("", ""),
            ValidateInviteState.Unknown when result.Username == linked => ("", ""),
            ValidateInviteState.Accepted => ("friend_invite_view_model_friendship_list", Icons.SUCCESS),
            ValidateInviteState.Amount => ("friend_invite_view_model_too_many_friends", Icons.ATTENTION),
            ValidateInviteState.Occupied => ("friend_invite_view_model_slot_occupied", Icons.ATTENTION),
            ValidateInviteState.Blocked => ("friend_invite_view_model_blocked", Icons.ATTENTION),
            ValidateInviteState.ConnectionError => ("generic_connection_error_action", Icons.ATTENTION),
            ValidateInviteState.Invite => ("friend_invite_view_model_already_in_list", Icons.SUCCESS),
            ValidateInviteState.Friendfeature => ("friend_invite_friend_feature_disabled", Icons.ATTENTION),
            _ => (UnknownUser, Icons.ATTENTION),
        };
        if (text != "")
        {
            // If "abc" is unknown, the button opens the invitation popup again with "abc" in the
            // field, ready to be corrected. After the other texts it has no action.
            NotificationButton ok = new(Loca.Get("alert_button_ok"), text == UnknownUser ? _ => OpenFriendInvite(result.Username ?? "") : null);
            bus.Show(new ShowTextMessage(
                this, Loca.Get(text, Tokens("player", result.Username ?? "")), Loca.Get("friend_invite_title"), icon, [ok]));
        }
        // Published for each state, failures and silent ones included, so it tells that an answer
        // has come and not that it was a good one.
        bus.Publish(new FriendInvitedMessage(this));
    }

    private void OnAccepted(AcceptInviteResult result)
    {
        // Reasons for which WhyNot has no text pass without a popup.
        if (!result.Success && WhyNot(result.Reason) is { } reason) bus.Show(new ShowErrorMessage(this, Loca.Get(reason)));
        // Counts one less whatever the answer was: 3 becomes 2, and 0 stays 0, as news may have
        // lowered the number in the meantime.
        TellInvites(Math.Max(0, CurrentInvites - 1));
    }

    /// <summary>If the player has a place left, it is the other one who has none.</summary>
    private string? WhyNot(ValidateInviteState reason) => reason switch
    {
        ValidateInviteState.Amount => manager.HasFriendSlotsLeft ? "friends_friends_list_full_text" : "friends_your_list_full_text",
        ValidateInviteState.Deleted => "friends_invite_returned_text",
        _ => null,
    };

    private void OnRemoved(bool removed)
    {
        // A refusal is explained as an invitation that has been accepted. The message below goes
        // out either way, so listeners can't tell the two apart by it.
        if (!removed)
        {
            bus.Show(new ShowTextMessage(
                this, Loca.Get("friends_invite_accepted_text"), Loca.Get("friends_delete_invite_title"), Icons.SUCCESS));
        }
        bus.Publish(new FriendRemovedMessage(this));
    }

    private void OnSuggestions(List<VOFriendSuggestion> suggestions) =>
        bus.Publish(new FriendSuggestionsReceivedMessage(this, suggestions));

    private void TellInvites(int count)
    {
        // Set before publishing, so a listener that reads the property finds the number that the
        // message carries.
        CurrentInvites = count;
        bus.Publish(new FriendInvitesReceivedMessage(this, count));
    }

    private void Ask(IFriend friend, string title, string content, params IReadOnlyList<NotificationButton> answers) =>
        bus.Show(new ShowPopupMessage(this, typeof(StandardNotification), answers, new FriendNotificationData
        {
            Title = title, Content = content, Friend = friend, Avatar = friend.Avatar,
        }));

    /// <summary>
    /// Players write their names themselves, so marks in them are escaped and can't format the
    /// text. The dictionary is new for each call, which lets DeleteInvite add its date to it.
    /// </summary>
    private static Dictionary<string, string> Tokens(string key, string name) => new() { [key] = Markup.Escape(name) };
}
