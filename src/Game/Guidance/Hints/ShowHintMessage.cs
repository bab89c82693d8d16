using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Guidance.Hints;

/// <summary>The advisor is to give a hint.</summary>
public sealed class ShowHintMessage(object sender, HintConfig config) : MessageBase(sender)
{
    public HintConfig Config => config;
}
