using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Ui.Pins;

/// <summary>Whatever pin a provider has is to go, without bursting.</summary>
public sealed class HideAllPinsMessage(object sender, IPinProvider provider) : MessageBase(sender)
{
    public IPinProvider Provider => provider;
}
