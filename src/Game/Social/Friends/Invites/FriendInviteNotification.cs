/*
 * Takes a typed support id or a tapped suggestion and hands it to the invite manager, which also
 * shows the answer. ProcessData empties the list, puts up a waiting text and asks for suggestions;
 * these come back over the bus to the listener set up in Init. Either way of inviting closes the
 * popup first.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Guidance.Hints;
using Halvorn.Fennic.Guidance.Tips;
using Halvorn.Fennic.Ui.Kit.Lists;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Social.Friends.Invites;

/// <summary>The player invites somebody by his support id, or one of those whom the server proposes.</summary>
public sealed class FriendInviteNotification : AbstractNotification<StandardNotificationData>
{
    private const string Tip = "tip_supportid";

    private IFriendInviteManager inviteManager = null!;

    public TextField InputField = null!;
    public Text SuggestionsInfo = null!;
    public HintViewModel Hint = null!;
    public SwipeListConfig SwipeListConfig = null!;

    [Operation]
    public void InviteUserFriend()
    {
        // Blanks alone leave the popup open. Otherwise they are cut off at both ends, so " 123 "
        // is sent as "123".
        if (!IsOpen || string.IsNullOrWhiteSpace(InputField.Value)) return;
        Close();
        inviteManager.CreateInvite(InputField.Value.Trim());
    }

    [Operation]
    public void InviteFriend(FriendSuggestionViewModel card)
    {
        if (!IsOpen) return;
        Close();
        inviteManager.CreateInviteById(card.FriendSuggestion!.Id);
    }

    /// <summary>The player comes back here when he has read it.</summary>
    [Operation]
    public void ShowTip()
    {
        if (!IsOpen) return;
        // Read now, because the callback runs later, when this popup has been closed.
        var title = Frame.Title;
        Bus.Publish(new ShowTipMessage(this, Tip, _ => Bus.Show(new ShowPopupMessage(
            this, typeof(FriendInviteNotification), null, new StandardNotificationData(true) { Title = title }))));
        Close();
    }

    protected override void registerServices()
    {
        base.registerServices();
        inviteManager = Services.GetService<IFriendsManager>().Invites;
    }

    protected override void ProcessData(StandardNotificationData data)
    {
        // Empty for a fresh invitation; after an unknown id it holds that id again.
        InputField.Set(data.Content ?? "");
        ShowSuggestions([], "friend_invite_waiting_for_suggestions");
        Hint.Config = new("friend_invite_notification_hint", Loca.Get("friend_invite_notification_hint"), icon: null);
        Hint.Refresh();
        // Asked last, so that the answer replaces the waiting text and not the other way round.
        inviteManager.GetFriendSuggestions();
    }

    protected override void Init()
    {
        base.Init();
        ListenTo<FriendSuggestionsReceivedMessage>(message =>
            ShowSuggestions(message.Suggestions, "popup_no_friend_suggestions_found_content"));
    }

    /// <param name="reason">Says why there are none, if so.</param>
    private void ShowSuggestions(IReadOnlyList<VOFriendSuggestion> suggestions, string reason)
    {
        // Set in any case but seen only if the list is empty: with 0 suggestions the reason shows,
        // with 3 it is hidden.
        SuggestionsInfo.Content = Loca.Get(reason);
        SuggestionsInfo.Object.ActiveSelf = suggestions.Count == 0;
        SwipeListConfig.Show(suggestions, static (FriendSuggestionViewModel card, VOFriendSuggestion suggestion) =>
            card.FriendSuggestion = suggestion);
    }
}
