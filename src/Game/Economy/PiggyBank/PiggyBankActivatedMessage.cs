using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Economy.PiggyBank;

/// <summary>The player has got a new piggy bank.</summary>
public sealed class PiggyBankActivatedMessage(object sender) : MessageBase(sender);
