/*
 * Shows the number of open invitations: first what the manager knows at Init, then the count that
 * each FriendInvitesReceivedMessage carries. At zero the badge is hidden.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.Social.Friends.Invites;
using Halvorn.Fennic.Ui.Kit;

namespace Halvorn.Fennic.Social.Friends.Views;

/// <summary>A badge that counts the players who ask for this one's friendship.</summary>
public sealed class FriendInviteInfo : ViewModelBehavior
{
    public Badge Count = null!;

    protected override void Init()
    {
        base.Init();
        ListenTo<FriendInvitesReceivedMessage>(message => Show(message.Count));
        Show(Services.GetService<IFriendsManager>().Invites.CurrentInvites);
    }

    private void Show(int count) => (Count.Count, Count.Object.ActiveSelf) = (count, count > 0);
}
