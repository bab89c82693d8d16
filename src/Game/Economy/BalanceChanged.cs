using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Economy;

/// <summary>Amounts may have changed, and all of them are up to date.</summary>
public sealed class BalanceChanged(object sender) : MessageBase(sender);
