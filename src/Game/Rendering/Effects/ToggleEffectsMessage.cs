using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Rendering.Effects;

/// <summary>The park has been covered, or is seen again. Effects that go on and on may rest meanwhile.</summary>
public sealed class ToggleEffectsMessage(object sender, bool enableEffects) : MessageBase(sender)
{
    public bool EnableEffects => enableEffects;
}
