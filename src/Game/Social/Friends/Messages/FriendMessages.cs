using System.Collections;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Rules.Friends;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Kit.Lists;

namespace Halvorn.Fennic.Social.Friends.Messages;

/// <summary>What the player and a friend have written to each other, and a line to write more.</summary>
public sealed class FriendMessages : ViewModelBehavior
{
    private IFriendsManager friends = null!;
    private string sent = "";

    public ListConfig MessagesList = null!;
    public SceneObject WaitingForServer = null!, NoMessages = null!;
    public ScrollView MessagesContainer = null!;
    public TextField Input = null!;
    public Text Name = null!;

    private IFriendMessagesManager Manager => friends.Messages;

    /// <summary>What is being written to one friend isn't for another.</summary>
    public IFriend? Friend
    {
        get;
        set
        {
            var changed = field?.Id != value?.Id;
            if (changed) Input.Set("");
            field = value;
            Name.Content = value?.Name ?? "";
            // News of the same friend leave him where he is reading.
            if (changed && Object.Active) RefreshMessages();
        }
    }

    /// <summary>The words stay in their line until the server has them.</summary>
    [Operation]
    public void SendInput()
    {
        if (Friend is null || string.IsNullOrWhiteSpace(Input.Value)) return;
        sent = Input.Value;
        Manager.SendMessage(Friend, sent);
    }

    protected override void registerServices()
    {
        base.registerServices();
        friends = Services.GetService<IFriendsManager>();
    }

    protected override void Init()
    {
        base.Init();
        ListenTo<FriendMessagesReceivedMessage>(message => OnMessagesReceived(message.Messages));
        ListenTo<FriendMessageCreatedMessage>(message => OnMessageCreated(message.Result));
        ListenTo<UnreadMessagesCountChangedMessage>(_ =>
        {
            if (Friend is not null && Manager.FriendHasUnreadMessages(Friend)) RefreshMessages();
        });
        Input.Limit = Friendship.LongestMessage;
        RefreshMessages();
    }

    private void RefreshMessages()
    {
        if (Friend is null) return;
        Wait(true);
        Manager.GetMessages(Friend);
    }

    private void OnMessageCreated(FriendMessageResult result)
    {
        if (result == FriendMessageResult.MESSAGE_RESULT_SUCCESS && Input.Value == sent) Input.Set("");
        // The other one may have ended the friendship, or left the game.
        if (Enum.IsDefined(result)) RefreshMessages();
        else friends.RefreshRelations(prevent: false);
    }

    /// <summary>The player may have turned to another friend before the answer came.</summary>
    private void OnMessagesReceived(IReadOnlyList<IFriendMessage> messages)
    {
        var own = Services.GetService<IUserManager>().User.Id;
        if (Friend is not { } friend || messages.Any(message => message.Sender != own && message.Sender != friend.Id)) return;
        Wait(false);
        NoMessages.ActiveSelf = messages.Count == 0;
        var day = default(DateTime);
        MessagesList.Show(messages, (FriendMessageViewModel row, IFriendMessage message) =>
        {
            var before = day;
            day = DateUtils.OnPlayersClock(message.Created).Date;
            row.Show(message, isFriend: message.Sender == friend.Id, showDate: day != before);
        });
        StartRoutine(ScrollToNewest());
    }

    private IEnumerator ScrollToNewest()
    {
        yield return Engine.Timing.Wait.EndOfFrame;
        MessagesContainer.Share = default;
    }

    private void Wait(bool waits) =>
        (WaitingForServer.ActiveSelf, MessagesList.Object.ActiveSelf, NoMessages.ActiveSelf) = (waits, !waits, false);
}
