using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Rendering.Effects;

/// <summary>Asks for something short to see. It begins in the next frame.</summary>
public sealed class EffectMessage(object sender, AbstractVisualEffect effect) : MessageBase(sender)
{
    public AbstractVisualEffect Effect => effect;
}
