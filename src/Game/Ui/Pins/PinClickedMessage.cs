using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Ui.Pins;

/// <summary>The player has clicked a pin.</summary>
public sealed class PinClickedMessage(object sender, string pinType) : MessageBase(sender)
{
    public string PinType => pinType;
}
