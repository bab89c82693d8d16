using Halvorn.Core.Messages;

namespace Halvorn.Fennic.App.Users;

/// <summary>The player has learnt all that he needs to begin.</summary>
public sealed class TutorialFinishedMessage(object sender) : MessageBase(sender);
