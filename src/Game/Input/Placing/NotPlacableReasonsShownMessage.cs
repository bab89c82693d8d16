using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Input.Placing;

/// <summary>The player was told why something can't stand where he has put it; without reasons, it can.</summary>
public sealed class NotPlacableReasonsShownMessage(object sender, IReadOnlyList<NotPlacableReason> reasons) : MessageBase(sender)
{
    public IReadOnlyList<NotPlacableReason> Reasons => reasons;
}
