using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Ui.Pins;

/// <summary>Concerns one pin, whose provider is filled in.</summary>
public abstract class PinMessage(object sender, PinConfig config) : MessageBase(sender)
{
    public PinConfig Config => config;
}
