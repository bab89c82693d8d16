using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Guidance.Dialogues;

/// <summary>The characters begin to speak.</summary>
public sealed class DialoguePlayerStartedMessage(object sender) : MessageBase(sender);
