using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Input;

/// <summary>The player has said that he wants to leave the game.</summary>
public sealed class ReturnButtonAppClosedMessage(object sender) : MessageBase(sender);
