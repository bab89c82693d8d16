using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Guidance.Tips;

/// <summary>The player has closed the last of the tips that waited.</summary>
public sealed class CloseLastTipMessage(object sender) : MessageBase(sender);
