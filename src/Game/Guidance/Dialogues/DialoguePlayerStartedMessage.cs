using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Guidance.Dialogues;

/// <summary>A dialogue is about to begin.</summary>
public sealed class DialoguePlayerStartedMessage(object sender, DialoguePlayer player) : MessageBase(sender)
{
    public DialoguePlayer Player => player;
}
