using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Rendering.Effects;

/// <summary>Asks for something short to see. It begins in the next frame.</summary>
public sealed class EffectMessage(object sender, IEffect? effect) : MessageBase(sender)
{
    public IEffect? Effect => effect;
}
