using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Ui.Pins;

/// <summary>The sender is gone, and its pins go with it.</summary>
public sealed class PinProviderRemovedMessage(object sender) : MessageBase(sender)
{
    public IPinProvider? Provider => Sender as IPinProvider;
}
