using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Economy.PiggyBank;

/// <summary>The piggy bank holds more, or has ended.</summary>
public sealed class PiggyBankChangedMessage(object sender) : MessageBase(sender);
