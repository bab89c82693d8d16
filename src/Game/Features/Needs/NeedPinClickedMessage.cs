using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Features.Needs;

/// <summary>The player has clicked the pin of a need.</summary>
public sealed class NeedPinClickedMessage(object sender, NeedType needType) : MessageBase(sender)
{
    public NeedType NeedType => needType;
}
