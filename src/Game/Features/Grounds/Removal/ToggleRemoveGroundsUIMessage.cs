using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Features.Grounds.Removal;

/// <summary>The player is to choose tiles that he takes up, or to stop that.</summary>
public sealed class ToggleRemoveGroundsUIMessage(object sender, bool show) : MessageBase(sender)
{
    public bool Show => show;
}
