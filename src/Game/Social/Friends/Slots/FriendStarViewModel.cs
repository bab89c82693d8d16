/*
 * Draws the two hearts from the day's help on both sides of a friendship, and opens a visit while
 * the player hasn't helped yet. The icon is redrawn when Friend is set, so a later change in the
 * relation shows after the next assignment.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.Social.Friends.Views;
using Halvorn.Fennic.Ui.Kit;

namespace Halvorn.Fennic.Social.Friends.Slots;

/// <summary>Two hearts: one is pink when the player has helped a friend today, the other when the friend has helped him.</summary>
public sealed class FriendStarViewModel : ViewModelBehavior
{
    public IconButton Sprite = null!;

    public IFriend? Friend
    {
        get;
        set
        {
            field = value;
            Refresh();
        }
    }

    private bool Helped => Friend is { } friend && friend.Relation.HelpedFriend(friend.Id);

    [Operation]
    public void OnClick()
    {
        if (!Helped) Object.Call(nameof(FriendsWindow.VisitFriend), Friend);
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        Refresh();
    }

    /// <summary>
    /// The left heart is the player's, the right one the friend's: if just the player has helped,
    /// the right one is grey. Without a friend both are.
    /// </summary>
    private void Refresh() => Sprite.Icon = (Helped, Friend is { } friend && friend.Relation.FriendHelped(friend.Id)) switch
    {
        (true, true) => "2_hearts_pink",
        (false, true) => "2_hearts_l_grey",
        (true, false) => "2_hearts_r_grey",
        _ => "2_hearts_grey",
    };
}
