using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Progress.PremiumAccount.Quests;

/// <summary>There is a new quest of the premium account.</summary>
public sealed class PmaTaskReceivedMessage(object sender) : MessageBase(sender);
