using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Park;

/// <summary>The camera is no longer to look at one thing alone.</summary>
public sealed class UnfocusMessage(object sender) : MessageBase(sender);
