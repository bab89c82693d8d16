/*
 * Adds the amount to the player's premium balance through the balance provider and puts the same
 * amount into the command's transfer data, so that both sides can book it.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Commands;

namespace Halvorn.Fennic.Economy;

/// <summary>Gives diamonds for nothing. Only servers for testers agree.</summary>
public sealed class GrantFreePremiumCommand(int amount) : AbstractCommand
{
    public override string CommandName => "grantPremium";

    protected override void ExecuteCommand() => ServiceLocator.GetService<IBalanceProvider>().UpdateBalance(new(0, amount));

    protected override void AddTransferData(Dictionary<string, object?> data) => data.Add("amount", amount);
}
