using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.Rules.Friends;
using Halvorn.Fennic.Ui.Kit;

namespace Halvorn.Fennic.Social.Friends.Slots;

/// <summary>What is seen of a place while its friend is in certain states, and only then.</summary>
public abstract class FriendSlotStateView : ViewModelBehavior
{
    public Text Name = null!;

    public IFriend? Friend
    {
        get;
        set
        {
            field = value;
            Object.ActiveSelf = value is not null && Shows(value.State);
            if (!Object.ActiveSelf) return;
            Name.Content = value!.Name;
            Refresh(value);
        }
    }

    protected abstract bool Shows(FriendState state);

    protected abstract void Refresh(IFriend friend);
}
