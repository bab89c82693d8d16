using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Guidance.Hints;

/// <summary>The advisor's bubbles are to make room.</summary>
public sealed class ShrinkHintBubbleMessage(object sender) : MessageBase(sender);
