using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Progress.Unlocking;

/// <summary>The player's record has said anew which features are open.</summary>
public sealed class UnlockedObjectsReceivedMessage(object sender) : MessageBase(sender);
