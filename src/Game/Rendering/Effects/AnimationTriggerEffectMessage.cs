using System.Numerics;
using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Rendering.Effects;

/// <summary>An animation has come to the moment in which a tool touches something.</summary>
public sealed class AnimationTriggerEffectMessage(object sender, string tool, Vector3 position) : MessageBase(sender)
{
    public string Tool => tool;
    public Vector3 Position => position;
}
