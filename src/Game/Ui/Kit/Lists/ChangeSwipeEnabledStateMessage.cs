using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Ui.Kit.Lists;

/// <summary>No list is to be swiped for a while, as during a drag, or they may be again.</summary>
public sealed class ChangeSwipeEnabledStateMessage(object sender, bool swipeEnabled) : MessageBase(sender)
{
    public bool SwipeEnabled => swipeEnabled;
}
