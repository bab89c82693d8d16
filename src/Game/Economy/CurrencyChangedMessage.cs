using Halvorn.Core.Messages;
using Halvorn.Fennic.Rules.Economy;

namespace Halvorn.Fennic.Economy;

/// <summary>The player has gained or spent something.</summary>
public sealed class CurrencyChangedMessage(object sender, Currency currency, long from, long to) : MessageBase(sender)
{
    public Currency Currency => currency;
    public long From => from;
    public long To => to;
}
