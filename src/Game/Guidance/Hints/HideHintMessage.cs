using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Guidance.Hints;

/// <summary>A hint is no longer needed.</summary>
public sealed class HideHintMessage(object sender, string hintType) : MessageBase(sender)
{
    public string HintType => hintType;
}
