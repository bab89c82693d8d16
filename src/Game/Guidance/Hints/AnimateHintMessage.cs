using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Guidance.Hints;

/// <summary>The hint is to catch the player's eye: he has done something else.</summary>
public sealed class AnimateHintMessage(object sender) : MessageBase(sender);
